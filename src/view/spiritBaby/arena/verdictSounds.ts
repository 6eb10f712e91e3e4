/**
 * Paths of the sounds for a right and a wrong verdict.
 */
const dir = 'spiritBaby/arena/watch_game/music'

export const WIN_SOUND = `${dir}/succ.mp3`
export const LOSE_SOUND = `${dir}/lose.mp3`

const dir = 'spiritBaby/arena/watch_game/music'
const file = (name: string) => `${dir}/${name}.mp3`

const effects = {
  gc1_laba: 'gc1_laba',
  gc3_click: 'gc3_click',
  gc5_dong: 'gc5_dong',
  gc8_kaca: 'gc8_kaca',
  gc9_pop: 'gc9_pop',
  gc11_succ: 'gc11_succ',
  gc11_btnJudgeClick: 'gc11_btnJudgeClick',
  gc12_click: 'gc12gc13_click',
  gc15_hit: 'gc15_hit',
  gc15_miss: 'gc15_miss',
  gc15_faint: 'gc15_faint',
  gc16_win: 'gc16_win',
  gc19_draw: 'gc19_draw',
  gc20_wrong: 'gc20_wrong',
  gc20_right: 'gc20_true',
}

/** What the observation games play. */
export const topicVoice = Object.fromEntries(
  Object.entries(effects).map(([name, sound]) => [name, file(sound)]),
) as Record<keyof typeof effects, string>

/** A game has no written question: a voice asks it. Game 10 asks another one from its third topic on. */
export const promptOf = (game: number, topic: number): string =>
  file(`gc${game}${game === 10 && topic > 2 ? '_1' : ''}`)

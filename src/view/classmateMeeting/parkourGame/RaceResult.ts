/** What the server makes of a finished race: the child's new level, and the seconds that it took. */
export interface RaceResult {
  gameLevel: number
  gameExperience: number
  needExperience: number
  grade: number
}

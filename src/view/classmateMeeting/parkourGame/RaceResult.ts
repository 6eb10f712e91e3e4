/** How far a child has come. */
export interface Standing {
  gameLevel: number
  gameExperience: number
  needExperience: number
}

/** What a finished race has brought, and the seconds that it took. */
export interface RaceResult extends Standing {
  grade: number
}

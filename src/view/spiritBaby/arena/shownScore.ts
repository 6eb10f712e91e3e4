/** A rule may end in a fraction: the exact score is sent, whole points are shown, and a won game never reads as 0. */
export const shownScore = (score?: number | null): number => Math.round(score ?? 0) || Math.ceil(score ?? 0)

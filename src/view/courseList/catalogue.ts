import type { Lesson } from '../cards/lesson'

/** As the server sends them, in the order in which they are shown. */
export interface Level {
  levelName?: string
  /** The server proposes it. */
  isDefault?: boolean
  subjectList?: Unit[]
}

export interface Unit {
  subjectId: number | string
  courseVersion: string
}

/** The level to begin with: the one picked last, if it still exists, else the one that the server proposes. */
export function firstLevel(levels: readonly Level[], picked: string | null): number {
  const index = Number.parseInt(picked ?? '', 10)
  if (levels[index]) return index
  return Math.max(
    0,
    levels.findLastIndex(({ isDefault }) => isDefault),
  )
}

/** So many lessons are seen without scrolling, near enough. */
const IN_VIEW = 4

/** The newest lesson, when it is worth scrolling to; nothing once all are released. */
export function attentionLesson(lessons: readonly Lesson[]): number | undefined {
  const newest = lessons.findIndex(({ unLock }) => unLock === 2) - 1
  return newest >= IN_VIEW ? newest : undefined
}

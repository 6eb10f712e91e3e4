import type { Lesson } from '../cards/lesson'

/** As the server sends them, in the order in which they are shown. */
export interface Level {
  levelName?: string
  /** The server proposes it. */
  isDefault?: boolean
  subjectList?: Unit[] | null
}

export interface Unit {
  subjectId: number | string
  courseVersion: string
}

const hasUnits = (level?: Level): boolean => !!level?.subjectList?.length

export const findUnit = (level: Level | undefined, subjectId: string | null): Unit | undefined =>
  level?.subjectList?.find((unit) => String(unit.subjectId) === subjectId)

/** The level to begin with: the one picked last, else the one that the server proposes, else any that has units. */
export function firstLevel(levels: readonly Level[], picked: string | null, left: string | null): number {
  const index = Number.parseInt(picked ?? '', 10)
  // levels may have changed their places since: the unit that was left tells which one it was
  const own = picked ? [levels[index], ...levels].find((level) => findUnit(level, left)) : undefined
  if (own) return levels.indexOf(own)
  if (hasUnits(levels[index])) return index
  const proposed = levels.findLastIndex((level) => level.isDefault && hasUnits(level))
  return Math.max(0, proposed < 0 ? levels.findIndex(hasUnits) : proposed)
}

/** How many lessons are seen without scrolling, near enough. */
const IN_VIEW = 4

/** The newest lesson, when it is worth scrolling to; nothing once all are released. */
export function attentionLesson(lessons: readonly Lesson[]): number | undefined {
  const newest = lessons.findIndex(({ unLock }) => unLock === 2) - 1
  return newest >= IN_VIEW ? newest : undefined
}

/** How the row of lessons was left, as the device keeps it. */
type LeftRow = Record<'unit' | 'newest' | 'scroll', string | null>

/** Where a unit's row begins, and the lesson to which it scrolls: the newest, if that is new since the row was left. */
export function rowStart(unit: Unit, newest: number | undefined, left: LeftRow): { scroll: number; goal?: number } {
  if (String(unit.subjectId) !== left.unit) return { scroll: 0, goal: newest }
  return { scroll: Number(left.scroll), goal: String(newest) === left.newest ? undefined : newest }
}

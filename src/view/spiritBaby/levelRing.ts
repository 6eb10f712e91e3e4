import type { Drawing } from '../../engine'

/** The ring is open at its foot. */
const OPENING = { start: 35, end: 150 }
const RADIUS = 110

/** Shows the earned part of a level's ring. False when there is nothing to show. */
export function showRing(mask: Drawing, earned?: number, total?: number): boolean {
  const [x, y] = [mask.width / 2, mask.height / 2]
  const { start, end } = OPENING
  mask.clear()
  if (earned === total) mask.circle(x, y, RADIUS)
  else if (earned && total) mask.pie(x, y, RADIUS, start, end + (earned / total) * (360 - end + start))
  else return false
  return true
}

export interface Point {
  x: number
  y: number
}

/** One straight part of a line: where it starts, how long it is, and its turn in degrees. */
export interface Stretch extends Point {
  length: number
  rotation: number
}

/** Lines keep clear of the tiles that they join. */
const INSET = 68

/** From one tile's middle to another's, straight or around a corner. */
export function stretches(from: Point, to: Point, corner?: Point): Stretch[] {
  if (!corner) return [stretch(from, to, INSET, INSET)]
  return [stretch(from, corner, INSET, 0), stretch(corner, to, 0, INSET)]
}

function stretch(from: Point, to: Point, before: number, after: number): Stretch {
  const [dx, dy] = [to.x - from.x, to.y - from.y]
  const distance = Math.hypot(dx, dy)
  return {
    x: from.x + (dx / distance) * before,
    y: from.y + (dy / distance) * before,
    length: distance - before - after,
    rotation: (Math.atan2(dy, dx) * 180) / Math.PI,
  }
}

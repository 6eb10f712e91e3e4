import type { PointData } from 'pixi.js'
import { clock } from '../common/clock'
import type { Drawn } from './pointer'

/** Milliseconds between the two taps of a double tap, at most. */
export const DOUBLE_TAP = 500

/** Points within which taps go on at one place: a child's fall 2 to 3 mm beside what it means, each on another side. */
const SCATTER = 150

/** Milliseconds after which a finger that does nothing only rests on the glass. */
export const REST = 1000

interface Tap extends PointData {
  finger: number
  time: number
  /** When the first tap of its series came. */
  since: number
  /** A tap before then goes on with the series. */
  until: number
  /** The pages that the series has seen: the one that it hit, and those above. */
  pages?: readonly Drawn[]
}

export const goesOn = ({ until }: Tap): boolean => clock.local < until

/**
 * What the fingers have seen. A child who taps on at one place means what was there at first: a tap has seen only what all
 * earlier taps of its series have seen. Two hands tap at two places, and some of their taps come while another finger counts.
 */
class Taps {
  private recent: readonly Tap[] = []
  latest: Tap = { x: 0, y: 0, finger: -1, time: Number.NEGATIVE_INFINITY, since: 0, until: 0 }

  add({ x, y }: PointData, finger: number): void {
    const time = clock.local
    this.recent = this.recent.filter(goesOn)
    const before = this.recent.filter((tap) => Math.hypot(tap.x - x, tap.y - y) < SCATTER)
    const since = Math.min(time, ...before.map((tap) => tap.since))
    const seen = before.flatMap(({ pages }) => (pages ? [pages] : []))
    const pages = seen.length ? seen.reduce((all, some) => all.filter((page) => some.includes(page))) : undefined
    // small children press long, but not every end is told
    this.latest = { x, y, finger, time, since, until: time + REST + DOUBLE_TAP, pages }
    this.recent = [...this.recent, this.latest]
  }

  lift(finger: number): void {
    const tap = this.recent.findLast((it) => it.finger === finger)
    if (tap) tap.until = clock.local + DOUBLE_TAP
  }

  /** A finger that is dragging isn't tapping. */
  forget(drawn: Tap): void {
    this.recent = this.recent.filter((tap) => tap !== drawn)
  }
}

export const taps = new Taps()

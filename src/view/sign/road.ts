/** Directions on the map. */
export enum Direct {
  LEFT = 1,
  UP = 2,
  RIGHT = 3,
  DOWN = 4,
}

export type Place = readonly [x: number, y: number]
/** Where a light point lies, and the x at which the walker lights it, if that is another one. */
type LightPoint = readonly [x: number, y: number, test?: number]

export interface Segment {
  from: Place
  to: Place
  direct: Direct
  /** The walker looks to the left. */
  mirrored: boolean
  points: readonly LightPoint[]
}

const { LEFT, UP, RIGHT } = Direct
const go = (direct: Direct, from: Place, to: Place, points: readonly LightPoint[] = [], mirrored = false): Segment => ({
  from,
  to,
  direct,
  mirrored,
  points,
})

/** The way to the station of each day, in points of the map's picture. */
// biome-ignore format: a table
export const pathArray: readonly (readonly Segment[])[] = [
  [
    go(RIGHT, [640, 384], [725, 340], [[636, 374], [664, 367], [694, 355, 664], [719, 338]]),
    go(UP, [725, 340], [608, 284], [[693, 324], [669, 312], [644, 301], [616, 289]], true),
  ],
  [
    go(RIGHT, [608, 284], [644, 300]),
    go(UP, [644, 300], [721, 261], [[665, 281], [690, 268], [715, 258]]),
    go(RIGHT, [721, 261], [818, 306], [[741, 270], [765, 282], [790, 293], [816, 302, 817]]),
    go(UP, [816, 306], [881, 280], [[843, 292], [870, 279]]),
  ],
  [go(RIGHT, [1153, 305], [1182, 316], [[1144, 299], [1170, 312], [1193, 324, 1180]])],
  [go(RIGHT, [1187, 465], [1068, 520], [[1177, 463, 1173], [1149, 477], [1125, 488], [1101, 499], [1076, 510], [1052, 522]], true)],
  [
    go(RIGHT, [1075, 663], [1251, 742], [[1065, 658], [1090, 669], [1116, 681], [1142, 693], [1167, 704], [1193, 716], [1218, 728], [1245, 737]]),
    go(UP, [1251, 742], [1400, 691], [[1278, 737], [1304, 729], [1329, 718], [1353, 707], [1378, 696], [1403, 685]]),
  ],
  [
    go(RIGHT, [1642, 577], [1700, 553], [[1635, 576], [1662, 562], [1689, 553]]),
    go(UP, [1700, 553], [1770, 589], [[1718, 562], [1749, 577]]),
    go(RIGHT, [1770, 589], [1823, 565], [[1784, 576], [1817, 562, 1784]]),
  ],
  [
    go(LEFT, [1787, 455.5], [1620, 359], [[1782, 444], [1755, 432], [1726, 419], [1699, 406], [1671, 395], [1644, 382], [1617, 369, 1630]], true),
    go(UP, [1598, 359], [1644, 331.5], [[1596, 353, 1610], [1624, 340]]),
  ],
]

/** Where the walker stands when it has reached the station of a day. */
export const arrivalOf = (day: number): Place => pathArray[day - 1]!.at(-1)!.to

/** All light points in the order of the road. */
export const lightPoints = pathArray.flat().flatMap(({ points }) => points)

/** How many light points lie before a segment; without one, before the whole path. */
export const pointsBefore = (day: number, segment = 0): number =>
  [...pathArray.slice(0, day - 1).flat(), ...(pathArray[day - 1]?.slice(0, segment) ?? [])].reduce(
    (count, { points }) => count + points.length,
    0,
  )

/** Only the x tells whether the walker has passed. */
export const isPassed = ({ direct }: Segment, [x, , test = x]: LightPoint, walker: number): boolean =>
  direct === RIGHT ? walker >= test : walker <= test

/** Ten milliseconds for every point of the way. */
export const calculateDuration = ({ from, to }: Segment): number =>
  Math.round(Math.hypot(to[0] - from[0], to[1] - from[1])) * 10

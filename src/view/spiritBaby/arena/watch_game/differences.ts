/** Two pictures of the same friend, and where they differ, in a frame of 549 by 802 points. */
export const SIZE = { width: 549, height: 802 }

/**
 * Readonly on both levels, so code that shares the table gets a type error if it adds a point or
 * moves one.
 */
type Points = readonly (readonly [x: number, y: number])[]

/**
 * Points with the same index in both lists lie close together: for wib, left [171, 509] goes with
 * right [175, 511]. They must stay inside SIZE, x below 549 and y below 802.
 */
export const differences: readonly { who: string; left: Points; right: Points }[] = [
  {
    who: 'wib',
    left: [
      [406, 642],
      [171, 509],
      [499, 311],
    ],
    right: [
      [429, 641],
      [175, 511],
      [465, 328],
    ],
  },
  {
    who: 'jov',
    left: [
      [423, 714],
      [224, 520],
      [277, 86],
    ],
    right: [
      [459, 674],
      [227, 524],
      [269, 89],
    ],
  },
  {
    who: 'gux',
    left: [
      [452, 538],
      [5, 331],
      [135, 344],
    ],
    right: [
      [459, 540],
      [10, 334],
      [123, 340],
    ],
  },
  {
    who: 'zzk',
    left: [
      [528, 559],
      [121, 358],
      [66, 159],
    ],
    right: [
      [494, 558],
      [134, 351],
      [67, 173],
    ],
  },
]

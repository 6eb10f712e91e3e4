/*
 * Holds a library of moves written for a common set of part names, and the rules that turn a
 * screen's name for a move into one of them. Small helpers make the keys, lists of time, value and
 * easing: `sway` goes to and fro and ends where it began, and others blink, speak, jump or mirror
 * the arms. The library puts these tracks together by part. `moveFor` tries the patterns of
 * `meanings` in order and falls back to stand, and `usualNames` lists the names to offer for
 * figures that bring no list of their own.
 */
import type { Key, MoveFile, Tracks } from '../../../src/engine/common/skeletonData'

// Moves for any figure: parts that it lacks are left out. At rest the arms hang down; the left one (as we see it)
// rises with positive turns, the right one with negative ones.

/** There and back, so that the move can repeat. */
const sway = (ms: number, far: number, near = 0, times = 1): Key[] =>
  Array.from({ length: times * 2 + 1 }, (_, i) => [(ms * i) / (times * 2), i % 2 ? far : near, 'sineInOut'])

/**
 * Eyes shut at `at`: for 2100 they are open until 2030, nearly closed at 2100 and open again at
 * 2190. `at` must be more than 70, and 90 short of the move's end, to keep the keys in order and
 * inside it. The lids come back to 1, so a move with half-closed eyes, like sad, writes its keys
 * out.
 */
const blink = (at: number): Key[] => [
  [0, 1],
  [at - 70, 1],
  [at, 0.1],
  [at + 90, 1],
]

/**
 * One key holds a value for the whole move. The library uses it for a fixed lean or squint, and
 * with alpha 1 to bring out parts such as tears or dirt.
 */
const still = (value: number): Key[] => [[0, value]]

/** The mouth opens and shuts as if it spoke. */
const speaking = (ms: number): Tracks => {
  // Beats of about 130 ms, rounded to a whole number so that they fill the move exactly: 2600 ms
  // gives 20. `ms` must be at least 65, or there would be no beat to divide by.
  const beats = Math.round(ms / 130)
  // Uneven heights, so that the mouth does not look like a metronome. The seven repeat through the
  // move, and the `% beats` below sends the last key back to the first shape: key 20 of 20 takes
  // 1, where 20 % 7 alone would take 0.5 and the loop would jump.
  const shapes = [1, 0.45, 0.85, 0.3, 0.7, 1, 0.5]
  return {
    picture: [[0, 'mouthOpen']],
    scaleY: Array.from({ length: beats + 1 }, (_, i) => [
      (ms * i) / beats,
      shapes[(i % beats) % shapes.length]!,
      'sineInOut',
    ]),
  }
}

/**
 * Given one list, the right arm mirrors the left by turning the signs round and keeping times and
 * easing: [550, 115, 'quadOut'] becomes [550, -115, 'quadOut']. Pass a second list when the arms
 * differ, as ready does with 46 and 20. The result is spread into a move's keys, so an `armL` or
 * `armR` written after it replaces that arm's track entirely.
 */
const arms = (left: Key[], right: Key[] = left.map(([time, value, ease]) => [time, -value, ease])) => ({
  armL: { rotation: left },
  armR: { rotation: right },
})

/**
 * Swaps the mouth's picture for the whole move. Spreading is shallow, so a move that also wants to
 * scale the mouth must write the whole track itself, as eat and drink do.
 */
const sad = { mouth: { picture: [[0, 'mouthSad']] } } satisfies MoveFile['keys']
const glad = { mouth: { picture: [[0, 'mouthOpen']] } } satisfies MoveFile['keys']

/**
 * `ms` is not checked against the keys: the lengths given to `sway` and the other helpers have to
 * be changed along with it. Moves meant to go round end as they began. Others end elsewhere on
 * purpose: sink stops 480 down, where rise begins, and flyUp ends 1100 up.
 */
const move = (ms: number, keys: MoveFile['keys']): MoveFile => ({ ms, keys })

/**
 * Jumps of equal length, one after the other; up is negative y. The tracks for height and for
 * squash are built apart but cut the time into the same jumps, so `times` and `ms` hold for both.
 * One closing key at `ms` brings each back to rest.
 */
const up = (height: number, ms: number, times = 1): Tracks => ({
  y: Array.from({ length: times }, (_, i): Key[] => {
    const [start, length] = [(ms * i) / times, ms / times]
    // The feet stay down for the first fifth, while the body crouches. For two jumps in 1500 ms,
    // the first leaves the ground at 150, is highest at 412.5 and lands at 637.5. The arms of jump
    // have keys at 200, 550 and 850 to match these fractions at 1000 ms, so they need changing
    // together.
    return [
      [start, 0],
      [start + length * 0.2, 0],
      [start + length * 0.55, -height, 'quadOut'],
      [start + length * 0.85, 0, 'quadIn'],
    ]
  })
    .flat()
    .concat([[ms, 0]]),
  scaleY: Array.from({ length: times }, (_, i): Key[] => {
    const [start, length] = [(ms * i) / times, ms / times]
    // Crouch, stretch, land, give. In one jump of 1000 ms the body is lowest at 180, just before
    // take-off at 200, stretched to 1.06 at 350, back to 1 on landing at 850 and pressed to 0.92
    // at 920. The next jump's first key, or the closing one, lets it rise to 1.
    return [
      [start, 1],
      [start + length * 0.18, 0.88, 'quadOut'],
      [start + length * 0.35, 1.06, 'quadOut'],
      [start + length * 0.85, 1],
      [start + length * 0.92, 0.92],
    ]
  })
    .flat()
    .concat([[ms, 1]]),
})

// biome-ignore format: keys side by side
export const library = {
  stand: move(3000, {
    sprout: { rotation: sway(3000, 5, -5, 2) },
    body: { scaleY: sway(3000, 1.025, 1, 2) },
    head: { rotation: sway(3000, 2, -1), y: sway(3000, -2, 0, 2) },
    back: { rotation: sway(3000, 9, -5, 2) },
    eyes: { scaleY: blink(2100) },
    ...arms(sway(3000, 7, 0, 2)),
  }),
  look: move(3600, {
    sprout: { rotation: sway(3600, 9, -9, 2) },
    body: { scaleY: sway(3600, 1.02, 1, 2) },
    head: { rotation: [[0, 0], [500, 7, 'sineInOut'], [1500, 7], [2100, -7, 'sineInOut'], [3000, -7], [3600, 0, 'sineInOut']] },
    eyes: { x: [[0, 0], [400, 8], [1500, 8], [1900, -8], [3000, -8], [3400, 0]], scaleY: blink(1700) },
    back: { rotation: sway(3600, 8, -8, 3) },
    ...arms(sway(3600, 9, 0, 2)),
  }),
  talk: move(2600, {
    sprout: { rotation: sway(2600, 8, -6, 3) },
    mouth: speaking(2600),
    head: { rotation: sway(2600, 4, -3, 2) },
    body: { scaleY: sway(2600, 1.02, 1, 2) },
    eyes: { scaleY: blink(1500) },
    back: { rotation: sway(2600, 10, -5, 2) },
    armL: { rotation: [[0, 8], [500, 50, 'sineInOut'], [900, 38, 'sineInOut'], [1300, 55, 'sineInOut'], [1900, 8, 'sineInOut'], [2600, 8]] },
    armR: { rotation: [[0, -8], [1100, -8], [1600, -62, 'sineInOut'], [2000, -48, 'sineInOut'], [2600, -8, 'sineInOut']] },
  }),
  wave: move(1800, {
    sprout: { rotation: sway(1800, 12, -8, 3) },
    ...glad,
    armL: { rotation: [[0, 8], [250, 118, 'backOut'], [500, 95, 'sineInOut'], [750, 122, 'sineInOut'], [1000, 95, 'sineInOut'], [1250, 122, 'sineInOut'], [1800, 8, 'sineInOut']] },
    head: { rotation: sway(1800, 6) },
    eyes: { scaleY: blink(1400) },
    back: { rotation: sway(1800, 14, -6, 3) },
  }),
  jump: move(1000, { sprout: { rotation: sway(1000, 14, -14), scaleY: sway(1000, 1.15, 0.9) }, ...glad, all: up(90, 1000), ...arms([[0, 0], [200, 20], [550, 115, 'quadOut'], [850, 30, 'quadIn'], [1000, 0]]), legL: { rotation: sway(1000, 16) }, legR: { rotation: sway(1000, -16) }, back: { rotation: sway(1000, 20, -5, 2) } }),
  cheer: move(1500, { sprout: { rotation: sway(1500, 16, -16, 2) }, ...glad, all: up(60, 1500, 2), head: { rotation: sway(1500, 5, -5) }, ...arms(sway(1500, 128, 100, 3)), back: { rotation: sway(1500, 16, -8, 3) } }),
  nod: move(900, { ...glad, head: { y: sway(900, 10, 0, 2), rotation: sway(900, 4) }, ...arms(sway(900, 25)) }),
  refuse: move(1300, {
    ...sad,
    head: { x: sway(1300, 9, -9, 3), rotation: sway(1300, 7, -7, 3) },
    eyes: { scaleY: still(0.35) },
    ...arms(sway(1300, 30, 18, 2)),
  }),
  sad: move(2800, {
    sprout: { rotation: sway(2800, 42, 36), scaleY: still(0.72) },
    ...sad,
    head: { rotation: sway(2800, 7, 4), y: sway(2800, 9, 5, 2) },
    eyes: { scaleY: [[0, 0.55], [1700, 0.55], [1770, 0.1], [1860, 0.55]], y: still(4) },
    body: { scaleY: sway(2800, 0.98, 0.96, 2) },
    back: { rotation: sway(2800, 26, 20) },
    ...arms(still(-4)),
  }),
  cry: move(1400, {
    ...sad,
    head: { rotation: sway(1400, 5, -5, 2) },
    eyes: { scaleY: still(0.12) },
    tears: { alpha: still(1), y: [[0, 0], [700, 34, 'quadIn'], [700, 0], [1400, 34, 'quadIn']], scaleY: [[0, 0.4], [700, 1.1], [700, 0.4], [1400, 1.1]] },
    ...arms(sway(1400, 96, 84, 2)),
  }),
  dance: move(1800, {
    sprout: { rotation: sway(1800, 22, -22) },
    ...glad,
    all: { rotation: sway(1800, 6, -6), y: sway(1800, -16, 0, 2) },
    head: { rotation: sway(1800, -8, 8) },
    armL: { rotation: sway(1800, 115, 30) },
    armR: { rotation: sway(1800, -30, -115) },
    back: { rotation: sway(1800, 18, -18, 2) },
  }),
  walk: move(900, {
    all: { y: sway(900, -7, 0, 2), rotation: sway(900, 2, -2) },
    legL: { rotation: sway(900, 26, -26) },
    legR: { rotation: sway(900, -26, 26) },
    armL: { rotation: sway(900, -14, 26) },
    armR: { rotation: sway(900, -26, 14) },
    back: { rotation: sway(900, 12, -6, 2) },
  }),
  /** At the start line, on landing, and coming to a halt. */
  ready: move(800, {
    all: { rotation: [[0, 0], [500, 8, 'sineInOut'], [800, 8]], scaleY: [[0, 1], [500, 0.93, 'sineInOut'], [800, 0.93]] },
    ...arms([[0, 10], [500, 46, 'sineInOut'], [800, 46]], [[0, -10], [500, 20, 'sineInOut'], [800, 20]]),
  }),
  land: move(350, { all: { scaleY: [[0, 1.04], [110, 0.84, 'quadOut'], [350, 1, 'backOut']] }, ...arms([[0, 80], [350, 10, 'quadOut']]) }),
  brake: move(650, { all: { rotation: [[0, 5], [250, -9, 'quadOut'], [650, 0, 'sineInOut']] }, ...arms([[0, 20], [250, 70, 'quadOut'], [650, 0, 'sineInOut']]) }),
  /** Away to the side, glad or hanging the head. */
  leaveGlad: move(1900, {
    ...glad,
    all: { x: [[0, 0], [500, 0], [1900, 900, 'quadIn']], y: [...sway(1000, -40, 0, 2), [1200, -20, 'sineInOut'], [1400, 0, 'sineInOut'], [1600, -20, 'sineInOut'], [1900, 0, 'sineInOut']], alpha: [[0, 1], [1600, 1], [1900, 0]] },
    legL: { rotation: sway(1900, 30, -30, 5) },
    legR: { rotation: sway(1900, -30, 30, 5) },
    ...arms(sway(1900, 125, 95, 5)),
  }),
  leaveSad: move(2000, {
    ...sad,
    all: { x: [[0, 0], [400, 0], [2000, 520, 'quadIn']], alpha: [[0, 1], [1600, 1], [2000, 0]] },
    head: { rotation: still(10), y: still(8) },
    eyes: { scaleY: still(0.5) },
    legL: { rotation: sway(2000, 14, -14, 3) },
    legR: { rotation: sway(2000, -14, 14, 3) },
    ...arms(still(-4)),
  }),
  run: move(520, {
    all: { y: sway(520, -16, 0, 2), rotation: still(5) },
    legL: { rotation: sway(520, 48, -44) },
    legR: { rotation: sway(520, -48, 44) },
    armL: { rotation: sway(520, 70, 0) },
    armR: { rotation: sway(520, 0, -70) },
    back: { rotation: sway(520, 30, 12, 2) },
  }),
  fly: move(1400, {
    sprout: { rotation: sway(1400, -26, -16, 2) },
    ...glad,
    all: { y: sway(1400, -62, -38), rotation: sway(1400, 9, 5) },
    legL: { rotation: sway(1400, 26, 14) },
    legR: { rotation: sway(1400, 18, 6) },
    wingL: { rotation: sway(1400, 26, -16, 6) },
    wingR: { rotation: sway(1400, -26, 16, 6) },
    back: { rotation: sway(1400, 28, 14, 4) },
    ...arms(sway(1400, 92, 74, 2)),
  }),
  swim: move(1800, {
    all: { rotation: sway(1800, 10, 4), y: sway(1800, -16, 0), x: sway(1800, 24, -24) },
    armL: { rotation: sway(1800, 120, 20, 2) },
    armR: { rotation: sway(1800, -20, -120, 2) },
    legL: { rotation: sway(1800, 24, -14, 4) },
    legR: { rotation: sway(1800, -24, 14, 4) },
  }),
  flyUp: move(1200, {
    ...glad,
    all: { y: [[0, 0], [300, 16, 'quadOut'], [1200, -1100, 'quadIn']], scaleY: [[0, 1], [300, 0.84, 'quadOut'], [480, 1.1, 'quadOut']] },
    ...arms([[0, 0], [300, -10], [480, 128, 'quadOut']]),
  }),
  appear: move(700, {
    all: { scaleX: [[0, 0], [450, 1, 'backOut']], scaleY: [[0, 0], [500, 1, 'backOut']], alpha: [[0, 0], [150, 1]] },
    ...arms([[0, 100], [450, 100], [700, 0, 'sineInOut']]),
  }),
  disappear: move(500, {
    all: { scaleX: [[0, 1], [500, 0, 'backIn']], scaleY: [[0, 1], [500, 0, 'backIn']], alpha: [[0, 1], [350, 1], [500, 0]] },
    ...arms([[0, 0], [200, 90, 'quadOut']]),
  }),
  /** Out of a hole, or from behind something. */
  rise: move(420, { all: { y: [[0, 480], [420, 0, 'backOut']] }, ...arms([[0, 120], [420, 0, 'quadOut']]) }),
  sink: move(300, { all: { y: [[0, 0], [300, 480, 'quadIn']] } }),
  dizzy: move(1300, {
    mouth: { picture: [[0, 'mouthSad']] },
    all: { rotation: sway(1300, 9, -9, 2), scaleY: [[0, 0.7], [200, 1, 'backOut']] },
    eyes: { scaleY: still(0.2) },
    dizzy: { alpha: still(1), x: sway(1300, 16, -16, 2) },
  }),
  eat: move(2400, {
    mouth: { picture: [[0, 'mouthOpen']], scaleY: [[0, 0.4], [700, 1, 'quadOut'], [900, 0.3], [1150, 0.9], [1400, 0.3], [1650, 0.9], [1900, 0.3], [2150, 0.8], [2400, 0.3]] },
    food: { alpha: [[0, 1], [1900, 1], [2100, 0]], y: [[0, 70], [700, 0, 'sineInOut']], scaleX: [[0, 1], [900, 1], [1000, 0.75], [1500, 0.5], [2000, 0.2]], scaleY: [[0, 1], [900, 1], [1000, 0.75], [1500, 0.5], [2000, 0.2]] },
    head: { rotation: sway(2400, 3, -3, 4) },
    ...arms([[0, 20], [700, 70, 'sineInOut'], [2000, 70], [2400, 0, 'sineInOut']]),
  }),
  drink: move(2200, {
    mouth: { picture: [[0, 'mouthOpen']], scaleY: still(0.5) },
    food: { alpha: [[0, 1], [1900, 1], [2100, 0]], y: [[0, 70], [500, 4, 'sineInOut']], rotation: [[0, 0], [500, 0], [900, -35, 'sineInOut'], [1800, -45], [2000, 0]] },
    head: { rotation: [[0, 0], [900, -7, 'sineInOut'], [1800, -7], [2200, 0, 'sineInOut']] },
    ...arms([[0, 20], [500, 70, 'sineInOut'], [1900, 70], [2200, 0, 'sineInOut']]),
  }),
  hungry: move(2600, {
    ...sad,
    head: { rotation: sway(2600, 5, -3) },
    eyes: { scaleY: blink(1300) },
    bubble: { alpha: still(1), scaleX: sway(2600, 1.08, 1, 2), scaleY: sway(2600, 1.08, 1, 2) },
    ...arms(sway(2600, -24, -16, 4)),
  }),
  dirty: move(2600, { ...sad, dirt: { alpha: still(1) }, head: { rotation: sway(2600, 5, -5) }, eyes: { scaleY: still(0.6) }, ...arms(sway(2600, 24, 8, 4)) }),
  wash: move(2600, {
    ...glad,
    foam: { alpha: [[0, 0], [300, 1], [2200, 1], [2600, 0]], x: sway(2600, 8, -8, 5) },
    tool: { alpha: [[0, 0], [200, 1], [2300, 1], [2500, 0]], x: sway(2600, 44, -44, 4), y: sway(2600, -10, 10, 6) },
    eyes: { scaleY: still(0.14) },
    head: { rotation: sway(2600, 5, -5, 4) },
    ...arms(sway(2600, 95, 60, 5)),
  }),
  sleep: move(3200, { eyes: { scaleY: still(0.1) }, head: { rotation: still(9), y: sway(3200, 5) }, body: { scaleY: sway(3200, 1.04, 1) }, bubble: { alpha: still(0) }, ...arms(still(-6)) }),
  /** Leaning as the pose pictures do. */
  pose1: move(600, { ...glad, armL: { rotation: [[0, 0], [400, 122, 'backOut']] }, armR: { rotation: [[0, 0], [400, -26, 'backOut']] }, head: { rotation: [[0, 0], [400, 6, 'backOut']] } }),
  pose2: move(600, { ...glad, ...arms([[0, 0], [400, 122, 'backOut']]) }),
  pose3: move(600, { ...glad, armR: { rotation: [[0, 0], [400, -122, 'backOut']] }, armL: { rotation: [[0, 0], [400, 60, 'backOut']] }, legL: { rotation: [[0, 0], [400, 28, 'backOut']] }, head: { rotation: [[0, 0], [400, -6, 'backOut']] } }),
} satisfies Record<string, MoveFile>

/**
 * Taken from the library's own keys, which `satisfies` keeps exact where a type annotation would
 * widen them to any string. A move that is renamed or removed therefore shows up as a compile
 * error wherever a table still names it, as `meanings` does.
 */
export type MoveName = keyof typeof library

/** The move that a name stands for: the first pattern that fits. Most names are romanised Chinese. */
const meanings: [RegExp, MoveName][] = [
  [/^ready$/, 'ready'],
  [/^jump1$/, 'fly'],
  [/^jump2$/, 'land'],
  [/^stop$/, 'brake'],
  [/^finish$/, 'jump'],
  [/PK_stand|stand4/, 'wave'],
  [/zou_kaixin/, 'leaveGlad'],
  [/zou_bukaixin/, 'leaveSad'],
  [/disappear|xiaoshi|_out$/i, 'disappear'],
  [/fly_up|likai/i, 'flyUp'],
  [/appear|opening|chuxian_?\d*$|bozhong|bianshen|shengji|^born/i, 'appear'],
  [/^sheng$/i, 'rise'],
  [/^suo$/i, 'sink'],
  [/^yun$/i, 'dizzy'],
  [/cry|kuqi|lost/i, 'cry'],
  [/sad/i, 'sad'],
  [/hungry/i, 'hungry'],
  [/drink/i, 'drink'],
  [/happy|huanhu|win|finish|task|xing/i, 'cheer'],
  [/chi\d|eat/i, 'eat'],
  [/zang|dirty|biaoxian/i, 'dirty'],
  [/xizao|xitou|shuaya|wash|jiejue/i, 'wash'],
  [/talk|review|shuo/i, 'talk'],
  [/click|jiaohu|wave|ready/i, 'wave'],
  [/wrong|yaotou/i, 'refuse'],
  [/right|tiao|jump/i, 'jump'],
  [/swim/i, 'swim'],
  [/fly|fei/i, 'fly'],
  [/run/i, 'run'],
  [/walk|zou/i, 'walk'],
  [/sleep|rest|xiuxi|chuang/i, 'sleep'],
  [/dance/i, 'dance'],
  [/pz1/i, 'pose1'],
  [/pz2/i, 'pose2'],
  [/pz3/i, 'pose3'],
  [/idle_?3|stand_?3/i, 'dance'],
  [/idle_?2|stand_?2/i, 'look'],
]

/**
 * The first match wins, so narrow patterns must stay above wide ones: zou_kaixin leaves gladly and
 * would only walk if /zou/ came first, and disappear also contains appear. By the same order
 * finish alone is a jump, a longer name with finish in it can be a cheer, and PK_stand3 waves
 * where stand3 dances. Names that nothing fits, such as idle or daiji, get stand. What comes back
 * is the library's own object, shared by all who ask, so it must not be changed in place.
 */
export const moveFor = (name: string): MoveFile =>
  library[meanings.find(([pattern]) => pattern.test(name))?.[1] ?? 'stand']

/**
 * Counts from 1: `numbered('pz', 3)` gives pz1, pz2 and pz3. The numbers can matter to `moveFor`,
 * which reads jump1 as fly, jump2 as land and jump3 as jump.
 */
const numbered = (stem: string, last: number) => Array.from({ length: last }, (_, i) => `${stem}${i + 1}`)

/** Names of moves that screens use, for figures without a list of their own. */
// biome-ignore format: a long list
export const usualNames: readonly string[] = [
  'stand', 'idle', 'animation', 'talk', 'daiji', 'click', 'appear', 'disappear', 'opening', 'jump', 'tiao', 'walk', 'run', 'fly', 'ready', 'stop',
  'finish', 'right', 'wrong', 'yaotou', 'huanhu', 'kuqi', 'win', 'lost', 'win_loop', 'lost_loop', 'happy', 'sad', 'cry', 'sleep', 'swim', 'dance', 'wave',
  'loop', 'fly_up', 'fly_out', 'sheng', 'suo', 'yun', 'idle_day', 'idle_night',
  ...['stand', 'idle', 'talk', 'fly', 'jump', 'pz', 'df_stand', 'PK_stand', 'daiji'].flatMap((stem) => numbered(stem, 3)),
]

/*
 * Describes seven keyboards as data and registers each as a layout class, `key_board.KeyBoard1` to
 * `key_board.KeyBoard7`, as soon as the module is imported. Helper functions turn outputs and
 * positions into `VxKey` buttons, and the closing loop puts each set of keys over its frame in a
 * scaled view. The import has to run before a keyboard looks up its layout.
 */
import { box, button, type Element, image, layoutClass, view } from '../../../../engine'

type Output = string | number

/**
 * Sizes and key positions are in units before `scale`: a keys box 668 wide covers 1002 at scale
 * 1.5. The third entry of `keysBox` shifts it to the right and defaults to 0.
 */
interface Board {
  scale: number
  frame: readonly [picture: string, width: number, height: number, sizeGrid?: string]
  keysBox: readonly [width: number, height: number, x?: number]
  keys: readonly Element[]
}

/**
 * Picture names by output. Digits have no entry; `bigKeys` falls back to the digit itself, while
 * `signKeys` has no fallback and needs an entry for whatever it is given.
 */
const signs: Record<Output, string> = {
  '>': 'dayu',
  '<': 'xiaoyu',
  '=': 'dengyu',
  '+': 'jia',
  '-': 'jian',
  x: 'cheng',
  '/': 'chu',
  '(': 'kuozuo',
  ')': 'kuoyou',
  '.': 'dian',
  clear: 'ruber',
  del: 'del',
}

/**
 * x and y give the middle of the key, as `VxKey` anchors itself there. Without `size` the key is
 * as large as its picture, then halved by the scale.
 */
const key = (output: Output, skin: string, x: number, y: number, glyph?: Element, size?: object) =>
  button({ runtime: 'VxKey', output, skin, x, y, scaleX: 0.5, scaleY: 0.5, stateNum: 1, ...size }, glyph ? [glyph] : [])

const small = 'spiritBaby/key_board/blue'
const digitKey = (digit: string, x: number) =>
  key(digit, `${small}/btn1.png`, x, 35, image({ skin: `${small}/${digit}.png`, centerX: 0, centerY: 0 }))
/**
 * Keys stand 54 apart, at 39, 93 and 147. The list of glyph offsets has three entries, so a fourth
 * key would need one more.
 */
const signKeys = (outputs: readonly string[]) =>
  outputs.map((output, i) =>
    key(
      output,
      `${small}/btn1.png`,
      39 + i * 54,
      36,
      image({ skin: `${small}/${signs[output]}.png`, centerX: [1, -1, 2][i], centerY: -3 }),
    ),
  )

const big = 'game_res/key_board/bigblue'
/**
 * Used only for rows built with `digits` set; outputs without an entry keep the size of their
 * picture.
 */
const sizes: Record<Output, object> = {
  '.': { width: 88, height: 74 },
  clear: { width: 121, height: 74 },
  del: { width: 121, height: 74 },
}
const glyphScales: Record<Output, number> = { '(': 0.8, ')': 0.8, clear: 0.6, del: 0.6 }
/**
 * The glyph's file name ends in an extra 2: output 7 loads `72.png` and 'clear' loads
 * `ruber2.png`. Numeric outputs stay numbers here, unlike the strings of `digitKey`.
 */
const bigKeys = (y: number, places: readonly (readonly [output: Output, x: number])[], digits = false) =>
  places.map(([output, x]) => {
    const scale = glyphScales[output] ?? 1
    return key(
      output,
      `${big}/btn1.png`,
      x,
      y,
      image({
        skin: `${big}/${signs[output] ?? output}2.png`,
        centerX: 0,
        centerY: output === '.' ? -4 : -6,
        scaleX: scale,
        scaleY: scale,
      }),
      digits ? sizes[output] : undefined,
    )
  })
/**
 * Margins that are not stretched, so that one frame picture serves boards of different sizes.
 */
const BIG_GRID = '36,40,36,40'

/**
 * A board's position plus one is the `pattern` that asks for it, so inserting or reordering
 * entries would change which keyboard existing pages get.
 */
const boards: readonly Board[] = [
  {
    scale: 1.5,
    frame: [`${small}/kuang2.png`, 663, 72, '30,30,30,30'],
    keysBox: [668, 74, 1],
    keys: [
      ...[39, 98, 157, 215, 274, 333, 392, 451, 510, 569].map((x, digit) => digitKey(String(digit), x)),
      key('del', `${small}/ruber3.png`, 628, 35),
    ],
  },
  {
    scale: 2,
    frame: [`${small}/kuang1.png`, 185, 73, '20,20,20,20'],
    keysBox: [186, 74],
    keys: signKeys(['>', '<', '=']),
  },
  {
    scale: 2,
    frame: [`${small}/kuang1.png`, 185, 73, '20,20,20,20'],
    keysBox: [186, 74],
    keys: signKeys(['+', '-', '=']),
  },
  {
    scale: 2,
    frame: [`${big}/kuang2.png`, 180, 65],
    keysBox: [180, 65],
    keys: bigKeys(31, [
      ['x', 36],
      ['/', 90],
      ['=', 144],
    ]),
  },
  {
    scale: 2,
    frame: [`${big}/kuang2.png`, 202, 108, BIG_GRID],
    keysBox: [202, 108],
    keys: [
      ...bigKeys(31, [
        ['+', 54],
        ['-', 108],
      ]),
      ...bigKeys(70, [
        ['x', 54],
        ['/', 108],
      ]),
      ...bigKeys(54, [['=', 160]]),
    ],
  },
  {
    scale: 2,
    frame: [`${big}/kuang2.png`, 253, 108, BIG_GRID],
    keysBox: [253, 108],
    keys: [
      ...bigKeys(31, [
        ['+', 54],
        ['-', 107],
        ['(', 160],
      ]),
      ...bigKeys(70, [
        ['x', 54],
        ['/', 107],
        [')', 160],
      ]),
      ...bigKeys(53, [['=', 210]]),
    ],
  },
  {
    scale: 2,
    frame: [`${big}/kuang2.png`, 334, 254, BIG_GRID],
    keysBox: [334, 254],
    keys: [
      ...bigKeys(36, [
        [1, 54],
        [2, 111],
        [3, 168],
        [4, 224],
        [5, 281],
      ]),
      ...bigKeys(79, [
        [6, 54],
        [7, 111],
        [8, 168],
        [9, 224],
        [0, 281],
      ]),
      ...bigKeys(123, [
        ['+', 54],
        ['-', 111],
        ['x', 168],
        ['/', 224],
        ['=', 281],
      ]),
      ...bigKeys(
        166,
        [
          ['>', 54],
          ['<', 111],
          ['(', 168],
          [')', 224],
          ['.', 281],
        ],
        true,
      ),
      ...bigKeys(
        211,
        [
          ['clear', 125],
          ['del', 200],
        ],
        true,
      ),
    ],
  },
]

for (const [i, { scale, frame, keysBox, keys }] of boards.entries()) {
  const [skin, frameWidth, frameHeight, sizeGrid = ''] = frame
  const [width, height, x = 0] = keysBox
  // The view is far larger than its frame; `mouseThrough` lets taps on its empty parts reach what
  // lies below. The keys come after the frame so that they lie on top of it.
  layoutClass(
    `key_board.KeyBoard${i + 1}`,
    view({ width: 1920, height: 1080, scaleX: scale, scaleY: scale, mouseThrough: true }, [
      image({ skin, width: frameWidth, height: frameHeight, sizeGrid }),
      box({ name: 'keysBox', x, width, height, mouseThrough: true }, keys),
    ]),
  )
}

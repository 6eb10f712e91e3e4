/*
 * Draws the keys, signs and input frames of two keyboards. Keys and the signs on them are mostly
 * separate pictures, so one blank key serves many signs. Both boards share the helpers and differ
 * in sizes, in their set of signs and in the ending of the file names.
 */
import * as kit from '../kit'
import type { Recipes } from '.'

/** A sign as large as its key: the keys are drawn at half their size. */
const glyph = (sign: string) => kit.picture(70, 70, kit.lettering(sign, 35, 35, 64, ['#fff', '#2b7fb8']))
/**
 * As high as a glyph and twice as wide, for two characters on one key.
 */
const word = (text: string) => kit.picture(140, 70, kit.lettering(text, 70, 35, 58, ['#fff', '#2b7fb8']))
/**
 * `after` goes between digit and extension: `7.png` without it, `72.png` with '2'.
 */
const digits = (after = '') =>
  Object.fromEntries([...'0123456789'].map((digit) => [`${digit}${after}.png`, glyph(digit)]))
const key = (width: number, height: number, colour: kit.Colour = 'sky') => kit.plain(width, height, colour, 24)
/** A rubber in its sleeve, over the line that it leaves. */
const eraser =
  kit.stroke('M26 74H74', 5, '#fff') +
  `<g transform="rotate(-38 50 46)">${kit.area(22, 32, 56, 28, '#fff', 8)}${kit.area(26, 36, 48, 20, '#ff8fa3', 5)}${kit.area(44, 36, 30, 20, '#2f86bd', 5)}</g>`
/**
 * The inner area is 3 smaller on each side and its radius is 15 instead of 18, which keeps the rim
 * even around the corners.
 */
const frame = (width: number, height: number) =>
  kit.picture(
    width,
    height,
    kit.area(0, 0, width, height, '#2b7fb8', 18) + kit.area(3, 3, width - 6, height - 6, '#d9f2ff', 15),
  )

/**
 * `kuang2.png` and `btn1.png` occur in both folders in different sizes, so the folder has to be
 * part of any lookup.
 */
export const keyBoards: Recipes = {
  'spiritBaby/key_board/blue': () => ({
    'kuang1.png': frame(185, 73),
    'kuang2.png': frame(663, 72),
    'btn1.png': key(100, 104),
    'ruber3.png': kit.on(key(100, 104, 'orange'), eraser),
    ...digits(),
    'dayu.png': glyph('>'),
    'xiaoyu.png': glyph('<'),
    'dengyu.png': glyph('='),
    'jia.png': glyph('+'),
    'jian.png': glyph('-'),
  }),
  'game_res/key_board/bigblue': () => ({
    'kuang2.png': frame(180, 108),
    'btn1.png': key(100, 74),
    ...digits('2'),
    'jia2.png': glyph('+'),
    'jian2.png': glyph('-'),
    'cheng2.png': glyph('×'),
    'chu2.png': glyph('÷'),
    'dengyu2.png': glyph('='),
    'dayu2.png': glyph('>'),
    'xiaoyu2.png': glyph('<'),
    'kuozuo2.png': glyph('('),
    'kuoyou2.png': glyph(')'),
    'dian2.png': glyph('.'),
    'ruber2.png': word('清空'),
    'del2.png': word('删除'),
  }),
}

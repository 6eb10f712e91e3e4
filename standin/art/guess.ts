/*
 * Draws a picture for a path from its file name alone: jpg files get hills, other names go through
 * a list of patterns, and whatever matches none gets an animal tile chosen by its number.
 */
import * as kit from './kit'

const animals = [
  'fox',
  'panda',
  'rabbit-face',
  'tiger-face',
  'frog',
  'penguin',
  'koala',
  'hamster',
  'unicorn',
  'octopus',
]

/** The last digits of a name, so that "img_3" differs from "img_4". */
const numberIn = (name: string) => Number(/(\d+)\D*$/.exec(name)?.[1] ?? 0)

/**
 * The first match wins, so the order matters: btn_close.png reaches the close pattern before the
 * button one, and title_bg.png becomes a ribbon, not a card.
 */
const guesses: [pattern: RegExp, draw: (name: string) => kit.Picture][] = [
  [/black|mask|shade|cover_bg/, () => kit.flat('#000')],
  [/close|guanbi/, () => kit.closeButton()],
  [/point|red_?dot/, () => kit.point()],
  [/left/, () => kit.arrowButton('left')],
  [/right|next/, () => kit.arrowButton('right')],
  [/back|return|fanhui/, () => kit.arrowButton('left')],
  [/share/, () => kit.button('分享', 180, 'orange', 76)],
  [/btn|bt_|button/, () => kit.plain(180, 80, 'sun')],
  [/star/, (name) => kit.starPicture(60, !/gray|grey|off/.test(name))],
  [/lock|suo/, () => kit.lock()],
  [/title|biaoti/, () => kit.ribbon('', 320)],
  [/num|digit|shuzi/, () => kit.strip('0123456789', 50, 60)],
  [/progress|jindu/, (name) => (/bg|back|track/.test(name) ? kit.barTrack(400) : kit.barFill(400))],
  [/kuang|frame|boarder|border|board|panel|card|dialog|tips/, () => kit.sheet(480, 320, 'plum')],
  [/bg/, () => kit.card(400, 260)],
]

/** A picture without a recipe still shows what it may be: its name says most of it. */
export function guess(path: string): kit.Picture {
  const name = path.slice(path.lastIndexOf('/') + 1).toLowerCase()
  if (name.endsWith('.jpg')) return kit.hills()
  for (const [pattern, draw] of guesses) if (pattern.test(name)) return draw(name)
  // Names without digits count as 0, and the remainder keeps the index inside the list: img_3 and
  // img_13 both give tiger-face.
  return kit.tile(animals[numberIn(name) % animals.length]!, 'sky', 110)
}

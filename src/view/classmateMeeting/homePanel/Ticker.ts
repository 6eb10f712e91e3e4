/*
 * Runs a two-line news ticker in which one line is in view while the other waits below it. News is
 * queued as HTML by add and taken out when a line is filled. After start, a timer and a tween call
 * each other in turn: wait, slide, refill the line that has left, wait again.
 */
import { between, chance } from '../../../core/random'
import { clock, ease, type HTMLText, type Label, type Node, tween } from '../../../engine'
import { Status, type Student } from '../StudentItem'

const HEIGHT = 42
const SHOWN_MS = 2000
const LONGEST = 20

const news: Partial<Record<Status, string>> = {
  [Status.STUDYING]: '又学完了一节课，真棒！',
  [Status.PLAYING]: '又完成了一次速算酷跑的挑战，真了不起！',
}

/**
 * The ampersand goes first; otherwise the one in a fresh "&lt;" would be escaped again.
 */
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')

const style = 'color:#FFF;font-size:24px;font-weight:400;width:650px;line-height:42px'

export interface Line {
  box: Node
  text: HTMLText
  likes: Label
}

/** Tells what the classmates have done, line by line. */
export class Ticker {
  private readonly queue: string[] = []
  private shown = 0

  constructor(private readonly lines: readonly [Line, Line]) {}

  add({ status, userName }: Student): void {
    // LONGEST is no hard limit, as the five oldest entries go only by chance: 21 waiting become
    // 16.
    if (this.queue.length > LONGEST && chance(0.7)) this.queue.splice(0, 5)
    const words = news[status]
    if (words)
      this.queue.push(`<div style="${style}">同学<span style="color:#04e227">${escaped(userName)}</span>${words}</div>`)
  }

  start(): void {
    for (const line of this.lines) this.fill(line)
    clock.once(SHOWN_MS, this, this.slide)
  }

  stop(): void {
    clock.clearAll(this)
  }

  /** Without news the old line comes again. */
  private fill({ text, likes }: Line): void {
    text.text = this.queue.shift() ?? text.text
    likes.text = between(0, 999)
  }

  private slide(): void {
    const old = this.lines[this.shown]!.box
    // The index flips between 0 and 1 before the tweens start, so in the callback 1 - shown means
    // the line that has just left.
    this.shown = 1 - this.shown
    tween.to(old, { y: -HEIGHT }, 1000, ease.expoInOut, () => {
      // The old line jumps from -42 to 42, below the one in view, and gets its new text there, out
      // of sight.
      old.y = HEIGHT
      this.fill(this.lines[1 - this.shown]!)
      clock.once(SHOWN_MS, this, this.slide)
    })
    tween.to(this.lines[this.shown]!.box, { y: 0 }, 1000, ease.expoInOut)
  }
}

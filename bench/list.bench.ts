/*
 * Measures whether scrolling a list costs more when it holds more items. A list of 10000 items and
 * one of 100 scroll through the same 100 frames, and the ratio of their median times is printed:
 * near 1, the cost doesn't grow with the items.
 */
import { Texture } from 'pixi.js'
import { box, clock, image, label, list, loader, pageLayout, stage } from '../src/engine'

clock.hold()
await stage.start(1334, 750)
loader.put('white.png', Texture.WHITE, 'image')

const row = box({ width: 600, height: 100 }, [
  image({ skin: 'white.png', width: 600, height: 95 }),
  label({ var: 'title', fontSize: 30 }),
])
const Shelf = pageLayout(
  'bench.Shelf',
  box({}, [list({ var: 'rows', width: 600, height: 700, vScrollBarSkin: '' }, row)]),
)

/** 100 frames in which the list scrolls by half a row each. */
async function scroll(items: number): Promise<number> {
  const shelf = new Shelf()
  const { rows } = shelf
  rows.renderHandler = ({ title }, index) => {
    title.text = index % 50
  }
  rows.array = Array.from({ length: items }, (_, i) => i)
  stage.addChild(shelf)
  await clock.advance(100)
  const start = performance.now()
  for (let frame = 0; frame < 100; frame++) {
    // The last value is 99 * 50 = 4950, which even 100 rows of height 100 can reach, so both lists
    // cover the same way.
    rows.scrollBar.value = frame * 50
    await clock.advance(16)
  }
  const spent = performance.now() - start
  shelf.destroy()
  return spent
}

// These two runs only warm up the code; their times are dropped.
await scroll(100)
await scroll(10000)
const pairs: [number, number][] = []
for (let i = 0; i < 15; i++) pairs.push([await scroll(10000), await scroll(100)])
// the fastest times vary from run to run, the medians don't
const median = (times: number[]) => times.toSorted((a, b) => a - b)[times.length >> 1]!
const [long, short] = [median(pairs.map(([a]) => a)), median(pairs.map(([, b]) => b))]
console.log(`list ratio: ${(long / short).toFixed(2)}`)

/*
 * Measures what the engine's nodes cost beside bare Pixi ones. The same tree, 100 groups of nine
 * pictures, is made both ways, and two ratios are printed: for building it and for drawing it
 * while one picture moves. A ratio of 1 means that the engine adds nothing.
 */
import { Container, Sprite, Texture } from 'pixi.js'
import { box, build, clock, image, loader, stage } from '../src/engine'

const time = (work: () => void) => {
  const start = performance.now()
  work()
  return performance.now() - start
}
/** Compares the quickest of alternating batches: they were disturbed least by whatever else the machine does. */
const ratio = (ours: () => number, bare: () => number, rounds = 30) => {
  const pairs = Array.from({ length: rounds }, () => [ours(), bare()] as const)
  return Math.min(...pairs.map(([a]) => a)) / Math.min(...pairs.map(([, b]) => b))
}

clock.hold()
await stage.start(1334, 750)
const skin = 'white.png'
const texture = Texture.WHITE
loader.put(skin, texture, 'image')

/**
 * A grid of 50 columns: place 57 lies at x = 7 * 26 = 182, y = 37. Each group takes nine of its
 * ten places, so 900 pictures are drawn.
 */
const places = Array.from({ length: 1000 }, (_, i) => ({ x: (i % 50) * 26, y: Math.floor(i / 50) * 37 }))
const layout = box(
  {},
  Array.from({ length: 100 }, (_, group) =>
    box(
      {},
      places.slice(group * 10, group * 10 + 9).map((place) => image({ ...place, skin })),
    ),
  ),
)
const buildOurs = () => build(layout)
const buildBare = () => {
  const root = new Container()
  for (let group = 0; group < 100; group++) {
    const part = new Container()
    for (const { x, y } of places.slice(group * 10, group * 10 + 9)) {
      const sprite = new Sprite(texture)
      sprite.position.set(x, y)
      part.addChild(sprite)
    }
    root.addChild(part)
  }
  return root
}

const many = 5
const building = (make: () => { destroy(options?: never): void }) => () => {
  const made: { destroy(options?: never): void }[] = []
  const spent = time(() => {
    for (let i = 0; i < many; i++) made.push(make())
  })
  // Destroying stays outside the measured time. Without `children`, Pixi would only detach the
  // sprites of the bare tree.
  for (const it of made) it.destroy({ children: true } as never)
  return spent
}
building(buildOurs)()
building(buildBare)()
console.log(`build ratio: ${ratio(building(buildOurs), building(buildBare)).toFixed(2)}`)

/** A hundred frames with one mover, closed by a read that waits for the graphics card. */
const { renderer } = stage
const gl = renderer.gl
const frames = (root: Container, mover: { x: number }) => () => {
  const pixel = new Uint8Array(4)
  return time(() => {
    for (let i = 0; i < 100; i++) {
      mover.x = (mover.x + 1) % 1000
      renderer.render(root)
    }
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel)
  })
}
const ours = buildOurs()
const bare = buildBare()
/**
 * Both movers are picture 5 of group 50, which starts at x = 130, y = 370, so the two trees change
 * alike.
 */
const oursFrames = frames(ours.pixi, ours.getChildAt(50).getChildAt(5))
const bareFrames = frames(bare, bare.children[50]!.children[5]!)
oursFrames()
bareFrames()
console.log(`frame ratio: ${ratio(oursFrames, bareFrames).toFixed(2)}`)

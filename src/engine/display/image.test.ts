/*
 * Compares pictures pixel by pixel after they went through the loader, an atlas and the renderer.
 * Pictures are painted in the test and served as blob addresses through a replaced mapUrl; a node
 * is then captured as a PNG and decoded again to be measured. Most checks count the kinds of
 * pixels, as a neighbour on the sheet, a blended edge or a gap would add one. The last tests free
 * a picture after its use and take the graphics context away.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { loader } from '../common/loader'
import { capture } from './capture'
import { FontClip } from './digits'
import { Image } from './image'
import { Node } from './node'
import { stage } from './stage'
import { startStage } from './testing'

/**
 * Kept because serve replaces it; it is put back after each test.
 */
const { mapUrl } = loader
beforeAll(startStage)
afterEach(() => {
  stage.destroyChildren()
  // Several tests serve different files under the same path, so what was loaded before must go.
  loader.clearAll()
  loader.mapUrl = mapUrl
})

type Box = readonly [x: number, y: number, width: number, height: number, color: string]

async function png(width: number, height: number, boxes: readonly Box[]): Promise<Blob> {
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  for (const [x, y, w, h, color] of boxes) {
    context.fillStyle = color
    context.fillRect(x, y, w, h)
  }
  return canvas.convertToBlob()
}

function serve(files: Record<string, Blob | object>): void {
  const urls = Object.entries(files).map(([path, file]): [string, string] => {
    const blob = file instanceof Blob ? file : new Blob([JSON.stringify(file)], { type: 'application/json' })
    return [path, URL.createObjectURL(blob)]
  })
  const addresses = new Map(urls)
  // A path that was not served stays as it is.
  loader.mapUrl = (path) => addresses.get(path) ?? path
}

async function drawn(skin: string, width: number, height: number, sizeGrid = ''): Promise<ImageData> {
  const image = stage.addChild(new Image())
  Object.assign(image, { skin, sizeGrid, width, height })
  // A picture that is loaded already has its source at once, so the event is awaited only when
  // there is none.
  if (!image.source) await new Promise((resolve) => image.once('loaded', null, resolve))
  return pixelsOf(image)
}

async function pixelsOf(node: Node): Promise<ImageData> {
  const { data, width, height } = await capture(node)
  const context = new OffscreenCanvas(width, height).getContext('2d')!
  // The PNG is decoded again, which gives plain pixels to compare.
  context.drawImage(await createImageBitmap(new Blob([data as BlobPart])), 0, 0)
  return context.getImageData(0, 0, width, height)
}

/** How many kinds of pixels there are. */
const colours = ({ data }: ImageData) => new Set(new Uint32Array(data.buffer)).size

/** How much the two differ where they differ most. */
const difference = (a: ImageData, b: ImageData) =>
  a.data.reduce((most, it, i) => Math.max(most, Math.abs(it - b.data[i]!)), 0)

// The grids cover no grid, stretched middles, a fifth value and a width of 13, which is less than
// the 12 and 14 of its two sides together.
test.each([
  ['', 40, 40],
  ['16,12,10,14', 100, 90],
  ['16,12,10,14,1', 100, 90],
  ['16,12,10,14', 13, 90],
])(
  'with the grid "%s" at %i x %i, a picture looks the same when its atlas has cut away its empty edges',
  async (sizeGrid, width, height) => {
    // The same drawing at any offset: at 4 in the whole picture, at 0 in the trimmed one and at
    // (9, 8) on the sheet.
    const boxes = (x: number, y: number): Box[] => [
      [x, y, 30, 30, '#0000ff'],
      [x + 3, y + 2, 20, 24, '#00ff00'],
      [x + 12, y + 14, 5, 4, '#ffff00'],
    ]
    const frame = { w: 30, h: 30 }
    // Says that the 30 by 30 left over stood at (4, 4) in a picture of 40 by 40, so 4 points are
    // missing at the left and top and 6 at the right and bottom.
    const entry = { sourceSize: { w: 40, h: 40 }, spriteSourceSize: { x: 4, y: 4 } }
    serve({
      'whole.png': await png(40, 40, boxes(4, 4)),
      'alone.atlas': {
        frames: { 'alone.png': { frame: { x: 0, y: 0, ...frame }, ...entry } },
        meta: { image: 'a.png' },
      },
      'a.png': await png(30, 30, boxes(0, 0)),
      'sheet.atlas': { frames: { 'cut.png': { frame: { x: 9, y: 8, ...frame }, ...entry } }, meta: { image: 's.png' } },
      's.png': await png(60, 60, [[0, 0, 60, 60, '#ff0000'], ...boxes(9, 8)]),
    })
    await loader.loadAll(['alone.atlas', 'sheet.atlas'])
    const whole = await drawn('whole.png', width, height, sizeGrid)
    // Blue, green, yellow and the transparent edge make four. Without this check, pictures that
    // all came out empty would pass as equal.
    expect(colours(whole)).toBeGreaterThan(3)
    for (const skin of ['alone.png', 'cut.png'])
      expect(difference(await drawn(skin, width, height, sizeGrid), whole), skin).toBeLessThan(3)
  },
)

// The picture is blue and everything around it on the sheet is red. Enlarged to 200 by 100 it must
// stay one kind of pixel, so even a faint mix with red or a transparent edge fails.
test.each([
  ['one point', 1, 1, ''],
  ['a line', 20, 3, ''],
  ['a cover', 8, 8, ''],
  ['a bar with ends', 20, 8, '0,5,0,5'],
  ['a bar with repeated steps', 20, 8, '0,5,0,5,1'],
])('%s that is drawn larger shows nothing of what lies beside it on the sheet', async (_, w, h, sizeGrid) => {
  serve({
    'sheet.atlas': { frames: { 'it.png': { frame: { x: 10, y: 10, w, h } } }, meta: { image: 'sheet.png' } },
    'sheet.png': await png(40, 40, [
      [0, 0, 40, 40, '#ff0000'],
      [10, 10, w, h, '#0000ff'],
    ]),
  })
  await loader.load('sheet.atlas')
  expect(colours(await drawn('it.png', 200, 100, sizeGrid))).toBe(1)
})

test('a line that is only drawn longer keeps its rows apart', async () => {
  serve({
    'sheet.atlas': { frames: { 'it.png': { frame: { x: 10, y: 10, w: 20, h: 3 } } }, meta: { image: 'sheet.png' } },
    'sheet.png': await png(40, 40, [
      [10, 10, 20, 1, '#00ff00'],
      [10, 11, 20, 1, '#0000ff'],
      [10, 12, 20, 1, '#ffff00'],
    ]),
  })
  await loader.load('sheet.atlas')
  // Three rows, each one point high, give three colours; rows blended into each other would give
  // more.
  expect(colours(await drawn('it.png', 200, 3))).toBe(3)
})

test('a picture that is longer than the graphics card takes is drawn smaller, and keeps its size', async () => {
  const { gl } = stage.renderer
  // The limit differs between devices, so it is asked for, and the picture is made 100 points
  // longer.
  const height = gl.getParameter(gl.MAX_TEXTURE_SIZE) + 100
  serve({ 'long.png': await png(8, height, [[0, 0, 8, height, '#0000ff']]) })
  const image = stage.addChild(new Image())
  image.skin = 'long.png'
  await new Promise((resolve) => image.once('loaded', null, resolve))
  // The image reports the size of the file, not that of the smaller copy.
  expect([image.width, image.height]).toEqual([8, height])
  expect(colours(await drawn('long.png', 8, 100))).toBe(1)
  // A single kind of pixel could also mean that nothing was drawn, so the first pixel has to be
  // opaque blue.
  expect([...(await drawn('long.png', 8, 100)).data.slice(0, 4)]).toEqual([0, 0, 255, 255])
})

test.each([
  ['a picture', () => new Image()],
  ['the picture of digits', () => Object.assign(new FontClip(), { sheet: '01', value: '01' })],
])('%s may be freed as soon as another one takes its place', async (_, make) => {
  serve({ 'a.png': await png(8, 8, [[0, 0, 8, 8, '#ff0000']]), 'b.png': await png(8, 8, [[0, 0, 8, 8, '#0000ff']]) })
  await loader.loadAll(['a.png', 'b.png'])
  const [left, right] = ['a.png', 'b.png'].map((skin, i) => Object.assign(stage.addChild(make()), { skin, x: i * 8 }))
  // This first render uses both pictures. The one after the change must no longer need a.png,
  // which has been freed by then.
  stage.renderer.render(stage.pixi)
  left!.skin = right!.skin
  loader.clear('a.png')
  expect(() => stage.renderer.render(stage.pixi)).not.toThrow()
})

test('when the phone gives the graphics back, every picture is there again', async () => {
  const { canvas, renderer } = stage
  // Thirty pictures, each 8 wide, fill the row of 240 without a gap, so a single one that fails to
  // come back shows as a second kind of pixel.
  const names = Array.from({ length: 30 }, (_, i) => `${i}.png`)
  const files = names.map(async (name) => [name, await png(8, 8, [[0, 0, 8, 8, '#0000ff']])])
  serve(Object.fromEntries(await Promise.all(files)))
  await loader.loadAll(names)
  const row = stage.addChild(new Node())
  row.size(240, 8)
  for (const [i, skin] of names.entries()) Object.assign(row.addChild(new Image()), { skin, x: i * 8 })
  renderer.render(stage.pixi)
  const { loseContext } = renderer.context.extensions
  const restored = new Promise((resolve) => canvas.addEventListener('webglcontextrestored', resolve, { once: true }))
  // Both listeners are in place before the context is lost, so neither event is missed. The timer
  // lets the other listeners of the loss finish before the context is restored.
  canvas.addEventListener('webglcontextlost', () => setTimeout(() => loseContext!.restoreContext()), { once: true })
  loseContext!.loseContext()
  await restored
  renderer.render(stage.pixi)
  expect(colours(await pixelsOf(row))).toBe(1)
})

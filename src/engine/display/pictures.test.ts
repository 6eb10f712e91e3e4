/*
 * Checks how pictures are loaded, shared, freed and drawn, through real images on a stage and the
 * global loader. Most cases set a skin, wait for an event of the image or the loader, and then
 * compare sources, sizes or pixels. The loader, the stage and the screen scale are shared between
 * the tests, so what a test changes on them has to be put back.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { clock } from '../common/clock'
import { connection } from '../common/http'
import { loader } from '../common/loader'
import { capture } from './capture'
import { Image } from './image'
import { type Atlas, screenScale, textureCount } from './pictures'
import { stage } from './stage'
import { startStage } from './testing'

const ATLAS = 'res/atlas/gallery.atlas'
const [PLATE, ROW] = ['gallery/plate.png', 'gallery/row.png']

beforeAll(async () => {
  await startStage()
  await loader.enableAtlases('fileconfig.json')
})
// Nodes go first: they let go of their textures, so the loader can then free the sources. The
// counts of `textureCount` rely on this clean start.
afterEach(() => {
  stage.destroyChildren()
  loader.clearAll()
})

const shown = (skin: string) => {
  const image = stage.addChild(new Image())
  image.skin = skin
  return image
}
/**
 * Waits for the next event only, so it has to be called before the picture has arrived.
 */
const loaded = (image: Image) => new Promise((resolve) => image.once('loaded', null, resolve))

test('a picture of an atlas brings its atlas along, loaded once for all images', async () => {
  const images = [shown(PLATE), shown(ROW), shown(PLATE)]
  expect(images.map(({ skin }) => skin)).toEqual([PLATE, ROW, PLATE])
  await Promise.all(images.map(loaded))
  // Three images show two slices, but the count is of sources, and both slices lie on one sheet.
  expect([textureCount(), images[0]!.width, images[1]!.width]).toEqual([1, 90, 90])
  expect(shown(ROW).source).toBe(images[1]!.source)
})

test('a picture stays when its page gives it back, and goes with the last image that shows it', async () => {
  const image = shown(PLATE)
  await loaded(image)
  const { source } = loader.get<Atlas>(ATLAS)!
  // The image still holds the sheet, so this only marks it as forgotten. Emptying the skin below
  // drops the count to 0, which destroys the source and shrinks its canvas.
  loader.clear(ATLAS)
  const pixels = source.resource as HTMLCanvasElement
  expect([source.destroyed, loader.has(PLATE), pixels.width > 0]).toEqual([false, false, true])
  image.skin = ''
  expect([source.destroyed, textureCount(), pixels.width]).toEqual([true, 0, 0])
})

test('a picture given back is still found in its atlas', async () => {
  await loader.load(ROW, { kind: 'image' })
  // The first round puts the slice back under its path, and the second proves that it can be given
  // back again.
  for (const _time of ['once', 'again']) loader.clear(ROW)
  expect(loader.get(ROW)).toBe(loader.get<Atlas>(ATLAS)!.textures[ROW])
  // With no node holding the sheet, its use entry is deleted before the slices are cleared, so
  // they are not put back.
  loader.clear(ATLAS)
  expect(loader.has(ROW)).toBe(false)
})

test('the newest skin wins, and one that is missing leaves the place empty', async () => {
  const image = shown(PLATE)
  image.skin = 'gallery/missing.webp'
  const failed = new Promise((resolve) => loader.once('error', null, resolve))
  expect(await failed).toBe('gallery/missing.webp')
  expect([image.skin, image.source, image.width]).toEqual(['gallery/missing.webp', null, 0])
  image.skin = ROW
  await loaded(image)
  expect(image.source).toBe(loader.get(ROW))
})

test('a picture that failed comes when the connection is back, unless another is wanted by then', async () => {
  const { mapUrl } = loader
  loader.mapUrl = () => '/test/hangup'
  const [image, other] = [shown(PLATE), shown(ROW)]
  // Errors of other paths may come too; only that of the row, asked for last, ends the wait.
  const failed = new Promise((resolve) => loader.on('error', null, (path: string) => path === ROW && resolve(path)))
  await failed
  // Has to be restored before the connection returns, or the new attempt would hang up again.
  loader.mapUrl = mapUrl
  other.skin = ''
  expect([image.skin, image.width]).toEqual([PLATE, 0])
  connection.event('back')
  await loaded(image)
  expect([image.width, other.skin, other.source]).toEqual([90, '', null])
})

test('a repeated middle follows the size, also once it has been drawn', async () => {
  const repeated = (width: number) => Object.assign(shown(PLATE), { sizeGrid: '10,10,10,10,1', width })
  const image = repeated(150)
  await loaded(image)
  // Draws once at the old width, so that the comparison below covers a change after drawing.
  await capture(image)
  image.width = 400
  expect((await capture(image)).data).toEqual((await capture(repeated(400))).data)
})

test('what is loaded answers to its path and to its address', async () => {
  loader.mapUrl = (path) => `/${path}?v=7`
  await loader.load(ROW)
  expect(loader.get(`/${ROW}?v=7`)).toBe(loader.get(ROW))
  loader.mapUrl = (path) => path
})

test('a picture that comes to stand larger is drawn again for it, and keeps its size', async () => {
  const image = shown(PLATE)
  await loaded(image)
  const { source } = image.source!
  const [width, before] = [image.width, source.resolution]
  image.scale(1.5)
  // Gives the stage time to notice the new scale. 1.5 is beyond the factor of 1.1 below which
  // `sharpen` leaves a picture alone.
  await clock.advance(1100)
  expect(source.resolution / before).toBeCloseTo(1.5, 1)
  expect(image.width).toBe(width)
})

test('the pictures of a sheet keep their places at any scale of the screen', async () => {
  const [{ mapUrl }, { now }] = [loader, screenScale]
  const blob = (content: string, type: string) => URL.createObjectURL(new Blob([content], { type }))
  // The red shape reaches one point beyond the frame on each side: from 379 to 397 in height,
  // where the frame runs from 380 to 396. Stretched over 361 pixels instead of 360.04, its top
  // would slip from pixel 341.1 to 342.0, right onto the edge of the frame.
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="400"><path d="M3 379h34v18H3z" fill="#ff0000"/></svg>'
  const frames = { 'cover.png': { frame: { x: 4, y: 380, w: 32, h: 16 } } }
  const files: Record<string, string> = {
    'sheet.atlas': blob(JSON.stringify({ frames, meta: { image: 'sheet.png' } }), 'application/json'),
    'sheet.png': blob(svg, 'image/svg+xml'),
  }
  loader.mapUrl = (path) => files[path]!
  // 400 points are 360.04 pixels: they take a 361st
  screenScale.now = 0.9001
  await loader.load('sheet.atlas', { kind: 'atlas' })
  const image = Object.assign(shown('cover.png'), { width: 100, height: 100 })
  const { data } = await capture(image)
  ;[loader.mapUrl, screenScale.now] = [mapUrl, now]
  const canvas = new OffscreenCanvas(100, 100).getContext('2d')!
  canvas.drawImage(await createImageBitmap(new Blob([data as BlobPart])), 0, 0)
  // Top, middle and bottom row: a shifted sheet would let an edge row turn partly transparent.
  const opacity = [0, 50, 99].map((y) => canvas.getImageData(50, y, 1, 1).data[3]! / 255)
  expect(Math.min(...opacity)).toBeGreaterThan(0.9)
})

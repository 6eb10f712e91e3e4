/*
 * Fetches the index, atlases and pictures from the page's own server and lets the browser decode
 * them, so that what is served must agree with itself. A failed request or an undecodable picture
 * fails the test.
 */
import { expect, test } from 'vitest'
import type { Atlas } from './atlas'

const get = async (path: string) => {
  const response = await fetch(`/${path}`)
  expect(response.status, path).toBe(200)
  return response
}
const json = async <T>(path: string): Promise<T> => (await get(path)).json()

async function sizeOf(path: string): Promise<{ width: number; height: number }> {
  const image = new Image()
  image.src = `/${path}`
  await image.decode()
  return image
}

test('every atlas keeps its pictures apart and within a sheet that can be drawn', async () => {
  const index = await json<Record<string, string[]>>('fileconfig.json')
  // An empty index would let the loop below pass without checking anything.
  expect(Object.keys(index)).toContain('res/atlas/common/image.atlas')
  for (const [path, pictures] of Object.entries(index)) {
    const { frames, meta } = await json<Atlas>(path)
    const sheet = await sizeOf(path.slice(0, path.lastIndexOf('/') + 1) + meta.image)
    expect(
      Object.keys(frames)
        .map((file) => meta.prefix + file)
        .sort(),
    ).toEqual([...pictures].sort())
    const boxes = Object.entries(frames).map(([file, { frame }]) => ({ file, ...frame }))
    for (const [i, a] of boxes.entries()) {
      expect(a.x + a.w <= sheet.width && a.y + a.h <= sheet.height, `${path} cuts ${a.file}`).toBe(true)
      // Each box is compared only with later ones, so a pair is tested once. The comparisons are
      // strict: boxes at x 0 and 10, both 10 wide, touch but don't overlap.
      const other = boxes
        .slice(i + 1)
        .find((b) => a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h)
      expect(other?.file, `${path}: ${a.file} overlaps`).toBeUndefined()
    }
  }
})

test('a background has its natural size and stays out of the atlas', async () => {
  expect(await sizeOf('pages/login/login/bg.jpg?v=2')).toMatchObject({ width: 1334, height: 750 })
  expect((await json<Atlas>('res/atlas/pages/login/login.atlas')).frames).not.toHaveProperty('bg.jpg')
})

test('pictures without a drawing are served all the same, beside an empty atlas', async () => {
  expect((await sizeOf('nowhere/image/btn_7.png')).width).toBeGreaterThan(0)
  const { frames, meta } = await json<Atlas>('res/atlas/nowhere/image.atlas')
  expect(frames).toEqual({})
  // A sheet without pictures still measures one gap each way, so its width stays above zero.
  expect((await sizeOf(`res/atlas/nowhere/${meta.image}`)).width).toBeGreaterThan(0)
})

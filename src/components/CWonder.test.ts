/*
 * Checks that counted pictures are shown and given back correctly, and that labels convert their
 * text. `mantle.loadImage` is replaced by promises that a test settles in the order it likes, and
 * each reference has a `dispose` spy, so `givenBack` tells how often each picture was returned.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { LANGUAGE_TYPE, Language } from '../core/Language'
import { clock, connection, loader, type Picture } from '../engine'
import { mantle } from '../framework'
import { CWonderImage, CWonderLabel } from './CWonder'

/** Pictures asked for, in order: each is delivered when the test says so. */
let asked: { path: string; deliver: () => void; dispose: ReturnType<typeof vi.fn> }[]

beforeEach(() => {
  clock.hold()
  asked = []
  vi.spyOn(loader, 'get').mockReturnValue(null)
  vi.spyOn(mantle, 'loadImage').mockImplementation(
    (path) =>
      new Promise((resolve) => {
        const dispose = vi.fn()
        asked.push({ path: path!, dispose, deliver: () => resolve({ dispose }) })
      }),
  )
})
afterEach(() => {
  Language.changeLanguageType = LANGUAGE_TYPE.zh_jt
})

const givenBack = () => asked.map(({ dispose }) => dispose.mock.calls.length)

/**
 * The loader must hold a texture before a promise resolves, since an image that finds none gives
 * its reference back.
 */
async function deliver(...order: number[]) {
  const { Texture } = await import('pixi.js')
  vi.mocked(loader.get).mockImplementation(() => new Texture() as Picture)
  for (const i of order) asked[i]!.deliver()
  await clock.advance(50)
}

test('the newest picture is shown, whatever arrives last, and each is given back once', async () => {
  const image = new CWonderImage()
  image.skin = 'a.png'
  image.skin = 'b.png'
  image.skin = 'b.png'
  expect(asked.map(({ path }) => path)).toEqual(['a.png', 'b.png'])
  await deliver(1, 0)
  // 'b.png' came first and was kept; 'a.png' belonged to an older request and was disposed of on
  // arrival.
  expect([image.skin, !!image.source, givenBack()]).toEqual(['b.png', true, [1, 0]])
  image.skin = ''
  expect([image.source, givenBack()]).toEqual([null, [1, 1]])
})

test('a picture that arrives after its image was destroyed is given back', async () => {
  const image = new CWonderImage()
  image.skin = 'a.png'
  image.destroy()
  await deliver(0)
  expect(givenBack()).toEqual([1])
})

test('a picture that cannot be had leaves the place empty, until the connection is back or it is no longer wanted', async () => {
  const load = vi.mocked(mantle.loadImage).mockRejectedValue('gone')
  const [image, other] = [new CWonderImage(), new CWonderImage()]
  image.skin = 'a.png'
  other.skin = 'b.png'
  await clock.advance(50)
  expect([image.skin, image.source]).toEqual(['', null])
  // Clears only the recorded calls; loading still fails.
  load.mockClear()
  // The skin is already empty here, yet setting it again still takes away the wait for the
  // connection.
  other.skin = ''
  connection.event('back')
  expect(load.mock.calls).toEqual([['a.png']])
})

test('texts are shown in traditional characters once that is chosen', () => {
  const label = new CWonderLabel()
  label.text = '学习报告'
  expect(label.text).toBe('学习报告')
  Language.changeLanguageType = LANGUAGE_TYPE.zh_ft
  // The text is converted when it is set, so the new language shows with the next assignment.
  label.text = '学习报告1'
  expect(label.text).toBe('學習報告1')
})

/*
 * Loads the generated sounds in a real browser, through Howler, an audio element and plain
 * fetches, to check their lengths, seeking and partial answers.
 */
import { Howl } from 'howler'
import { expect, test } from 'vitest'

// The last two numbers bound the length in seconds. The prompt's length is drawn from its name,
// between 1.6 and 3.6, so it gets a range, while the tune and the story must fit exactly.
test.each([
  ['an effect', '/common/sound/sound_btnClick.mp3', false, 0, 0.3],
  ['a spoken prompt', '/spiritBaby/arena/calculate_game/music/sound4.wav', false, 1.5, 4],
  ['a tune', '/pages/homePage/sound/music.mp3', true, 16, 16],
  ['a story as long as its name says', '/story/bear-40s.mp3', true, 40, 40],
])('%s can be played', async (_, src, html5, shortest, longest) => {
  const howl = new Howl({ src: [src], html5 })
  await new Promise((resolve, reject) => {
    howl.once('load', resolve)
    howl.once('loaderror', (_, error) => reject(new Error(String(error))))
  })
  expect(howl.duration()).toBeGreaterThanOrEqual(shortest)
  expect(howl.duration()).toBeLessThanOrEqual(longest)
  // Listens before `play` is called, so that the event cannot be missed.
  const playing = new Promise((resolve) => howl.once('play', resolve))
  howl.play()
  await playing
  howl.unload()
})

test('a player can jump to a later place', async () => {
  const audio = new Audio('/story/fox-30s.mp3')
  await new Promise((resolve) => audio.addEventListener('loadedmetadata', resolve))
  audio.currentTime = 25
  await new Promise((resolve) => audio.addEventListener('seeked', resolve))
  expect(audio.currentTime).toBe(25)
})

test('a browser can ask for a part of a file', async () => {
  const whole = new Uint8Array(await (await fetch('/common/sound/wrong.mp3')).arrayBuffer())
  const part = await fetch('/common/sound/wrong.mp3', { headers: { Range: 'bytes=100-199' } })
  expect(part.status).toBe(206)
  expect(part.headers.get('Content-Range')).toBe(`bytes 100-199/${whole.length}`)
  // Both ends of the header's range count, but `slice` leaves out its end, so 100-199 is compared
  // with 100 up to 200.
  expect(new Uint8Array(await part.arrayBuffer())).toEqual(whole.slice(100, 200))
})

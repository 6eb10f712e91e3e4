/*
 * Runs one sound manager in two settings: on a pretended phone, where the tests read the messages
 * it was sent, and in a browser, where they watch `music` and `effects`. Music starts only with
 * the next frame, so `picture` is awaited before a step that needs it running.
 */
import { expect, test, vi } from 'vitest'
import { Brio } from '../bridge'
import { clock, effects, music } from '../engine/common'
import { CSoundManager } from './CSoundManager'
import { connect, Phone } from './fixture'

const picture = () => clock.advance(16)

/** A phone, and what it was asked to do with sounds since the last look. */
async function onPhone() {
  const phone = new Phone()
  phone.replies.media = ({ action }) => action === 'getDuration' && { value: 12 }
  await connect(phone)
  // Drops what was sent while connecting. Later each call of `asked` empties the list, so it gives
  // only what is new.
  phone.sent = []
  const asked = () => phone.sent.splice(0).map(({ data }) => (data as { action: string }).action)
  return { phone, asked, sounds: new CSoundManager('AndroidNative') }
}

test('a phone makes the sound itself', async () => {
  const { phone, sounds } = await onPhone()
  const me = { length: 0 }
  sounds.playSound('')
  sounds.playSound('old.mp3')
  sounds.playMusic('a.mp3')
  // Without this frame the pause would catch the music still waiting, and no `playMusic` would be
  // sent.
  await picture()
  sounds.pauseMusic()
  sounds.seekTo('old.mp3', 5)
  // The listener is called with `me` as `this`, hence a plain function and no arrow.
  sounds.getDuration('old.mp3', me, function (this: typeof me, { value }: { value: number }) {
    this.length = value
  })
  // The empty address sends nothing. `playSound` swaps old.mp3 for new.mp3, while `seekTo` and
  // `getDuration` pass it on as given.
  expect(phone.sent.map(({ data }) => data)).toEqual([
    { type: 'audio', action: 'playSound', url: 'new.mp3', loops: 1 },
    { type: 'audio', action: 'playMusic', url: 'a.mp3', loops: 0 },
    { type: 'audio', action: 'pauseMusic' },
    { type: 'audio', action: 'seekTo', url: 'old.mp3', value: 5 },
    { type: 'audio', action: 'getDuration', url: 'old.mp3' },
  ])
  expect(me.length).toBe(12)
})

test('music begins with the next frame, unless it is stopped or paused before', async () => {
  const { sounds, asked } = await onPhone()
  sounds.playMusic('a.mp3', 1)
  // The jump is held back with the music and follows it in the next frame.
  sounds.seekTo('a.mp3', 5)
  expect(asked()).toEqual([])
  await picture()
  expect(asked()).toEqual(['playMusic', 'seekTo'])
  sounds.playMusic('b.mp3')
  sounds.stopMusic()
  await picture()
  expect(asked()).toEqual(['stopMusic'])
  // a phone call comes before the next frame
  sounds.playMusic('c.mp3')
  sounds.pauseMusic()
  await picture()
  expect([asked(), sounds.musicOn]).toEqual([['pauseMusic'], false])
  // The phone was never sent c.mp3, so resuming sends `playMusic` and not `resumeMusic`.
  sounds.resumeMusic()
  await picture()
  expect([asked(), sounds.musicOn]).toEqual([['playMusic'], true])
})

// With loops 1 the end message finishes the music, and nothing is left to resume. With 0 the music
// repeats without end, so the message must belong to another sound and changes nothing.
test.each([
  [1, false, []],
  [0, true, ['resumeMusic']],
])('after a phone call music goes on unless it has ended (loops: %i)', async (loops, on, after) => {
  const { phone, sounds, asked } = await onPhone()
  sounds.playMusic('a.mp3', loops)
  await picture()
  // this may be the end of a click sound
  phone.tell('mediaResult', { type: 'audio', action: 'complete' })
  expect(sounds.musicOn).toBe(on)
  asked()
  sounds.resumeMusic()
  expect(asked()).toEqual(after)
})

test('a browser plays as often as asked, and pauses', async () => {
  const play = vi.spyOn(music, 'play').mockImplementation(() => {})
  const effect = vi.spyOn(effects, 'play').mockImplementation(() => {})
  const pause = vi.spyOn(music, 'pause')
  const sounds = new CSoundManager('DefaultNative')
  sounds.playMusic('a.mp3', 1)
  await picture()
  sounds.playMusic('old.mp3')
  await picture()
  sounds.playSound('b.mp3')
  sounds.pauseMusic()
  expect(play.mock.calls).toEqual([
    ['a.mp3', 1],
    ['new.mp3', 0],
  ])
  expect(effect).toHaveBeenCalledWith('b.mp3', 1)
  expect(pause).toHaveBeenCalled()
})

test('a browser tells length and end as a phone does, and goes to any place', async () => {
  await connect(new Phone())
  const sounds = new CSoundManager('DefaultNative')
  const length = (url: string) =>
    new Promise((resolve) => sounds.getDuration(url, null, ({ value }: { value: number }) => resolve(value)))
  expect(await length('/voice-2s.mp3')).toBeCloseTo(2, 0)
  expect(await length('/none.json')).toBe(0)
  const heard = vi.fn()
  Brio.eventBus.on('native_msg_mediaResult', null, heard)
  // A file that is no sound still reports its end, once, in the same form as the phone's message.
  sounds.playMusic('/none.json', 1)
  await picture()
  await vi.waitFor(() => expect(heard).toHaveBeenCalledOnce())
  expect(heard.mock.calls[0]![0].data).toEqual({ type: 'audio', action: 'complete' })
  sounds.seekTo('', 1)
})

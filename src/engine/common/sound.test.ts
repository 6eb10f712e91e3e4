/*
 * Plays a real click sound through Howler and waits for the end calls, so these tests need a
 * browser with audio. Effects and music are shared by the whole app, so both are stopped after
 * each test to keep a voice from leaking into the next.
 */
import { Howler } from 'howler'
import { afterEach, expect, test, vi } from 'vitest'
import { effects, music } from './sound'

const CLICK = 'common/sound/sound_btnClick.mp3'

afterEach(() => {
  effects.stopAll()
  music.stop()
})

/**
 * Resolves through the `done` call alone: an effect that is stopped instead would leave this
 * promise pending.
 */
const played = (path: string, loops?: number) => new Promise<void>((resolve) => effects.play(path, loops, resolve))

test('an effect tells its end, as often as it is played, also when its file is missing', async () => {
  await Promise.all([played(CLICK, 2), played(CLICK)])
  expect(effects.isPlaying(CLICK)).toBe(false)
  // Played twice because a failed load drops its Howl, so the second call loads anew and must tell
  // its end again.
  await played('missing/sound.aac')
  await played('missing/sound.aac')
})

test('an effect is heard after a phone call', async () => {
  await played(CLICK)
  // Suspends the context behind Howler's back: Howler's own state stays "running", the case in
  // which the next play has to resume the context itself.
  await Howler.ctx.suspend()
  effects.play(CLICK)
  await vi.waitFor(() => expect(Howler.ctx.state).toBe('running'))
})

test('stopping all effects leaves the music, and ends a repeating one that was started twice', async () => {
  music.play(CLICK)
  effects.play(CLICK, 0)
  effects.play(CLICK, 0)
  await vi.waitFor(() => expect(music.playing).toBe(true))
  effects.stopAll()
  expect([effects.isPlaying(CLICK), music.playing]).toEqual([false, true])
})

test('music tells its end, its length and its place', async () => {
  const ended = new Promise((resolve) => music.once('end', null, resolve))
  music.play(CLICK, 1)
  await vi.waitFor(() => expect(music.length).toBeGreaterThan(0))
  expect(await ended).toBe(CLICK)
  // The first listener was spent by the first end, so the failing file needs its own.
  const failed = new Promise((resolve) => music.once('end', null, resolve))
  music.play('missing/tune.aac', 1)
  expect(await failed).toBe('missing/tune.aac')
})

test('music that is refused before the first touch starts with that touch, once', async () => {
  const play = vi.spyOn(HTMLMediaElement.prototype, 'play').mockRejectedValueOnce(new Error('expected here'))
  music.play(CLICK)
  await vi.waitFor(() => expect(play).toHaveBeenCalledOnce())
  // Forgets the refused call, so that the count below holds only what the touch started.
  play.mockClear()
  document.dispatchEvent(new MouseEvent('click'))
  await vi.waitFor(() => expect(music.playing).toBe(true))
  expect(play).toHaveBeenCalledOnce()
  play.mockRestore()
})

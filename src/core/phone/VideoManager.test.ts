/*
 * Follows one video from the request to its end, with the test in the shell's place: it calls the
 * progress popup's callback itself and sends the player's messages.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { built, start, views } from '../fixture'
import { PAGE_CONFIG } from '../pages/PageConfig'
import type { DownloadParam } from '../pages/ViewUtil'
import { VideoManager } from './VideoManager'

beforeEach(start)

const player = (data: object) => Brio.nativeInstance!.onNativeCall({ action: 'mediaResult', msgid: '', data })

test('a video is fetched, played, and tells its end once', async () => {
  const endCallback = vi.fn()
  const run = vi.fn()
  views.Tips = { run }
  const resource = [{ url: 'https://cdn.example/a/b/clip.mp4' }]
  const playing = VideoManager.downLoadAndPlayVideo({ resource, autoPlay: 2, removeWhenEnd: true, endCallback })
  await vi.waitFor(() => expect(built).toEqual(['ProgressView']))
  // Set only after the popup is built, so the recorded calls begin with the play message.
  const sent = vi.spyOn(Brio, 'callNative')
  const { mParam, callback } = PAGE_CONFIG.PROGRESS_VIEW.params as DownloadParam
  callback({ mParam, msg: { msg: '下载完成' } })
  const video = await playing
  // Audio messages and a pause are ignored. Both ends ask the player to close, but the callback
  // runs only for the first.
  player({ type: 'audio', action: 'remove' })
  player({ type: 'video', action: 'pause' })
  player({ type: 'video', action: 'end' })
  player({ type: 'video', action: 'end' })
  // An error ends the listening, so the end after it goes unheard and there are two remove
  // messages, not three.
  player({ type: 'video', action: 'error', msg: '坏了' })
  player({ type: 'video', action: 'end' })
  expect(endCallback.mock.calls).toEqual([[video]])
  const media = { type: 'video', action: 'remove' }
  // The request's autoPlay 2 arrives as false, and of the address only the file name is left,
  // behind the local folder.
  expect(sent.mock.calls.map(([, data]) => data)).toEqual([
    { type: 'video', action: 'play', url: '/video/clip.mp4', autoPlay: false, showControler: undefined },
    media,
    media,
  ])
  sent.mockRestore()
  await vi.waitFor(() => expect(run).toHaveBeenCalledWith({ content: '视频播放失败：坏了' }))
})

import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { PROTO, Share } from '../../../core'
import { finish } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { asked, open, prepare, serverSays } from '../fixture'
import { SleepStoryShare } from './SleepStoryShare'

beforeEach(prepare)
afterEach(finish)

test.each([
  ['_share_wx', 1, '微信分享'],
  ['_share_qq', 3, 'QQ分享'],
  ['_share_pyj', 2, '朋友圈分享'],
] as const)('%s shares, and only a share that succeeds is recorded', async (button, channel, title) => {
  serverSays({ [PROTO.SHARERECORD]: true })
  const share = vi.spyOn(Share.getInstance(), 'myShare').mockRejectedValueOnce({ code: 4 })
  share.mockResolvedValue({ code: 1 })
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const page = await open(SleepStoryShare, 'SLEEPSTORYSHARE', { id: 5 })
  page[button].event('click')
  await clock.advance(50)
  expect(asked).toEqual([])
  page[button].event('click')
  await clock.advance(50)
  expect(asked).toEqual([[PROTO.SHARERECORD, { id: 5 }]])
  expect(share.mock.calls[1]).toEqual([expect.objectContaining({ title }), channel])
})

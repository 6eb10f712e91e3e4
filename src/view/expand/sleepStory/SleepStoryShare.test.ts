/*
 * Taps each share button twice, with the phone refusing the first share and accepting the second.
 * It checks that the server hears only of the second, and that each button passes its own title
 * and type to the phone.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { PAGE_CONFIG, PROTO } from '../../../core'
import { phoneSays, serverSays } from '../../../core/fixture'
import { prepare, show } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { tap } from '../../../engine/display/testing'
import { SleepStoryShare } from './SleepStoryShare'

beforeEach(prepare)

test.each([
  ['_share_wx', 1, '微信分享'],
  ['_share_qq', 3, 'QQ分享'],
  ['_share_pyj', 2, '朋友圈分享'],
] as const)('%s shares, and only a share that succeeds is recorded', async (button, type, title) => {
  const asked = serverSays({ [PROTO.SHARERECORD]: true })
  // Code 4 is answered once, then code 1 each time.
  const share = vi.fn().mockReturnValueOnce({ code: 4 }).mockReturnValue({ code: 1 })
  phoneSays({ share })
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const page = await show(SleepStoryShare, PAGE_CONFIG.SLEEPSTORYSHARE, { id: 5 })
  tap(page[button])
  await clock.advance(50)
  // The refused share must have left no record before the second tap.
  expect(asked).not.toHaveBeenCalled()
  tap(page[button])
  await clock.advance(50)
  expect(asked.mock.calls).toEqual([[PROTO.SHARERECORD, { id: 5 }]])
  expect(share).toHaveBeenLastCalledWith({ param: expect.objectContaining({ title }), type })
})

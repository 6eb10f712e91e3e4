import { beforeEach, expect, test, vi } from 'vitest'
import { prepare, show } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tap } from '../../engine/display/testing'
import { E_UI_TYPE, mantle } from '../../framework'
import { StartPage } from './StartPage'

beforeEach(prepare)

test('the bar fills, starts anew and stops with the page', async () => {
  const entry = { model: 'login', page: 'StartPage', type: E_UI_TYPE.LAYER_1 }
  const page = await show(StartPage, entry)
  const after = async (frames: number) => {
    await clock.advance((frames * 1000) / 60)
    return page._progressBar.value
  }
  expect(await after(400)).toBe(1)
  expect(await after(2)).toBe(0.005)
  tap(page._bt_back)
  await vi.waitFor(() => expect(mantle.getPage(entry)).toBeUndefined())
  expect(await after(100)).toBe(0.005)
})

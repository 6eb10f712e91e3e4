import { beforeEach, expect, test } from 'vitest'
import { PAGE_CONFIG } from '../../core'
import { prepare, show } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tap } from '../../engine/display/testing'
import { AlertView } from './AlertView'
import { ParentAuth } from './ParentAuth'

beforeEach(prepare)

test.each([
  ['answers no question', async () => (await show(AlertView, PAGE_CONFIG.ALERT, {}))._bt_left],
  ['types nothing into the parent gate', async () => (await show(ParentAuth, PAGE_CONFIG.PARENT_AUTH, {}))._bt_delete],
])('the second tap of a double tap %s', async (_, open) => {
  const button = await open()
  await clock.advance(300)
  expect(() => tap(button)).toThrow('deaf')
  await clock.advance(200)
  tap(button)
})

import { afterEach, beforeEach, expect, test } from 'vitest'
import { isOpen, PAGE_CONFIG } from '../../core'
import { finish, prepare, show } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tap } from '../../engine/display/testing'
import { AlertView } from './AlertView'
import { ParentAuth } from './ParentAuth'

beforeEach(prepare)
afterEach(finish)

test('the second tap of a double tap answers no question', async () => {
  const alert = await show(AlertView, PAGE_CONFIG.ALERT, {})
  for (const open of [true, false]) {
    await clock.advance(300)
    tap(alert._bt_left)
    await clock.advance(200)
    expect(isOpen(PAGE_CONFIG.ALERT)).toBe(open)
  }
})

test('nor does it type into the parent gate', async () => {
  const gate = await show(ParentAuth, PAGE_CONFIG.PARENT_AUTH, {})
  for (const typed of ['', '7']) {
    await clock.advance(300)
    tap(gate._box_option.children[7]!)
    expect(gate.labAnswer1.text).toBe(typed)
  }
})

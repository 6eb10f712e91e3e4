/*
 * Checks that a leading 86 or 0086 comes off a phone number, first on plain strings and then in
 * four input fields, by pasting and by typing.
 */
import { beforeEach, expect, test } from 'vitest'
import { cdp } from 'vitest/browser'
import { prepare } from '../../core/pageFixture'
import { clock, stage } from '../../engine'
import { tap, write } from '../../engine/display/testing'
import { Login_BindPhone } from '../login/Login_BindPhone'
import { Login_phoneNumber } from '../login/Login_phoneNumber'
import { PayBindPhone } from '../pay/PayBindPhone'
import { AddressForm } from './address/AddressForm'
import { withoutCountry } from './withoutCountry'

beforeEach(prepare)

// What follows the code must look like the start of a mobile number. In 861086138001 the 1 is
// followed by 0, which is outside 3 to 9, so the result is undefined.
test.each([
  ['8613800138001', '13800138001'],
  ['008613800138001', '13800138001'],
  ['861086138001', undefined],
  ['861380013800', '1380013800'],
  ['138001380012', undefined],
])('%s is %s', (copied, number) => {
  expect(withoutCountry(copied)).toBe(number)
})

test.each([
  ['login', () => new Login_phoneNumber()._input_phoneNumber],
  ['binding to a WeChat account', () => new Login_BindPhone()._input_phoneNumber],
  ['binding before a payment', () => new PayBindPhone()._input_phoneNumber],
  ['address', () => new AddressForm()._input_phone],
])('%s: a number fits without its country, copied or typed', async (_, field) => {
  const number = stage.addChild(field())
  tap(number)
  // The pasted text also carries two invisible direction marks, a plus sign and spaces, which have
  // to be gone before the code can match.
  await cdp().send('Input.insertText', { text: '\u202d+86 138 0013 8001\u202c' })
  expect(number.text).toBe('13800138001')
  number.blur()
  await clock.advance(600)
  await write(number, '+8613900139002')
  expect(number.text).toBe('13900139002')
  number.destroy()
})

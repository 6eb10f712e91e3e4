import { beforeEach, expect, test } from 'vitest'
import { cdp } from 'vitest/browser'
import { prepare } from '../../core/pageFixture'
import { stage } from '../../engine'
import { tap } from '../../engine/display/testing'
import { Login_BindPhone } from '../login/Login_BindPhone'
import { Login_phoneNumber } from '../login/Login_phoneNumber'
import { PayBindPhone } from '../pay/PayBindPhone'
import { AddressForm } from './address/AddressForm'
import { withoutCountry } from './withoutCountry'

beforeEach(prepare)

test.each([
  ['8613800138001', '13800138001'],
  ['008613800138001', '13800138001'],
  ['861086138001', undefined],
  ['861380013800', undefined],
  ['138001380012', undefined],
])('%s copied is %s', (copied, number) => {
  expect(withoutCountry(copied)).toBe(number)
})

test.each([
  ['login', () => new Login_phoneNumber()._input_phoneNumber],
  ['binding to a WeChat account', () => new Login_BindPhone()._input_phoneNumber],
  ['binding before a payment', () => new PayBindPhone()._input_phoneNumber],
  ['address', () => new AddressForm()._input_phone],
])('%s: a copied number fits without its country', async (_, field) => {
  const number = stage.addChild(field())
  tap(number)
  await cdp().send('Input.insertText', { text: '\u202d+86 138 0013 8001\u202c' })
  expect(number.text).toBe('13800138001')
  number.destroy()
})

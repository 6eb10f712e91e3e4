/*
 * Checks that the review switch takes effect on iOS alone.
 */
import { afterEach, expect, test } from 'vitest'
import { CUtils } from './CUtils'
import { Switch } from './Switch'

afterEach(() => {
  // The setter ignores other systems, so a reset needs iOS first.
  CUtils.mIsIos = true
  Switch.SWITCH_IOS_APP_STORE_REVIEW = false
  CUtils.mIsIos = undefined
})

test.each([true, false])('a version under review hides sharing on iOS alone (%s)', (ios) => {
  CUtils.mIsIos = ios
  Switch.SWITCH_IOS_APP_STORE_REVIEW = true
  expect([Switch.SWITCH_IOS_APP_STORE_REVIEW, Switch.SWITCH_PROHIBIT_SHARE]).toEqual([ios, ios])
})

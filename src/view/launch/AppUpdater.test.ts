/*
 * Checks what the updater sends to the server and what it makes of the replies, for file packages
 * and for the app itself. Device data, the installed packages and the review switch are shared
 * state, so they are set before a check and partly reset after it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { Brio } from '../../bridge'
import { CUtils, PROTO, RES_CACHE_KEY, Switch } from '../../core'
import { serverSays, start } from '../../core/fixture'
import { AppUpdater } from './AppUpdater'

beforeEach(start)
afterEach(() => {
  // Both values are static and would carry over into the next test.
  Switch.SWITCH_IOS_APP_STORE_REVIEW = false
  CUtils.mIsIos = undefined
})

test('the check for updates gives only the packages that are out of date', async () => {
  Object.assign(Brio.nativeInfo, { version: '1.3.2', device: 'd1', platform: 'Android' })
  const quibo_main_base = { name: 'quibo_main_base', version: '1.0.1', md5: 'm' }
  // Only the base package is known as installed, and its version also stands for the whole module.
  await Brio.setLocalData(RES_CACHE_KEY, { quibo_main_base })
  const asked = serverSays()
  const { appUpdateInfo, moduleUpdaterList } = await new AppUpdater().checkUpdate(['main'])
  expect(appUpdateInfo).toBeNull()
  expect(moduleUpdaterList.map(({ name, version }) => [name, version])).toEqual([
    ['quibo_main_tumbobaby_res', '1.0.1'],
    ['quibo_main_zorbit_res', '1.0.1'],
  ])
  // The module check is the last request. Android gives the system type '1', and packages without
  // a record are sent as 0.0.0 with no md5.
  expect(asked.mock.calls.at(-1)![1]).toMatchObject({
    baseWhitelistingRuleList: [
      { ruleType: 1 },
      { ruleType: 2, conditionValue: '1' },
      { ruleType: 3, conditionValue: 'd1' },
    ],
    moduleCode: 'main',
    moduleVersionNumber: '1.0.1',
    moduleUpdateResourcesList: [
      {
        moduleCode: 'main',
        moduleVersionResourcesList: [
          { resourcesCode: 'quibo_main_base', version: '1.0.1', md5: 'm' },
          { resourcesCode: 'quibo_main_tumbobaby_res', version: '0.0.0' },
          { resourcesCode: 'quibo_main_zorbit_res', version: '0.0.0' },
        ],
      },
    ],
  })
  await Brio.rmLocalData(RES_CACHE_KEY)
})

// The columns after the offer are: whether an update is reported, the review switch afterwards,
// and the value saved for it.
test.each([
  ['the running version under review', { versionNumber: '1', isAudit: 1 }, false, true, true],
  ['the running version', { versionNumber: '1', isAudit: 0 }, false, false, false],
  ['another version', { versionNumber: '2', isAudit: 1 }, true, true, null],
  ['no answer', null, false, false, null],
])('on iOS, %s', async (_, offered, isUpdate, review, saved) => {
  CUtils.mIsIos = true
  Brio.nativeInfo.version = '1'
  await Brio.rmLocalData('ios_app_store_review', 'app')
  // Starting from `true` shows who touches the switch: no answer turns it off without saving,
  // while another version leaves it as it was.
  Switch.SWITCH_IOS_APP_STORE_REVIEW = true
  serverSays({ [PROTO.CHECK_APP_UPDATE]: offered, [PROTO.GET_MODULE_RESOURCES]: [] })
  const { appUpdateInfo, moduleUpdaterList } = await new AppUpdater().checkUpdate(['main'])
  expect([!!appUpdateInfo, moduleUpdaterList]).toEqual([isUpdate, []])
  expect(Switch.SWITCH_IOS_APP_STORE_REVIEW).toBe(review)
  expect((await Brio.getLocalData('ios_app_store_review', 'app')).value).toBe(saved)
})

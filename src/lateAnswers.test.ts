/*
 * Checks that an answer which arrives after another user has logged in leaves no trace. Each row
 * gives a request, its path and the answer that is held back. The test asks as user 1, logs user 2
 * in, takes a snapshot with known(), lets the old answer come and compares. The snapshot covers
 * the user's data, the pet, the notice settings and some stored keys, while tips shows whether a
 * message came up.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  Activity,
  AutoOpenPage,
  E_TYPE_DATA,
  GlobalDataCenter,
  MyLogin,
  MySign,
  NoticeManager,
  PAGE_CONFIG,
  PROTO,
  thisUser,
  ViewUtil,
} from './core'
import { serverSays } from './core/fixture'
import { tips } from './core/pageFixture'
import { clock, storage } from './engine'
import { BookStart } from './view/expand/pictureBook/BookStart'
import type { BookRecord } from './view/expand/pictureBook/book'
import { saveSetting } from './view/me/mySettings/saveSetting'
import { updateUserInfo } from './view/register/updateUserInfo'
import { PROTO_SPIRITBABY } from './view/spiritBaby/ConfigNet_SpiritBaby'
import { startPet } from './view/spiritBaby/fixture'
import { Global } from './view/spiritBaby/Global'
import { openPet } from './view/spiritBaby/openPet'

const centre = GlobalDataCenter.instance
const { TYPE_ASSETS, TYPE_USER_DATA } = E_TYPE_DATA

beforeEach(startPet)

/**
 * The profile is set up under the user's own id before the login is handled, so that a request for
 * it finds the same name as the login data.
 */
function logIn(userId: number): Promise<void> {
  const user = { userId, userName: `child ${userId}` }
  serverSays({ [PROTO.ME_USER_INFO + userId]: user })
  return MyLogin.handleLoginData({ code: 200, data: { ...user, loginToken: `login-${userId}` } })
}

/** All that the app knows of the user who is logged in, by name. */
const known = () =>
  Object.entries({
    ...Object.fromEntries([0, 1, 3, 4, 5].map((type) => [E_TYPE_DATA[type], centre.getData(type)])),
    pet: Global.spriteInfo,
    notices: NoticeManager.instance.getSettingsVO(),
    ...Object.fromEntries(['auto_open_info', 'Activity_info', 'Sign_info'].map((key) => [key, storage.get(key)])),
  }).map(([name, data]) => [name, JSON.stringify(data)])

function unlockBook(): Promise<unknown> {
  // The question whether to pay is answered with yes at once, so the request for the book goes out
  // without a tap.
  vi.spyOn(ViewUtil, 'showUnlockAlertView').mockImplementation(async ({ callback, cusParam }) => {
    callback?.(cusParam as never)
  })
  const book = { id: 3, unlockType: 2, unlockIntegral: 5 } as BookRecord
  return new BookStart(thisUser(), PAGE_CONFIG.PICTURE_BOOK_DESC, []).startRead(book)
}

test.each<[string, ask: () => unknown, path: string, answer: unknown]>([
  ['the coins', () => centre.updateModel(TYPE_ASSETS), PROTO.ASSESTS, { golds: 7 }],
  ['the name', () => centre.updateModel(TYPE_USER_DATA), `${PROTO.ME_USER_INFO}1`, { userName: 'late' }],
  ['the settings', () => NoticeManager.instance.getUserSetting(), PROTO.ME_SETTINGS_GET_APP_STATE, { autoClearDay: 9 }],
  [
    'settings that got lost',
    () => NoticeManager.instance.getUserSetting(),
    PROTO.ME_SETTINGS_GET_APP_STATE,
    new Error(),
  ],
  ['a changed setting', () => saveSetting({ autoClearDay: 9 }), PROTO.ME_SETTINGS_UPDATE_APP_STATE, null],
  ['a changed name', () => updateUserInfo({ userName: 'late' }), PROTO.UPDATE_USERINFO, null],
  ['a paid book', unlockBook, PROTO.PICTURE_BOOK_UNLOCK_GLOD, null],
  ['the pet', () => openPet(PAGE_CONFIG.HOME_PAGE), PROTO_SPIRITBABY.ENTERSPRITE, { spriteInfo: { level: 7 } }],
  ['the days of the sign-in', () => MySign.setSignDate(), PROTO.SING_LISTCONFIG, [{ late: true }]],
  ['the campaigns', () => Activity.enterActivity(true), PROTO.ACTIVITY_LIST, [{ id: 'late' }]],
  ['the campaign', () => Activity.enterActivity(), PROTO.ENTER_ACTIVITY, { activityName: 'late' }],
  ['a campaign that got lost', () => Activity.enterActivity(), PROTO.ENTER_ACTIVITY, new Error()],
  ['a review', () => AutoOpenPage.initPageOrder(), PROTO.REVIEW_CONSTRAIN, [{ reviewType: 1 }]],
  ['the login', () => logIn(1), PROTO.ASSESTS, { golds: 7 }],
])('a late answer about %s changes nothing for the user who has logged in since', async (_, ask, path, answer) => {
  await logIn(1)
  let come = () => {}
  // Stays open until come() is called. An Error is handed over through resolve as well, so it
  // reaches the fixture as an answer and not as a rejection.
  const late = new Promise((resolve) => {
    come = () => resolve(answer)
  })
  // The first request gets the late answer, later ones get {} at once. In the row of the login,
  // user 2 asks the same path again and would otherwise wait for the answer meant for user 1.
  const reply = vi.fn().mockReturnValue({}).mockReturnValueOnce(late)
  serverSays({ [path]: reply })
  // Not awaited, because the answer is still held back. A request that fails later must not end
  // the test as an unhandled rejection.
  Promise.resolve(ask()).catch(() => {})
  await vi.waitFor(() => expect(reply).toHaveBeenCalled())
  await logIn(2)
  // What the second login changes by itself has to be done before the snapshot, or it would count
  // as the work of the late answer.
  await clock.advance(100)
  const before = Object.fromEntries(known())
  tips.mockClear()
  come()
  await clock.advance(100)
  // Both sides are JSON text, so === compares contents. Unchanged names drop out, and a failure
  // lists the changed names and the messages shown.
  const changed = known().flatMap(([name, data]) => (before[name!] === data ? [] : name))
  expect([...changed, ...tips.mock.calls]).toEqual([])
})

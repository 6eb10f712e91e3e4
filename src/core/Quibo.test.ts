/*
 * Tests how `Quibo.initView` completes whatever pages are already open. Each case first recreates
 * what a shutdown or lesson left behind, by opening pages and setting login data, and then calls
 * `initView`. It returns before the pages that it opens are ready and before the server has
 * answered, so the tests move the clock or poll before they look.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../engine/common'
import { mantle } from '../framework'
import { E_TYPE_DATA } from './family/GlobalDataCenter'
import { built, serverSays, start, views } from './fixture'
import { NoticeManager } from './notices/NoticeManager'
import { PAGE_CONFIG, type PageKey } from './pages/PageConfig'
import { Quibo } from './Quibo'
import { PROTO } from './server/paths'

beforeEach(start)

// The columns are the name, the pages already open, the pages that must be added, and how often
// the eye settings are recalled. A background alone doesn't count as restored, so the launch page
// still opens.
test.each<[string, PageKey[], string[], number]>([
  ['a first start', [], ['BackGround', 'Cross', 'Launch', 'Loading'], 0],
  ['a shutdown that closed all pages', ['BACKGROUND'], ['Cross', 'Launch', 'Loading'], 0],
  ['a lesson', ['BACKGROUND', 'COURSE_LIST', 'LOADING'], ['Cross'], 1],
  ['a restart on the login page', ['BACKGROUND', 'LOGIN', 'LOADING'], ['Cross'], 0],
])('after %s the missing pages are opened', async (_, restored, opened, settings) => {
  const recallSettings = vi.spyOn(NoticeManager.instance, 'recallSettings').mockResolvedValue({})
  // An empty token stands for a user who isn't logged in; `initView` then stops before it recalls
  // the settings.
  await Quibo.globalDataCenter.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, {
    loginToken: restored.includes('LOGIN') ? '' : 'token',
  })
  for (const key of restored) await mantle.openUI(PAGE_CONFIG[key])
  // Emptied in place, because the fixture goes on filling this same array; the pages opened above
  // must not count.
  built.length = 0
  await Quibo.initView()
  await clock.advance(50)
  expect(built.sort()).toEqual(opened)
  expect(recallSettings).toHaveBeenCalledTimes(settings)
  recallSettings.mockRestore()
})

test('pages that came back may play their music, also when the lesson had begun before they could', async () => {
  const { globalDataCenter: centre } = Quibo
  // With the film marked as unfinished, the true value below can only come from `initView` letting
  // the music play.
  await centre.setData(E_TYPE_DATA.TYPE_STATUS, { openningVideoEnd: false })
  await mantle.openUI(PAGE_CONFIG.COURSE_LIST)
  await Quibo.initView()
  expect(centre.getData(E_TYPE_DATA.TYPE_STATUS, 'openningVideoEnd')).toBe(true)
})

test('a way back to a page that a restart has restored knows what the page was opened with', async () => {
  // The spread opens a copy, so the shared record knows nothing of `params` until `initView` fills
  // it in from the open page.
  await mantle.openUI({ ...PAGE_CONFIG.MALL_HOME, params: { from: PAGE_CONFIG.HOME_PAGE } })
  await Quibo.initView()
  expect(PAGE_CONFIG.MALL_HOME.params).toEqual({ from: PAGE_CONFIG.HOME_PAGE })
})

test('no first page opens while a page that came back gives way to another', async () => {
  let opened: Promise<void> | undefined
  views.CourseList = {
    onPageClose: () => {
      // Runs in the middle of the switch, when the old page is closing; the app must still count
      // as having a page.
      opened = Quibo.initView()
    },
  }
  await mantle.openUI(PAGE_CONFIG.COURSE_LIST)
  await mantle.switchUI(PAGE_CONFIG.COURSE_LIST, PAGE_CONFIG.HOME_PAGE)
  await opened
  await clock.advance(50)
  expect(built).toContain('Loading')
  expect(built).not.toContain('Launch')
})

test('the first page is not saved: after a restart it would lie below the others', async () => {
  await Quibo.initView()
  expect(await mantle.debugGetUIManager().serialize()).not.toContain('Launch')
})

test('an app whose first page fails offers to start again', async () => {
  views.Launch = {
    // The getter throws as soon as the method is looked up. This is no `Refusal`, so the restart
    // button is due.
    get setPageData() {
      throw new Error('expected here')
    },
  }
  await Quibo.initView()
  const offer = await vi.waitUntil(() => document.querySelector('body > button'))
  expect(offer.textContent).toContain('再试一次')
  offer.remove()
})

test('after a lesson the server is asked for the new number of stars, and the old one counts until it comes', async () => {
  const centre = Quibo.globalDataCenter
  const stars = () => centre.getData(E_TYPE_DATA.TYPE_ASSETS, 'stars')
  await centre.setData(E_TYPE_DATA.TYPE_ASSETS, { stars: 12 })
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { loginToken: 'a' })
  await mantle.openUI(PAGE_CONFIG.COURSE_LIST)
  // The first request fails and must leave the 12 alone; the second brings 15, which is polled for
  // because `initView` doesn't wait for it.
  serverSays({ [PROTO.ASSESTS]: new mantle.CSDKError('') })
  await Quibo.initView()
  expect(stars()).toBe(12)
  serverSays({ [PROTO.ASSESTS]: { stars: 15 } })
  await Quibo.initView()
  await vi.waitFor(() => expect(stars()).toBe(15))
})

test('an app that starts again on the login page asks the server for nothing', async () => {
  const centre = Quibo.globalDataCenter
  await centre.setData(E_TYPE_DATA.TYPE_ASSETS, { stars: 12 })
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { loginToken: '' })
  await mantle.openUI(PAGE_CONFIG.LOGIN)
  // Without arguments this hands back the spy, which counts requests from here on.
  const asked = serverSays()
  await Quibo.initView()
  expect(asked).not.toHaveBeenCalled()
})

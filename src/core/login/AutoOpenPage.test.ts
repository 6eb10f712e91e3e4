/*
 * Checks the queue that brings up campaign, forced review and sign-in one at a time after a login.
 * `initPageOrder` fills it, and each call of `next` then stands for a main page being shown. The
 * names in `built` tell what came up.
 */
import { beforeEach, expect, test } from 'vitest'
import { Brio } from '../../bridge'
import { clock } from '../../engine/common'
import { mantle } from '../../framework'
import { E_TYPE_DATA, GlobalDataCenter } from '../family/GlobalDataCenter'
import { built, holdBack, serverSays, start } from '../fixture'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { PROTO } from '../server/paths'
import { AutoOpenPage } from './AutoOpenPage'

beforeEach(async () => {
  await start()
  const centre = GlobalDataCenter.instance
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { isNewUser: false })
  // The Swedish locale writes the date as 2026-05-01 10:00:00. A child registered just now still
  // has the sign-in ahead.
  await centre.setData(E_TYPE_DATA.TYPE_USER_DATA, { createTime: new Date().toLocaleString('sv') })
})

/** Opens the next page, as a main page does when it is shown. */
async function next(): Promise<string | undefined> {
  // `AutoOpen` returns nothing, so the first page built after the call is the answer, and
  // undefined means that none came.
  const before = built.length
  AutoOpenPage.AutoOpen()
  await clock.advance(100)
  return built[before]
}

test('campaign and sign-in open one after the other, and nothing after them', async () => {
  await AutoOpenPage.initPageOrder(true)
  // Must follow `initPageOrder`, which clears this mark. The first call uses the mark up and opens
  // nothing, the second opens the campaign.
  await Brio.setLocalData('back_from_original', 1, 'app')
  expect([await next(), await next()]).toEqual([undefined, 'ActivityHome'])
  await mantle.closeUI(PAGE_CONFIG.ACTIVITY_HOME)
  expect(await next()).toBe('Sign')
  await mantle.closeUI(PAGE_CONFIG.SIGN)
  expect(await next()).toBeUndefined()
})

test('the next page waits until the campaign closes, also while the campaign is still loading', async () => {
  const come = holdBack('ActivityHome')
  await AutoOpenPage.initPageOrder(true)
  expect([await next(), await next()]).toEqual([undefined, undefined])
  come()
  // The campaign had already moved the queue on to slot 2. Slot 1 still counts as open, which
  // holds the sign-in back.
  expect([await next(), await next()]).toEqual(['ActivityHome', undefined])
  await mantle.closeUI(PAGE_CONFIG.ACTIVITY_HOME)
  expect(await next()).toBe('Sign')
})

test.each(['COURSE_DETAIL', 'ME', 'MALL_HOME'] as const)('no page opens over %s: it comes later', async (key) => {
  await AutoOpenPage.initPageOrder(true)
  await mantle.openUI(PAGE_CONFIG[key])
  // `openNext` gives up before it reads the queue, so the campaign keeps its turn.
  expect(await next()).toBeUndefined()
  await mantle.closeUI(PAGE_CONFIG[key])
  expect(await next()).toBe('ActivityHome')
})

test('a child who has just registered sees the main page first', async () => {
  // Without the argument this is no token login, and only then does a new user's first call pass
  // without a page.
  await AutoOpenPage.initPageOrder()
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { isNewUser: true })
  expect([await next(), await next()]).toEqual([undefined, 'ActivityHome'])
})

test('without a server nothing opens, and the login goes on', async () => {
  Brio.requestHeaders = { Authorization: 'old' }
  await AutoOpenPage.initPageOrder(true)
  // Failed requests may put up hints of their own, which must not be taken for a queued page.
  built.length = 0
  expect(await next()).toBeUndefined()
})

// The kind of the first item decides: kind 1 hands over two of the three items, the other kind all
// of them.
test.each([
  [1, 'ReviewCourse', 2],
  [2, 'WrongBookReview', 3],
])('a forced review of kind %i', async (reviewType, page, count) => {
  const items = [1, 2, 3].map((id) => ({ id, reviewType }))
  serverSays({ [PROTO.REVIEW_CONSTRAIN]: items })
  const opened = await AutoOpenPage.requestConstraintReview()
  expect(opened).toMatchObject({ page, params: { data: items.slice(0, count), force: true } })
})

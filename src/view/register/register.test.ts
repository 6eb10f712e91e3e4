/*
 * Plays through the registration with taps, drags and typed text, and checks what is shown, stored
 * and sent. Time is moved on by `clock.advance`, so animations and pauses are crossed in exact
 * steps. Each test starts from the same login, and `serverSays` sets the server's answers and
 * returns the record of what was asked. The last tests call `updateUserInfo` directly, without a
 * page.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { E_TYPE_DATA, GlobalDataCenter, isOpen, LOGIN_RESULT, PAGE_CONFIG, PROTO } from '../../core'
import { built, serverSays, views } from '../../core/fixture'
import { comes, opened, prepare, show, told } from '../../core/pageFixture'
import { clock, type List } from '../../engine'
import { drag, draw, finger, middle, tap, tapAt, tapOn, write } from '../../engine/display/testing'
import { E_UI_TYPE, mantle, NETWORK_TEXT, type ParamReqOpenUI } from '../../framework'
import { Register_date } from './Register_date'
import { Register_end } from './Register_end'
import { Register_home } from './Register_home'
import { Register_name } from './Register_name'
import { Register_sex } from './Register_sex'
import { updateUserInfo } from './updateUserInfo'

const centre = GlobalDataCenter.instance
const login = () => centre.getData(E_TYPE_DATA.TYPE_LOGIN_DATA)!

// The stored login is removed because some tests save one, and it would reach the next test.
// `nowDate` matters to the wheels, which are expected to end on that day, and the login is
// incomplete so that a test can see it become complete.
beforeEach(async () => {
  await prepare()
  await Brio.rmLocalData(LOGIN_RESULT)
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, {
    nowDate: '2024-03-05 10:00:00',
    userName: '小星星',
    sex: 2,
    birthday: '2015-03-09',
    isCompleteUser: false,
  })
  await centre.replaceData(E_TYPE_DATA.TYPE_USER_DATA, { userName: '小星星' })
})

/**
 * Given to `serverSays` as an answer, it makes that request fail.
 */
const offline = new mantle.CSDKError('')

// After 1000 ms the button still counts as hidden, so a tap on it throws. By 1200 ms the panel has
// its full width and the guide has moved from 1475 to -432.
test('the guide has come in before the start button can be tapped', async () => {
  const home = await show(Register_home, PAGE_CONFIG.REGISTER_HOME)
  await clock.advance(1000)
  expect(() => tap(home._bt_sure)).toThrow('hidden')
  await clock.advance(200)
  expect([home.box_1.scaleX, home.ske_person.centerX]).toEqual([1, -432])
  tap(home._bt_sure)
  await opened('Register_sex')
})

/**
 * Reads what a page was opened with, without needing the page to be built; gives undefined when
 * there is no such page.
 */
const paramsOf = (page: ParamReqOpenUI) => mantle.getPage(page)?.getData().params

// The first tap on the button comes before any choice and must lead to a hint instead of the next
// page. Then the girl replaces the boy, so one frame is left and 2 is handed on.
test('boy or girl: the last one tapped is framed and handed on, to a page on the same level', async () => {
  const type = E_UI_TYPE.LAYER_2
  const sex = await show(Register_sex, { ...PAGE_CONFIG.REGISTER_SEX, type })
  tap(sex._bt_sure)
  await told('您的宝贝是男孩还是女孩呢')
  expect(built).not.toContain('Register_name')
  tap(sex.btn_nan)
  tap(sex.btn_nv)
  expect([sex.btn_nan, sex.btn_nv].map((card) => card.getChildByName('bg')!.visible)).toEqual([false, true])
  tap(sex._bt_sure)
  await opened('Register_name')
  expect(paramsOf({ ...PAGE_CONFIG.REGISTER_NAME, type })).toBe(2)
})

/**
 * This page takes the bare number of the sex as its parameter, while `show` expects an object,
 * hence the double cast.
 */
const showName = () => show(Register_name, PAGE_CONFIG.REGISTER_NAME, 2 as unknown as object)

// An empty field has a tip of its own. The other rows are a single character, a space inside, a
// punctuation mark and an accented letter; '乐乐' and 'Mia乐乐8' pass in the tests below.
test.each([
  ['', '您的宝贝叫什么名字！'],
  ['王', '请重新输入一下！'],
  ['小 明', '请重新输入一下！'],
  ['小明！', '请重新输入一下！'],
  ['José', '请重新输入一下！'],
])('the nickname "%s" is refused', async (text, tip) => {
  const name = await showName()
  await write(name._input_name, text)
  tap(name._bt_sure)
  await told(tip)
  expect(built).not.toContain('Register_date')
})

test('a finger that taps on after the name has been confirmed sends no birthday, until it has paused', async () => {
  const asked = serverSays({ [PROTO.UPDATE_USERINFO]: offline })
  const sent = () => asked.mock.calls.filter(([path]) => path === PROTO.UPDATE_USERINFO).length
  // The real date page has to open here, since its own button must be the one that receives the
  // later tap.
  views.Register_date = Register_date
  const name = await showName()
  await write(name._input_name, '乐乐')
  // Measured while the name page is in front. The confirm button of the date page lies under the
  // same point, so a finger that goes on tapping would store a birthday nobody has chosen.
  const sure = middle(name._bt_sure)
  await tapOn(sure)
  expect([isOpen(PAGE_CONFIG.REGISTER_DATE), sent()]).toEqual([true, 0])
  // After half a second of rest the same tap is meant for the new page, and one request goes out.
  await clock.advance(500)
  tapAt(...sure)
  expect(sent()).toBe(1)
})

// The point 843, 355 lies on the third picture. The first tap writes its name and frames it; the
// second takes the frame away but still writes the name into the emptied field. Text typed
// afterwards is handed on as it stands, although it belongs to no picture.
test('each tap on a picture writes its name into the field; the text in the field counts', async () => {
  const name = await showName()
  const sound = vi.spyOn(mantle, 'playSound')
  const framed = () => name.person_list.cells.map((cell) => cell.getChildByName('bg')!.visible)
  await clock.advance(100)
  tapAt(843, 355)
  await clock.advance(50)
  expect([name._input_name.text, framed()]).toEqual(['小月亮', [false, false, true]])
  await write(name._input_name, '')
  tapAt(843, 355)
  await clock.advance(50)
  expect([name._input_name.text, framed()]).toEqual(['小月亮', [false, false, false]])
  expect(sound.mock.calls).toEqual([['pages/register/sound/p3.mp3'], ['pages/register/sound/p3.mp3']])
  await write(name._input_name, 'Mia乐乐8')
  tap(name._bt_sure)
  await opened('Register_date')
  expect(paramsOf(PAGE_CONFIG.REGISTER_DATE)).toEqual({ name: 'Mia乐乐8', sex: 2 })
})

const showDate = async () => {
  const date = await show(Register_date, PAGE_CONFIG.REGISTER_DATE, { name: '乐乐', sex: 1 })
  await clock.advance(50)
  return date
}
/**
 * Rows with an empty label are dropped, so that `startIndex` 0 points at the first real entry,
 * such as '2000年'.
 */
const texts = ({ array }: List) => (array as { m_lable: string }[]).map(({ m_lable }) => m_lable).filter(Boolean)
const chosen = (date: Register_date) =>
  [date.year_list, date.month_list, date.day_list].map((wheel) => texts(wheel)[wheel.startIndex])
/** As if the wheel had been flung, and a tap had held it there. */
const leave = async (wheel: List, value: number) => {
  // The scroll value counts 100 for a row: 1000 is row 10, which is November on the month wheel.
  wheel.scrollBar.value = value
  tap(wheel)
  await clock.advance(200)
}

// Today is 2024-03-05 here. In 2000 all twelve months are offered, but in 2024 the wheels end with
// March and its 5th day. A choice beyond the end falls back to the last row: November 30 becomes
// March 5 when the year turns to 2024.
test('the wheels end with today, and months with their last day', async () => {
  const date = await showDate()
  expect([chosen(date), texts(date.year_list).at(-1)]).toEqual([['2000年', '01月', '01日'], '2024年'])
  const last = () => [date.month_list, date.day_list].map((wheel) => texts(wheel).at(-1))
  expect(last()).toEqual(['12月', '31日'])
  // March is the last month in the current year alone
  await leave(date.month_list, 200)
  expect(last()).toEqual(['12月', '31日'])
  // Row 30 of the days would be the 31st, which November lacks, so the day wheel has to rest on
  // the 30th.
  await leave(date.month_list, 1000)
  await leave(date.day_list, 3000)
  expect(chosen(date)).toEqual(['2000年', '11月', '30日'])
  await leave(date.year_list, 2400)
  expect([chosen(date), texts(date.month_list).length]).toEqual([['2024年', '03月', '05日'], 3])
  // February 2024 is over, so the limit of today no longer applies and the leap year gives it 29
  // days.
  await leave(date.month_list, 100)
  expect([chosen(date)[1], texts(date.day_list).at(-1)]).toEqual(['02月', '29日'])
})

// A drag of 150 is one and a half rows and must end on row 1, the year 2001. A value of 251 is
// just past the middle between rows 2 and 3 and ends on 2003.
test('a wheel comes to rest on the nearest row, half-way on the earlier one; a tap moves nothing', async () => {
  const date = await showDate()
  await drag([480, 420], [480, 270])
  await clock.advance(300)
  expect(chosen(date)).toEqual(['2001年', '01月', '01日'])
  // The other wheels must take touches again once the dragged one has come to rest.
  expect([date.month_list.mouseEnabled, date.day_list.mouseEnabled]).toEqual([true, true])
  tapAt(480, 450)
  await clock.advance(300)
  expect(chosen(date)[0]).toBe('2001年')
  await leave(date.year_list, 251)
  expect(chosen(date)[0]).toBe('2003年')
})

test('a wheel that still moves stops on the row in its middle, which is the one that is stored', async () => {
  // The failing request keeps the page open, so the same wheel can be flung and confirmed again in
  // each round.
  const asked = serverSays({ [PROTO.UPDATE_USERINFO]: offline })
  const date = await showDate()
  const { scrollBar } = date.year_list
  for (const way of [150, 130, 110]) {
    await draw([480, 420], [480, 420 - way])
    finger('up', 480, 420 - way)
    // gliding at first, then drawn to its row
    for (const ms of [100, 700]) {
      await clock.advance(ms)
      // Read before the tap, because the tap stops the wheel. The row nearest to the middle at
      // that moment must be both the one shown afterwards and the one sent.
      const inFrame = texts(date.year_list)[Math.round(scrollBar.value / 100)]!
      tap(date._bt_sure)
      const sent = asked.mock.calls.findLast(([path]) => path === PROTO.UPDATE_USERINFO)![1] as { birthday: string }
      expect([`${sent.birthday.slice(0, 4)}年`, chosen(date)[0]]).toEqual([inFrame, inFrame])
    }
  }
})

test('the profile is stored here and on the server, then comes the certificate', async () => {
  const asked = serverSays()
  const date = await showDate()
  // Row 15 is 2015 and row 1 is February. The day wheel is sent towards the 31st, and as 2015 is
  // no leap year the birthday must become the 28th.
  date.year_list.scrollTo(15)
  date.month_list.scrollTo(1)
  // still on its way to a day that February lacks
  date.day_list.scrollTo(30)
  tap(date._bt_sure)
  await opened('Register_end')
  // The birthday is sent without leading zeros, and the one name serves as both `realName` and
  // `userName`.
  const profile = { birthday: '2015-2-28', sex: 1, realName: '乐乐', userName: '乐乐' }
  expect(asked).toHaveBeenCalledWith(PROTO.UPDATE_USERINFO, profile)
  expect(login()).toMatchObject({ userName: '乐乐', sex: 1, isCompleteUser: true, birthday: '2015-2-28' })
  expect((await mantle.loadJsonDataFromHardDisk({ key: LOGIN_RESULT })).value).toMatchObject({ userName: '乐乐' })
  expect(isOpen(PAGE_CONFIG.REGISTER_DATE)).toBe(false)
})

// The guide's 'talk_7' marks the failure. The login must stay incomplete, or the child would count
// as registered without the server knowing the profile.
test('a profile that could not be stored stays on the wheels', async () => {
  const date = await showDate()
  const play = vi.spyOn(date.ske_person, 'play')
  serverSays({ [PROTO.UPDATE_USERINFO]: offline })
  tap(date._bt_sure)
  await vi.waitFor(() => expect(play).toHaveBeenCalledWith('talk_7'))
  expect([isOpen(PAGE_CONFIG.REGISTER_DATE), login().isCompleteUser]).toEqual([true, false])
})

const showEnd = () => show(Register_end, PAGE_CONFIG.REGISTER_END)

test('the stamped certificate leads to the lessons, after a tap when they could not be had', async () => {
  const ended = vi.fn()
  Brio.eventBus.once('REGISTER_END', null, ended)
  const end = await showEnd()
  await vi.waitFor(() => expect(end.lable_sex.text).toBe('男'))
  expect([end.lable_name.text, end.label_wechatBind.text, end._nan.visible, end._nv.visible]).toEqual([
    '小星星',
    '未绑定',
    true,
    false,
  ])
  // Just the first attempt to leave fails. The page then shows the network text and waits, and the
  // tap on `boxAgain` makes the second attempt, which succeeds.
  vi.spyOn(mantle, 'switchUI').mockRejectedValueOnce(new Error('expected here'))
  await told(NETWORK_TEXT)
  tap(end.boxAgain)
  await opened('CourseList')
  expect(ended).toHaveBeenCalledTimes(1)
})

// The listener runs while the page is opening and puts its own function in place of
// `onOpenHomeUi`. The certificate fails to load, so the name stays empty, yet the replaced way out
// is taken and no other page is built.
test('another page can replace the way out while this one opens, and it is taken even without a certificate', async () => {
  serverSays({ [PROTO.STUDENTCERTIFICATE]: offline })
  const exit = vi.fn()
  Brio.eventBus.once('REGISTER_END_START', null, () => {
    const view = mantle.getPage<Register_end>(PAGE_CONFIG.REGISTER_END)!.mPageNode!
    view.onOpenHomeUi = exit
  })
  const end = await showEnd()
  await comes(() => exit.mock.calls.length, 1)
  expect([end.lable_name.text, built]).toEqual(['', ['Register_end']])
})

test('a visitor’s change is stored with the login, but never over the login of a family', async () => {
  const family = { userId: 7, loginToken: 'login-family' }
  const saved = async () => (await Brio.getLocalData(LOGIN_RESULT)).value
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId: 9 })
  await updateUserInfo({ userName: '乐乐' })
  // `updateUserInfo` does not wait for the login to be saved, so the stored value is polled.
  await expect.poll(saved).toMatchObject({ userId: 9, userName: '乐乐' })
  await Brio.setLocalData(LOGIN_RESULT, family)
  await updateUserInfo({ userName: '王乐乐' })
  // Gives a save that runs on in the background the time to do harm before the family's login is
  // compared.
  await clock.advance(100)
  expect(await saved()).toEqual(family)
})

test('what was changed on another device since the login is not put back, and no empty value replaces a stored one', async () => {
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userAvatarUrl: 'old.png', age: 8 })
  // The user data is newer than the login and wins where it has a value. The undefined `age` and
  // the `sex` of 0 count as empty there, so 8 and 2 are taken from the login.
  const now = { userName: '王乐乐', birthday: '2015-04-10', userAvatarUrl: 'new.png', age: undefined, sex: 0 }
  await centre.setData(E_TYPE_DATA.TYPE_USER_DATA, now)
  const asked = serverSays({ [PROTO.UPDATE_USERINFO]: null })
  await updateUserInfo({ birthday: '2015-4-11' })
  const [, sent] = asked.mock.calls[0]!
  expect(sent).toMatchObject({ ...now, birthday: '2015-4-11', age: 8, sex: 2 })
  expect(login()).toMatchObject(sent)
})

test('a change of the profile keeps what was left empty', async () => {
  const fresh = vi.fn()
  Brio.eventBus.on('freshMeHome', null, fresh)
  const asked = serverSays()
  // The empty `userName` is passed over and the stored one is sent, while a given 0 is a value and
  // replaces the stored 2.
  await updateUserInfo({ userName: '', sex: 0, realName: '王乐乐' })
  await told('修改用户信息成功')
  const [, sent] = asked.mock.calls[0]!
  expect(sent).toMatchObject({ userName: '小星星', sex: 0, realName: '王乐乐', birthday: '2015-03-09' })
  expect([login().sex, centre.getData(E_TYPE_DATA.TYPE_USER_DATA, 'realName')]).toEqual([0, '王乐乐'])
  expect(fresh).toHaveBeenCalledTimes(1)

  // A failed request must end the update before anything is stored: the name stays, and the event
  // is not sent a second time.
  serverSays({ [PROTO.UPDATE_USERINFO]: offline })
  await expect(updateUserInfo({ userName: '乐乐' })).rejects.toThrow()
  await told('修改用户信息失败')
  expect([login().userName, fresh.mock.calls.length]).toEqual(['小星星', 1])
  Brio.eventBus.off('freshMeHome', null, fresh)
})

/*
 * Drives the profile page in a browser through real taps, drags and keys, with the answers of
 * server and phone faked. Each test calls open, which stores a child, shows the user centre and
 * enters the profile from there. The tests then reach the current editor through view and check
 * what is sent, stored and shown.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { Brio } from '../../../bridge'
import { E_TYPE_DATA, GlobalDataCenter, PAGE_CONFIG, PROTO } from '../../../core'
import { phoneSays, type Replies, serverSays, views } from '../../../core/fixture'
import { comes, pageOf, prepare, show, tapSoon, told } from '../../../core/pageFixture'
import { clock, DOUBLE_TAP, type List } from '../../../engine'
import { drag, tap } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { Me } from '../meHome/Me'
import type { MyInfoBirthday } from './MyInfoBirthday'
import type { MyInfoCertificate } from './MyInfoCertificate'
import { MyInfoHome } from './MyInfoHome'
import type { MyInfoName } from './MyInfoName'
import { MyInfoSex } from './MyInfoSex'

const centre = GlobalDataCenter.instance
const { TYPE_LOGIN_DATA, TYPE_USER_DATA } = E_TYPE_DATA
/**
 * Both are set anew by open, so a test may use them only after awaiting it.
 */
let me: Me
let page: MyInfoHome

/**
 * The user argument overrides single fields of the default child. Passing replies replaces the
 * default answer to UPDATE_USERINFO, so a test that passes its own and also saves must include
 * one. Returns the spy of the server's requests.
 */
const open = async (user: object = {}, replies: Replies = { [PROTO.UPDATE_USERINFO]: null }) => {
  const profile = {
    userName: '乐乐',
    sex: 1,
    birthday: '2015-02-10',
    userCode: '12345678',
    unionId: '',
    userAvatarUrl: '',
  }
  await centre.setData(TYPE_LOGIN_DATA, { userId: 7, nowDate: '2024-03-05 10:00:00', userName: '乐乐' })
  await centre.setData(TYPE_USER_DATA, { ...profile, ...user })
  // The 7 that ends the key is the userId stored above.
  const asked = serverSays({ [`${PROTO.ME_USER_INFO}7`]: null, ...replies })
  views.MyInfoHome = MyInfoHome
  me = await show(Me, PAGE_CONFIG.ME)
  await tapSoon(() => me._bt_info)
  await comes(() => pageOf(MyInfoHome).visible, true)
  // Lets the double-tap time go by, so that a test's first tap stands apart from the one on
  // _bt_info.
  await clock.advance(DOUBLE_TAP)
  page = pageOf(MyInfoHome)
  return asked
}
/**
 * The type parameter is only a cast; nothing checks that the view is of that class. Ask again
 * after each change of tab, since the old view is destroyed.
 */
const view = <View>() => page._box_views.getChildAt(0) as View

beforeEach(prepare)

test('each tab builds its view anew; the certificate tells once that it has closed', async () => {
  const ended = vi.fn()
  Brio.eventBus.on('REGISTER_END', null, ended)
  await open()
  const certificate = view<MyInfoCertificate>()
  expect([certificate.lable_name.text, certificate.lable_sex.text, certificate._nan.visible]).toEqual([
    '乐乐',
    '男',
    true,
  ])
  // The certificate is already open, so a tap on its own tab must keep the same instance.
  tap(page._bt_certificate)
  expect(view()).toBe(certificate)
  tap(page._bt_sex)
  expect(view()).toBeInstanceOf(MyInfoSex)
  // MyInfoHome calls both onPageClose and destroy on the old view, yet the event may come only
  // once.
  expect([certificate.destroyed, ended.mock.calls.length]).toEqual([true, 1])
  Brio.eventBus.off('REGISTER_END', null, ended)
})

test('a new birthday is stored and stands on the certificate', async () => {
  const asked = await open()
  tap(page._bt_birthday)
  const editor = view<MyInfoBirthday>()
  // The chosen entry is the one after startIndex, the middle of the wheel; the empty entries at
  // the ends let the first and last value get there.
  const chosen = ({ array, startIndex }: List) => (array[startIndex + 1] as { m_lable: string }).m_lable
  expect([editor.year_list, editor.month_list, editor.day_list].map(chosen)).toEqual(['2015年', '02月', '10日'])
  // with an empty entry at each end
  expect([editor.month_list.length, editor.day_list.length]).toEqual([14, 30])
  // Dragging down by 100 brings the previous entry to the middle, so the 10th becomes the 9th.
  const { x, y } = editor.day_list.toStage(95, 150)
  await drag([x, y], [x, y + 100])
  tap(editor._bt_sure)
  await told('修改用户信息成功')
  // The stored 2015-02-10 had padded numbers, while the date made by the wheels has none.
  expect(asked).toHaveBeenCalledWith(PROTO.UPDATE_USERINFO, expect.objectContaining({ birthday: '2015-2-9' }))
  tap(page._bt_certificate)
  expect(view<MyInfoCertificate>().lable_bir.text).toBe('2015-2-9')
})

// With sex 0 nothing is chosen at the start, so the first tap on _bt_sure must give a tip and send
// no request. After btn_nv the stored value has to be 2.
test('the sex is stored as it was chosen, and never guessed', async () => {
  const asked = await open({ sex: 0 })
  tap(page._bt_sex)
  const editor = view<MyInfoSex>()
  tap(editor._bt_sure)
  await told('您的宝贝是男孩还是女孩呢')
  expect(asked).not.toHaveBeenCalledWith(PROTO.UPDATE_USERINFO, expect.anything())
  tap(editor.btn_nv)
  tap(editor._bt_sure)
  await told('修改用户信息成功')
  expect(centre.getData(TYPE_USER_DATA, 'sex')).toBe(2)
})

test('the nickname editor starts with the stored name and takes any other', async () => {
  await open()
  tap(page._bt_name)
  const editor = view<MyInfoName>()
  expect(editor._input_name.text).toBe('乐乐')
  tap(editor._input_name)
  // Takes one of the two characters away, leaving 乐.
  await userEvent.keyboard('{Backspace}')
  tap(editor._bt_sure)
  await told('修改用户信息成功')
  expect(centre.getData(TYPE_USER_DATA, 'userName')).toBe('乐')
})

// Each row holds the phone's reply, the server's reply, the expected tip and the label's final
// text. The last row has no server reply, because a code other than 0 ends the binding before any
// request.
test.each([
  [{ type: 'bind', code: 0, accessCode: 'a' }, { unionid: 'u', nickname: '妈妈' }, '微信绑定成功', '妈妈'],
  [{ type: 'bind', code: 0, accessCode: 'a' }, new mantle.CSDKError(''), '微信绑定失败', '未绑定'],
  [{ type: 'bind', code: 1 }, undefined, '微信授权失败', '未绑定'],
])('WeChat says %o', async (reply, bound, tip, text) => {
  // When bound is undefined so is this argument, and open falls back to its default replies.
  await open({}, bound && { [PROTO.WECHAT_BIND]: bound })
  phoneSays({ wechat: reply })
  const { label_wechatBind } = view<MyInfoCertificate>()
  tap(label_wechatBind)
  await told(tip)
  expect(label_wechatBind.text).toBe(text)
})

test('an answer of WeChat after the page has closed binds no account', async () => {
  const asked = await open()
  let answer = (_: object) => {}
  // Keeps the phone's answer open until the test calls answer, which lets the page close in
  // between.
  phoneSays({ wechat: () => new Promise<object>((resolve) => (answer = resolve)) })
  tap(view<MyInfoCertificate>().label_wechatBind)
  tap(page._bt_back)
  await comes(() => page.destroyed, true)
  answer({ type: 'bind', code: 0, accessCode: 'a' })
  // Gives the handlers waiting on the answer time to run; without it the check below would pass
  // too early.
  await clock.advance(50)
  expect(asked).not.toHaveBeenCalledWith(PROTO.WECHAT_BIND, expect.anything())
})

// At 350 ms after the tap the friend is still away at -230 and the page still exists. By 850 ms
// the friend is back at its place and the page is gone.
test('the way back gives the user centre its friend again', async () => {
  await open()
  await comes(() => me._box_role.x, -230)
  tap(page._bt_back)
  await clock.advance(350)
  expect([me._box_role.x, page.destroyed]).toEqual([-230, false])
  await clock.advance(500)
  expect(me._box_role.x).toBe(me._role_show_x)
  expect(mantle.getPage(PAGE_CONFIG.ME_INFO_HOME)).toBeUndefined()
})

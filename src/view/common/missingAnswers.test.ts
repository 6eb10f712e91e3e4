/*
 * Checks what pages do when an answer fails or holds null. The first table opens a page on a
 * failing request, then taps the button that asks again and expects the list to fill. The second
 * runs a scenario per case and compares the texts, visibility or counts that it returns. Replies
 * are set by path before the page that asks for them opens, and the simulated clock has to be
 * advanced before lists and cells can be read.
 */
import { beforeEach, expect, test } from 'vitest'
import { Activity, type AlertParam, E_TYPE_DATA, GlobalDataCenter, PAGE_CONFIG, PROTO } from '../../core'
import { serverSays } from '../../core/fixture'
import { opened, prepare, show, tapSoon } from '../../core/pageFixture'
import { clock, type Label, type Node } from '../../engine'
import { tap, tapAt } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { ActivityHome } from '../activity/ActivityHome'
import { Course } from '../course/Course'
import { CourseList } from '../courseList/CourseList'
import { PictureBookAchievement } from '../expand/pictureBook/PictureBookAchievement'
import type { RightCard } from '../expand/pictureBook/RightCard'
import type { AddressListItem } from '../mall/AddressListItem'
import { MallAddressPanel } from '../mall/MallAddressPanel'
import { ProductDetails } from '../mall/ProductDetails'
import { ProductSpecs } from '../mall/ProductSpecs'
import { Me } from '../me/meHome/Me'
import { MyInfoHome } from '../me/myInfo/MyInfoHome'
import { MyShoppingHome } from '../me/myShopping/MyShoppingHome'
import type { MyShoppingHomeOrderCard } from '../me/myShopping/MyShoppingHomeOrderCard'
import { PayOrdersPanel } from '../pay/PayOrdersPanel'
import { PayPanel } from '../pay/PayPanel'
import { SubscribeItem } from '../pay/SubscribeItem'
import { WrongBookCourses } from '../review/wrongBook/WrongBookCourses'
import { calculate_game_select } from '../spiritBaby/arena/calculate/calculate_game_select'
import { new_pkmain } from '../spiritBaby/arena/new_pkmain'
import { difficult_select } from '../spiritBaby/arena/watch_game/difficult_select'
import { PROTO_SPIRITBABY } from '../spiritBaby/ConfigNet_SpiritBaby'
import { petAt, startPet } from '../spiritBaby/fixture'
import { PageConfig } from '../spiritBaby/PageConfig'
import { tbOne } from '../spiritBaby/tbSprite/tbOne'

beforeEach(prepare)

/** Opens a page. Gives the place of its button, and the list that waits for the answer. */
type Open = () => Promise<[place: Node, list: { readonly length: number }]>

/**
 * The words before the last two are province, city and district; the case without a region relies
 * on this form.
 */
const address = { id: 1, personName: '王小星', phone: '138', address: '浙江 杭州 西湖 1 号', ifDefault: 1 }

/**
 * This list is requested as soon as the page opens, so no tap is needed first.
 */
async function orders(): ReturnType<Open> {
  const { _box_orders, _list_orders } = await show(MyShoppingHome, PAGE_CONFIG.ME_SHOPPING_HOME)
  return [_box_orders, _list_orders]
}
/**
 * The addresses lie behind a button of the page, and the tap on it sends the first request.
 */
async function addresses(): ReturnType<Open> {
  await show(Me, PAGE_CONFIG.ME)
  const { _bt_adress, boxAgain, _list_address } = await show(MyShoppingHome, PAGE_CONFIG.ME_SHOPPING_HOME)
  tap(_bt_adress)
  return [boxAgain, _list_address]
}
async function addressesOfOrder(): ReturnType<Open> {
  const { _box_addressList, _list_address } = await show(MallAddressPanel, PAGE_CONFIG.MALL_ADDRESS_PANEL, {})
  return [_box_addressList, _list_address]
}
/**
 * The page gets its lesson by parameter, so only the list of questions has to come from the
 * server.
 */
async function wrongQuestions(): ReturnType<Open> {
  const params = { id: '1', name: '数感', data: [{ eduCnId: 1, lessonName: '分类' }] }
  const { _box_right, _list_right } = await show(WrongBookCourses, PAGE_CONFIG.WRONG_BOOK_COURSES, params)
  return [_box_right, _list_right]
}
/**
 * One visible category is enough for the page to ask for its books. Totals come by parameter and
 * don't count as a request.
 */
async function achievements(): ReturnType<Open> {
  const data = { achiemenNumData: { ownCount: 0, totalCount: 1 }, categoryListData: [{ id: 1, ifShow: true }] }
  const page = await show(PictureBookAchievement, PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT, { data })
  return [page.boxAgain, page._list_card_left]
}
async function campaign(): ReturnType<Open> {
  // Stores the campaign's id beforehand, in place of the entry that would otherwise have done so.
  Activity.setLocalStorageActivityInfo({ activity_id: 1 })
  const { box_taskIcon, list_btns } = await show(ActivityHome, PAGE_CONFIG.ACTIVITY_HOME)
  return [box_taskIcon, list_btns]
}

// Each answer describes a single entry, which is why one length of 1 fits all rows at the end.
test.each<[string, Open, path: string, reply: unknown]>([
  ['orders', orders, PROTO.ME_SHOPPING_MY_ORDER_LIST, [{}]],
  ['addresses', addresses, PROTO.ME_SHOPPING_GET_ADDRESS, [address]],
  ['addresses of an order', addressesOfOrder, PROTO.ME_SHOPPING_GET_ADDRESS, [address]],
  ['wrong questions', wrongQuestions, PROTO.WRONG_BOOK_SUBJECT_LIST, [{ answerId: 1 }]],
  ['what was won with books', achievements, PROTO.PICTURE_BOOK_ACHIEMENTS_LIST, [{ pictureBookId: 1 }]],
  ['the campaign after a restart', campaign, PROTO.ENTER_ACTIVITY, { days: 1, taskList: [{ days: 1 }] }],
])('%s that could not be loaded come after a tap on the button', async (_, open, path, reply) => {
  // Only the path under test fails. The same mock goes on counting after the replies are replaced
  // below, so the second request makes it 2.
  const asked = serverSays({ [path]: new mantle.CSDKError('') })
  // Counts by path, since a page may send other requests as well.
  const times = () => asked.mock.calls.filter(([it]) => it === path).length
  const [place, list] = await open()
  await clock.advance(1000)
  // One request and no more: the page doesn't try again by itself within this second.
  expect([times(), list.length]).toEqual([1, 0])
  // The good answer has to be in place before the tap that asks for it.
  serverSays({ [path]: reply })
  tap(place, 2)
  await clock.advance(100)
  expect([times(), list.length]).toEqual([2, 1])
})

/**
 * The page answers a level without units with an alert. Its text is read from the parameters in
 * the page table, not from the view.
 */
async function emptyLevel(): Promise<unknown> {
  serverSays({ [PROTO.COURSE_LIST]: [{ levelName: 'S1', subjectList: null }] })
  await show(CourseList, PAGE_CONFIG.COURSE_LIST)
  await opened('AlertView')
  return (PAGE_CONFIG.ALERT.params as AlertParam).desc
}
/**
 * Without a number the title has to be the bare section name, with no trace of null in front of
 * it.
 */
async function lessonWithoutNumber(): Promise<unknown> {
  serverSays({ [PROTO.SECTION]: [{ sectionName: '思维风暴', enumIndex: 1 }] })
  const lesson = { lessonId: 1, lessonType: 0, eduNumber: null }
  const { _list } = await show(Course, PAGE_CONFIG.COURSE_DETAIL, lesson)
  // The cell can be read only after the sections have arrived and the list has drawn them.
  await clock.advance(400)
  return _list.getCell(0)?.getChildAt<Label>(2).text
}
/**
 * Both the task's rewards and the campaign's are null. The task text must still appear, and the
 * picture of the great reward stays hidden.
 */
async function campaignWithoutRewards(): Promise<unknown> {
  const campaign = { days: 1, taskList: [{ days: 1, taskType: 1, taskRewardList: null }], rewardList: null }
  serverSays({ [PROTO.ACTIVITY_LIST]: [{ id: 1 }], [PROTO.ENTER_ACTIVITY]: campaign })
  // Enters the campaign first, so that the page finds it when it opens.
  await Activity.enterActivity(true)
  const { lab_taskContent, img_super_reward } = await show(ActivityHome, PAGE_CONFIG.ACTIVITY_HOME)
  return [lab_taskContent.text, img_super_reward.visible]
}
async function noBirthday(): Promise<unknown> {
  // The cast gets null past the type, which doesn't allow for it although servers send it.
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_DATA, { birthday: null as never })
  await show(Me, PAGE_CONFIG.ME)
  const page = await show(MyInfoHome, PAGE_CONFIG.ME_INFO_HOME)
  tap(page._bt_birthday)
  // One child means that the tap did put up a view, despite the missing date.
  return page._box_views.numChildren
}
/**
 * Null stands once in the totals passed by parameter and once in the book from the server; both
 * have to read as 0, giving 0/16 and 0/3.
 */
async function nothingWon(): Promise<unknown> {
  const book = { pictureBookId: 1, picRewardOwnCount: null, picRewardTotalCount: 3 }
  serverSays({ [PROTO.PICTURE_BOOK_ACHIEMENTS_LIST]: [book] })
  const data = { achiemenNumData: { ownCount: null, totalCount: 16 }, categoryListData: [{ id: 1, ifShow: true }] }
  const page = await show(PictureBookAchievement, PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT, { data })
  await clock.advance(100)
  return [page._lab_reworddCount.text, (page._list_card_left.getCell(0) as RightCard)._lab_reward.text]
}
async function noRegion(): Promise<unknown> {
  // Without a region the form has to take the street from the whole address: the first three words
  // are dropped and the rest, with its space, stays as 1 号.
  const detail = { ...address, region: null }
  serverSays({ [PROTO.ME_SHOPPING_GET_ADDRESS]: [address], [`${PROTO.GET_ADDRESS_DETAIL}/1`]: detail })
  const { form, _list_address } = await show(MallAddressPanel, PAGE_CONFIG.MALL_ADDRESS_PANEL, {})
  // Takes a function because the cell with its button doesn't exist until the list has been
  // answered.
  await tapSoon(() => (_list_address.getCell(0) as AddressListItem).btnEdit)
  await clock.advance(100)
  return form._input_address.text
}
/**
 * Has neither a name of its own nor an earlier price; the next three cases depend on these two
 * nulls.
 */
const make = { id: 1, attribute: null, actualPrice: 9, originPrice: null, iconUrl: '', category: 1 }
/**
 * Spreads the make, so the goods carry the same null prices and attribute, and offer that make as
 * the only choice.
 */
const goods = { ...make, goodsName: '拼图', buttonType: 1, subscribeMonth: 1, goodsThingList: [make] }
/**
 * With no attribute to show, the button, the selection and the details all fall back on the name
 * of the goods.
 */
async function namelessMake(): Promise<unknown> {
  const specs = await show(ProductSpecs, PAGE_CONFIG.PRODUCT_SPECS, { data: goods, closeType: 1 })
  const details = await show(ProductDetails, PAGE_CONFIG.PRODUCT_DETAILS, goods)
  return [specs.showingBtnList[0]?.getChildAt<Label>(2).text, specs._label_sel.text, details._label_specs.text]
}
/**
 * Four places that would show an earlier price or a discount. With originPrice null each of them
 * has to stay hidden, hence four times false.
 */
async function neverDearer(): Promise<unknown> {
  const details = await show(ProductDetails, PAGE_CONFIG.PRODUCT_DETAILS, goods)
  const payData = { clientOrderType: 1, goodsName: '拼图', goodsThingData: make, quantity: 1 }
  const panel = await show(PayPanel, PAGE_CONFIG.PAY_PANEL, { payData })
  const orders = await show(PayOrdersPanel, PAGE_CONFIG.PAY_ORDERS, { data: goods })
  // This is an item of a list and not a page, so it is made and filled by hand.
  const plan = new SubscribeItem()
  plan.setData(goods, PAGE_CONFIG.PAY_HOME)
  return [details._label_produce_price_old, panel.boxDiscount, orders.txtPrice2, plan.imgHot].map((it) => it.visible)
}
/**
 * A missing amount has to read as 0元 on the order's card.
 */
async function unpaidOrder(): Promise<unknown> {
  serverSays({ [PROTO.ME_SHOPPING_MY_ORDER_LIST]: [{ orderNum: 'A1', paidAmount: null, status: 1 }] })
  const { _list_orders } = await show(MyShoppingHome, PAGE_CONFIG.ME_SHOPPING_HOME)
  await clock.advance(100)
  return (_list_orders.getCell(0) as MyShoppingHomeOrderCard)._lab_price.text
}

/**
 * The tap on the arena must still work without a task list, and the pet must have its idle
 * animation.
 */
async function petWithoutTasks(): Promise<unknown> {
  await startPet()
  const pet = { ...petAt(3), taskInfoList: null }
  // Both the entry and the task panel answer with this pet, so null reaches the page whichever of
  // them it asks.
  serverSays({ [PROTO_SPIRITBABY.ENTERSPRITE]: pet, [PROTO_SPIRITBABY.TAST_PANEL]: pet })
  const { btn_pk, _ske_biaoqing } = await show(tbOne, PageConfig.TBONE)
  await clock.advance(500)
  // The point is given in the button's own coordinates and turned into stage coordinates, because
  // tapAt takes the latter.
  const arena = btn_pk.toStage(409, 213)
  tapAt(arena.x, arena.y)
  await opened('new_pkmain')
  return _ske_biaoqing.curAniName
}
async function arenaNeverPlayed(): Promise<unknown> {
  await startPet()
  // One unlocked level goes to both pages, with its score and best mark null. Each of them has to
  // show 得分:0.
  const levels = [{ gameId: 3, gameConfigId: 1, unlock: true, score: null, bestMark: null }]
  const { list_box } = await show(calculate_game_select, PageConfig.CALCULATE_GAME_SELECT, levels)
  const { levelList } = await show(difficult_select, PageConfig.DIFFICULT_SELECT, levels)
  await clock.advance(100)
  // The nodes are looked up by name because the plate is a child of a list entry and has no var on
  // the page.
  const plate = list_box.getChildAt(0).getChildByName('scoreBoard')!
  return [plate.getChildByName<Label>('score')!.text, levelList.cells[0]!.score.text]
}
/**
 * The ranking has one entry but none for the child: the list must still show it, and the status
 * says that the child isn't ranked.
 */
async function arenaWithoutPlace(): Promise<unknown> {
  await startPet()
  serverSays({ [PROTO_SPIRITBABY.GETGAMERANK]: { currentUser: null, userList: [{ rankingNum: 1 }] } })
  const { _list, status } = await show(new_pkmain, PageConfig.NEW_PKMAIN)
  await clock.advance(100)
  return [_list.length, status.text]
}

/** Many servers write `null` for what there is none of. */
test.each<[string, () => Promise<unknown>, seen: unknown]>([
  ['a level without units', emptyLevel, '该级别无对应课程'],
  ['a lesson without its number', lessonWithoutNumber, '思维风暴'],
  ['a campaign without rewards', campaignWithoutRewards, ['完成一节课程学习，领取培养道具来帮我成长吧！', false]],
  ['a child without a birthday', noBirthday, 1],
  ['an address without a region', noRegion, '1 号'],
  ['goods whose only make has no name', namelessMake, ['拼图', '已选：拼图', '拼图']],
  ['goods that were never dearer', neverDearer, [false, false, false, false]],
  ['an unpaid order', unpaidOrder, '0元'],
  ['a child that has won nothing', nothingWon, ['奖励数量：0/16', '0/3']],
  ['a pet without tasks', petWithoutTasks, 'daiji01_3'],
  ['arena levels that were never played', arenaNeverPlayed, ['得分:0', '得分:0']],
  ['a child without a place in the arena', arenaWithoutPlace, [1, '未上榜']],
])('null for %s', async (_, open, seen) => {
  expect(await open()).toEqual(seen)
})

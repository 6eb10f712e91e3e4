/*
 * Turns steps of the user into messages for the native shell, sent through Brio.callNative.
 * Helpers above the class build the payloads, and the static members mostly just fix the event
 * text. When a lesson, book or story starts, a module and subModule pair is built from its data;
 * where later steps follow, the pair or its subModule is kept in static fields, because those
 * steps get no card of their own. The start method therefore has to run before them, except that
 * the challenge steps read their names from storage.
 */
import { Brio } from '../../bridge'
import { storage } from '../../engine/common'
import type { LoginRecord } from '../family/models/LoginData'
import { readTime } from '../server/serverTime'

/** The names under which the analytics know a running lesson. */
interface Track {
  module: string | null
  subModule: string | null
}

interface LessonCard {
  /** 0 ordinary, 1 review. */
  lessonType?: number
  lessonLevel: string
  eduCnId: number | string
  lessonName: string
}

interface Content {
  subCategoryName: string
  id: number | string
  name: string
}

interface Order {
  orderNum: string
  payableAmount: number | string
}

type LoginReply = Partial<LoginRecord> & { registeredDate?: string; createTime?: string }

const LessonType: Record<number, string> = { 0: '常规课程', 1: '复习课程' }

const LOGIN: Track = { module: '转化', subModule: '登录注册' }
const START = '课程列表界面点击【开始】按钮'

/**
 * A card without a type gets -1, which has no entry in LessonType, so it is reported as 未分类. With
 * lessonType 1, eduCnId 12, lessonName 'A' and section '总结律动' the subModule is '复习课程_12_A_总结律动'.
 */
const lessonTrack = ({ lessonType = -1, lessonLevel, eduCnId, lessonName }: LessonCard, section: string): Track => ({
  module: lessonLevel,
  subModule: `${LessonType[lessonType] ?? '未分类'}_${eduCnId}_${lessonName}_${section}`,
})
/**
 * Subcategory '故事', id 7 and name '小熊' give '故事_7_小熊'.
 */
const contentName = ({ subCategoryName, id, name }: Content) => `${subCategoryName}_${id}_${name}`

const track = (data: object) => Brio.callNative('eventTrack', data)
const behaviour = ({ module, subModule }: Track, event: string) =>
  track({ type: 'reportBehavior', module, subModule, event })
/**
 * Carries the login names at the top level, as a behaviour event under LOGIN does, and differs
 * from it only in the type.
 */
const device = (event: string) => track({ type: 'reportDevice', ...LOGIN, event })
const startTrack = ({ module, subModule }: Track) => Brio.callNative('startCourseTrack', { module, subModule })
const endTrack = () => Brio.callNative('clearCourseTrack')

/**
 * Shared by the three kinds of login. A new user is registered first; then come the user's data
 * and the app start, and last the same event text twice, as behaviour and as device event. Without
 * a reply nothing is sent.
 */
function loginSuccess(data: LoginReply | undefined, registered: string, started: string, event: string): void {
  if (!data) return
  const { userId, isNewUser, registeredDate, createTime } = data
  // With || an empty registeredDate also gives way to createTime, which ?? would not do.
  const regTimeStr = registeredDate || createTime
  if (isNewUser) track({ type: 'register', userId, method: registered })
  // The date goes out twice: as the server wrote it, and as the text of what readTime makes of it.
  // Without a date readTime is not called and regTime is empty.
  track({ type: 'userInfo', userId, regTimeStr, regTime: regTimeStr ? String(readTime(regTimeStr)) : '' })
  track({ type: 'startApp', userId, method: started })
  behaviour(LOGIN, event)
  device(event)
}

/** Tells the shell what users do; the shell passes it on to the analytics. One operation for each step. */
export class EventTrackingManager {
  /**
   * Written when the challenge starts and again at each of its later steps, from storage.
   */
  static zhiYongTiaoZhanModule: string | null = null
  static zhiYongTiaoZhanSubModule: string | null = null
  /**
   * Both are null until clickFanZhuanJiangTaiStart has run, and a step reported before that goes
   * out with null names.
   */
  static fanZhuanJiangTaiModule: string | null = null
  static fanZhuanJiangTaiSubModule: string | null = null
  /**
   * Set by startPictureBook and not cleared at the end, so the name stays until another book
   * starts.
   */
  static pictureBookSubModule: string | null = null
  static sleepStorySubModule: string | null = null

  // ---- start and login

  static getVersionSuccess = () => device('获取版本信息成功')
  static compareVersion = () => device('进行版本校对')
  static updateVersionStart = () => device('执行更新')
  static updateVersionFinished = () => device('完成更新')
  static recordClickVisitorLogin = () => device('登录界面点击【游客登录】按钮')
  static recordClickVisitorLoginContinue = () => device('游客模式弹窗点击【继续】按钮')
  static recordClickPhoneLogin = () => device('登录界面点击【手机登录】按钮')
  static recordClickPhoneLoginGetCode = () => device('手机号登录弹窗点击【获取验证码】按钮')
  static clickWeChatLogin = () => device('登录界面点击【微信登录】按钮')
  static recordWeChatAuthorizeSuccess = () => device('微信授权成功')
  static recordClickBindPhoneGetCode = () => device('绑定手机号界面点击【获取验证码】按钮')
  static recordClickBindPhoneBind = () => device('绑定手机号界面点击【绑定】按钮')

  static recordVisitorLoginSuccess = (data?: LoginReply) => loginSuccess(data, '游客', '游客', '游客模式登陆成功')
  /**
   * The two method names differ here: a registration is reported with 手机号, an app start with
   * phone.
   */
  static recordPhoneCodeLoginSuccess = (data?: LoginReply) =>
    loginSuccess(data, '手机号', 'phone', '手机验证码登陆成功')
  static recordWeChatLoginSuccess = (data?: LoginReply) => loginSuccess(data, 'wechat', 'wechat', '微信登录成功')

  /**
   * Reports a login by token as if the user had just logged in the way loginType says: 1 by phone,
   * 3 or 6 by WeChat, 7 as visitor. Another type, or no reply, sends nothing.
   */
  static tokenLoginSuccess(data?: LoginReply): void {
    const type = data?.loginType
    if (type === 1) EventTrackingManager.recordPhoneCodeLoginSuccess(data)
    if (type === 3 || type === 6) EventTrackingManager.recordWeChatLoginSuccess(data)
    if (type === 7) EventTrackingManager.recordVisitorLoginSuccess(data)
  }

  static enterHomePage(): void {
    behaviour(LOGIN, '进入APP主页')
    device('进入APP主页')
  }

  // ---- orders

  static placeAnOrder(data?: Order): void {
    if (!data) return
    // The amount is passed on as the order holds it, number or text, without conversion or
    // rounding.
    track({ type: 'completeOrder', orderNo: data.orderNum, hbType: 'CNY', hbAmount: data.payableAmount })
  }

  static pay(data: Order | undefined, paymentType: 'Alipay' | 'WeChatPay' | 'ApplePay'): void {
    if (!data) return
    const { orderNum, payableAmount } = data
    track({ type: 'purchase', paymentType, orderNo: orderNum, hbType: 'CNY', hbAmount: payableAmount, eventId: '' })
  }

  // ---- lessons

  static recordStartSiWeiFengBao(cardInfo: LessonCard): void {
    // The pair is not kept, since no later step of this lesson is reported here.
    const lesson = lessonTrack(cardInfo, '思维风暴')
    startTrack(lesson)
    behaviour(lesson, START)
  }

  static clickZongJieLvDongStart(cardInfo: LessonCard): void {
    const lesson = lessonTrack(cardInfo, '总结律动')
    startTrack(lesson)
    behaviour(lesson, START)
  }

  static clickZhiYongTiaoZhanStart(cardInfo: LessonCard): void {
    const lesson = lessonTrack(cardInfo, '智勇挑战')
    // Kept twice: the fields last as long as the script runs, the stored copies are what challenge
    // reads.
    EventTrackingManager.zhiYongTiaoZhanModule = lesson.module
    EventTrackingManager.zhiYongTiaoZhanSubModule = lesson.subModule
    // Track allows null names, which String would store as the text 'null'; both names from
    // lessonTrack are strings, so that does not happen here.
    storage.set('zhiYongTiaoZhanModule', String(lesson.module))
    storage.set('zhiYongTiaoZhanSubModule', String(lesson.subModule))
    startTrack(lesson)
    behaviour(lesson, START)
  }

  static clickZhiYongTiaoZhan_jiChuLianXi = () => EventTrackingManager.challenge('智勇挑战点击基础练习')
  static clickZhiYongTiaoZhan_qiangHuaLianXi = () => EventTrackingManager.challenge('智勇挑战点击强化练习')
  static clickZhiYongTiaoZhan_zhongJiTiaoZhan = () => EventTrackingManager.challenge('智勇挑战点击终极挑战')

  /** The script UI was restarted since the challenge began, so the names are read back. */
  private static challenge(event: string): void {
    // Storage is the source here, not the fields, which are null again after a restart. The fields
    // are then refilled, and the track is started again under the old names before the event is
    // sent.
    const module = storage.get('zhiYongTiaoZhanModule')
    const subModule = storage.get('zhiYongTiaoZhanSubModule')
    EventTrackingManager.zhiYongTiaoZhanModule = module
    EventTrackingManager.zhiYongTiaoZhanSubModule = subModule
    startTrack({ module, subModule })
    behaviour({ module, subModule }, event)
  }

  static clickFanZhuanJiangTaiStart(cardInfo: LessonCard): void {
    const lesson = lessonTrack(cardInfo, '翻转讲台')
    // Both fields must be set before platform runs, because it takes the names from them and not
    // from an argument.
    EventTrackingManager.fanZhuanJiangTaiModule = lesson.module
    EventTrackingManager.fanZhuanJiangTaiSubModule = lesson.subModule
    EventTrackingManager.platform(START)
  }

  static startFanZhuanJiangTai = () => EventTrackingManager.platform('课程开始')
  static clickFanZhuanJiangTaiStopRecord = () => EventTrackingManager.platform('课程界面点击【录音完成】按钮')
  static clickFanZhuanJiangTaiSubmit = () => EventTrackingManager.platform('课程界面点击【提交】按钮')
  static endFanZhuanJiangTai = () => EventTrackingManager.platform('课程结束')

  private static platform(event: string): void {
    const { fanZhuanJiangTaiModule: module, fanZhuanJiangTaiSubModule: subModule } = EventTrackingManager
    behaviour({ module, subModule }, event)
  }

  // ---- picture books and bedtime stories

  private static get book(): Track {
    // Built anew at each read, so it follows the field. startPictureBook has to set the field
    // before it reads this, or the new book would be tracked under the previous name.
    return { module: '绘本中心', subModule: EventTrackingManager.pictureBookSubModule }
  }

  static startPictureBook(data?: Content): void {
    if (!data) return
    EventTrackingManager.pictureBookSubModule = contentName(data)
    startTrack(EventTrackingManager.book)
    behaviour(EventTrackingManager.book, '课程开始')
  }
  /**
   * The index goes into the text unchanged: 3 gives 绘本第3页开始.
   */
  static startPictureBookPage = (pageIndex: number) => behaviour(EventTrackingManager.book, `绘本第${pageIndex}页开始`)
  static endPictureBook = () => behaviour(EventTrackingManager.book, '绘本中心课程结束')

  private static get story(): Track {
    return { module: '睡前故事', subModule: EventTrackingManager.sleepStorySubModule }
  }

  static startSleepStory(data?: Content): void {
    if (!data) return
    // Must come before the two reads of story below, which take the name from this field.
    EventTrackingManager.sleepStorySubModule = contentName(data)
    startTrack(EventTrackingManager.story)
    behaviour(EventTrackingManager.story, '课程开始')
    endTrack()
  }
  /**
   * Expects a percentage, not a fraction: 50 gives 音频完成50%.
   */
  static sleepStoryProgress = (value: number) => behaviour(EventTrackingManager.story, `音频完成${value}%`)
  static endSleepStory(): void {
    behaviour(EventTrackingManager.story, '课程结束')
    endTrack()
  }
}

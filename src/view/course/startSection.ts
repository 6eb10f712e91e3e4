/*
 * Maps the kind of a section to the action of its button. The kinds that need data fetch it first,
 * and open their page or course only once a usable reply has come; the video and the
 * ZHI_YONG_TIAO_ZHAN page start straight from the section. The map is partial, so a lookup can
 * give undefined and the caller has to check for it.
 */
import {
  anywhere,
  type ChapterResource,
  CONFIG_NATIVE_VIEW,
  COURSE_CODE,
  COURSE_TYPE,
  type CourseInfo,
  E_TYPE_DATA,
  EventTrackingManager,
  load,
  logged,
  openCourse,
  openPage,
  PAGE_CONFIG,
  type PageParams,
  PROTO,
  Quibo,
  request,
  STUDY_STATUS,
  STUDY_TYPE,
  TRY_AGAIN,
  VideoManager,
  ViewUtil,
} from '../../core'
import { countStep } from './countStep'
import { type Section, starsOf } from './section'

type Start = (section: Section) => Promise<unknown>

/**
 * Resolves to undefined when there is nothing to go on with, so each caller tests the reply before
 * it opens something.
 */
const ask = <Data>(path: string, param: object): Promise<Data | undefined> =>
  load(anywhere, request<Data>(path, param), { failed: TRY_AGAIN, missing: '请求数据异常' })

/**
 * Takes the constants of a kind once and gives back the action for a section, so the package kinds
 * share one way of loading and opening.
 */
const playPackage =
  (kind: CourseInfo): Start =>
  async ({ sectionCode, enumCode, courseVersion, lessonId, studyStar, courseName, courseDesc }) => {
    const chapters = await ask<ChapterResource[]>(PROTO.SI_WEI_FENG_BAO, {
      resourceCode: sectionCode,
      resourceType: enumCode,
      courseVersion,
    })
    // An empty list is not undefined, so the first chapter is tested as well as the list.
    if (!chapters?.[0]) return
    // Only the first chapter gets the lesson's id; further ones go on as they came.
    chapters[0].lessonId = lessonId
    // Read after the reply, so the star total is that of the moment the course opens, not of the
    // tap.
    const star = Quibo.globalDataCenter.getData(E_TYPE_DATA.TYPE_ASSETS, 'stars')
    await openCourse(chapters, [{ ...kind, star, currentStar: starsOf(studyStar), courseName, courseDesc }])
  }

const playStorm = playPackage({
  status: STUDY_STATUS.STATUS_1,
  courseType: COURSE_TYPE.TYPE_1,
  studyType: STUDY_TYPE.TYPE_1,
})

function onVideoEnd(lessonId: Section['lessonId']): Promise<void> {
  // The count is started first but not awaited, so the native view opens without waiting for it.
  // The promise goes back to the caller, where logged takes it.
  const saved = countStep(STUDY_TYPE.TYPE_4, lessonId)
  ViewUtil.openNativeView({ page: CONFIG_NATIVE_VIEW.VIEW_ZONGJIELVDONG })
  return saved
}

/** What the button of a section does, by the section's kind. */
export const startSection: { readonly [Code in Section['enumCode']]?: Start } = {
  [COURSE_CODE.SI_WEI_FENG_BAO]: (section) => {
    EventTrackingManager.recordStartSiWeiFengBao(section)
    return playStorm(section)
  },

  [COURSE_CODE.ZHI_YONG_TIAO_ZHAN]: (section) => {
    EventTrackingManager.clickZhiYongTiaoZhanStart(section)
    const {
      sectionCode: resourceCode,
      enumCode: resourceType,
      courseVersion,
      lessonId,
      courseName,
      courseDesc,
    } = section
    const params = { resourceCode, resourceType, courseVersion, lessonId, courseName, courseDesc }
    return openPage(PAGE_CONFIG.ZHI_YONG_TIAO_ZHAN, params)
  },

  [COURSE_CODE.FAN_ZHUAN_JIANG_TAI]: async (section) => {
    EventTrackingManager.clickFanZhuanJiangTaiStart(section)
    const { lessonId, courseVersion, sectionCode: resourceCode } = section
    const respData = await ask<PageParams['FAN_ZHUAN_JIANG_TAI']['respData']>(PROTO.FAN_ZHUAN_JIANG_TAI, {
      lessonId,
      courseVersion,
      resourceCode,
    })
    if (respData) await openPage(PAGE_CONFIG.FAN_ZHUAN_JIANG_TAI, { respData, lessonId, resourceCode })
  },

  [COURSE_CODE.ZONG_JIE_LV_DONG]: (section) => {
    EventTrackingManager.clickZongJieLvDongStart(section)
    const { sectionCode: url, lessonId, courseName, courseDesc } = section
    const endCallback = () => logged(onVideoEnd(lessonId))
    return VideoManager.downLoadAndPlayVideo({ resource: [{ url }], courseName, courseDesc, endCallback })
  },

  [COURSE_CODE.XUE_XI_BAO_GAO]: async ({ lessonId }) => {
    const report = await ask<PageParams['STUDY_REPORT']>(PROTO.XUE_XI_BAO_GAO, { lessonId })
    if (report) await openPage(PAGE_CONFIG.STUDY_REPORT, report)
  },

  [COURSE_CODE.ZHONG_JIE_QIANG_HUA]: playPackage({
    status: STUDY_STATUS.STATUS_2,
    courseType: COURSE_TYPE.TYPE_1,
    studyType: STUDY_TYPE.TYPE_11,
  }),

  [COURSE_CODE.DUI_KANG_TIAO_ZHAN]: playPackage({
    status: STUDY_STATUS.STATUS_2,
    courseType: COURSE_TYPE.TYPE_2,
    studyType: STUDY_TYPE.TYPE_12,
  }),
}

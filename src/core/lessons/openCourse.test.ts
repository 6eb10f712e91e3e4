/*
 * Follows a lesson from the server's record to the page that gets its result: the folders for its
 * packages, the download behind the progress popup, the play commands and the call back. The tests
 * stand in for the popup and the lesson by calling the download's callback and writing
 * `courseResult` themselves. `openCourse` resolves only after that callback, so tests that stop
 * short of it don't await its success.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { clock } from '../../engine/common'
import { mantle, Refusal } from '../../framework'
import { E_TYPE_DATA, GlobalDataCenter } from '../family/GlobalDataCenter'
import { built, start, views } from '../fixture'
import { PAGE_CONFIG } from '../pages/PageConfig'
import type { DownloadParam } from '../pages/ViewUtil'
import { type ChapterResource, CourseUpdater } from './CourseUpdater'
import { handBackCourseResult } from './courseResult'
import { openCourse } from './openCourse'

beforeEach(start)

const updater = new CourseUpdater()
const url = 'https://cdn.example/video/class/s1/L01/K100_v3.zip'

// The slash after the mark `video/class` is kept, hence `course//s1/L01`. The third address
// contains `/K1` twice, and only the last one ends the unzip path, so the earlier folder K1 stays
// in it.
test.each([
  [url, 'K100', 'course//s1/L01', 'course//s1/L01/K100'],
  [url, undefined, 'course/', 'course/'],
  ['https://cdn.example/video/class_a/K1/b/K1_2.zip', 'K1', 'course/_a/K1/b', 'course/_a/K1/b/K1'],
])('%s of %s goes into a folder of its own', (address, name, unzipPath, fullPath) => {
  expect([updater.resolveUnzipPath(address, name), updater.getFullPath(address, name)]).toEqual([unzipPath, fullPath])
})

// The first address lacks the mark `video/class`; the others step up to a parent folder, written
// as dots or percent-encoded in mixed case.
test.each([
  'https://cdn.example/other/K100_v3.zip',
  'https://cdn.example/video/class/../../secret/K100_v3.zip',
  'https://cdn.example/video/class/%2E%2e/K100_v3.zip',
])('no lesson comes from %s', (address) => {
  expect(() => updater.resolveUnzipPath(address, 'K100')).toThrow('无法识别')
  expect(() => updater.getFullPath(address, 'K100')).toThrow('无法识别')
})

const chapter = (code: string, more: Partial<ChapterResource> = {}): ChapterResource => ({
  listGameCompleteUrl: 'x',
  listGameUrl: code,
  lessonId: 1,
  chapterResourcesId: 2,
  listLiveChapterConfig: JSON.stringify({ a: { url: `https://c/video/class/${code}_1.zip`, md5: 'm' } }),
  publicLiveChapterConfig: JSON.stringify({ engine: { url: 'https://c/engine.zip' } }),
  ...more,
})

test('lessons are fetched, played, and their result finds the page that waits', async () => {
  const sent = vi.spyOn(Brio, 'callNative')
  const played = vi.fn()
  views.Brave_Chanllenge = { fromLessonCallback: played }
  const callPage = PAGE_CONFIG.ZHI_YONG_TIAO_ZHAN
  await mantle.openUI(callPage)
  // Infos are matched by place, so only K1 gets `NORMAL_1` as its selected section and counts as a
  // main lesson. K2 has the section code but no info and goes to `tempData`; K3 has no section
  // code and is a main lesson, too.
  const opened = openCourse(
    [chapter('K1', { normalSectionCode: 'NORMAL_1' }), chapter('K2', { normalSectionCode: 'NORMAL_1' }), chapter('K3')],
    [{ star: 3, masterSelectSectionCode: 'NORMAL_1' }],
    { callPage, callbackName: 'fromLessonCallback', recoverData: [2, 1] },
  )
  await vi.waitFor(() => expect(built).toContain('ProgressView'))
  const { param, mParam, callback } = PAGE_CONFIG.PROGRESS_VIEW.params as DownloadParam
  expect(param.slice(0, 2)).toEqual([
    { url: 'https://c/video/class/K1_1.zip', md5: 'm', name: 'K1', unzipPath: 'course/', fullPath: 'course//K1' },
    { url: 'https://c/engine.zip', name: 'engine', unzipPath: 'course/' },
  ])
  callback({ mParam, msg: { msg: '下载完成' } })
  const { openData, tempData } = await opened
  expect(openData).toMatchObject([{ courseId: 'K1', star: 3, url: '/course/index.js?course=K1' }, { courseId: 'K3' }])
  expect(tempData).toMatchObject([{ courseId: 'K2' }])
  expect(sent.mock.calls.filter(([action]) => action === 'course').map(([, data]) => data)).toEqual([
    { type: 'open', param: openData },
    { type: 'temp', param: tempData },
  ])
  sent.mockRestore()

  await Brio.setLocalData('courseResult', { correctCount: 3 })
  // Both calls hold the same lesson object, and its hand-over mark or its cleared place keeps the
  // second from calling the page again.
  await Promise.all([handBackCourseResult(), handBackCourseResult()])
  await handBackCourseResult()
  expect(played.mock.calls).toEqual([[{ courseResult: { correctCount: 3 }, recoverData: [2, 1] }]])
})

test('a second lesson that is tapped meanwhile gets neither the popup nor the result', async () => {
  const callPage = PAGE_CONFIG.ZHI_YONG_TIAO_ZHAN
  const play = (recoverData: string) =>
    openCourse([chapter(recoverData)], [], { callPage, callbackName: 'fromLessonCallback', recoverData })
  play('first')
  // The popup already counts as open here, though it isn't built yet. The refusal comes before the
  // caller is noted, so `first` stays on disk.
  await expect(play('second')).rejects.toThrow(Refusal)
  await vi.waitFor(() => expect(built).toEqual(['ProgressView']))
  const { value } = await Brio.getLocalData('callerConfig_courseResult')
  expect(value).toMatchObject({ recoverData: 'first' })
})

test('a result that was left behind waits for its own child, until the next lesson', async () => {
  const played = vi.fn()
  views.Brave_Chanllenge = { fromLessonCallback: played }
  const callPage = PAGE_CONFIG.ZHI_YONG_TIAO_ZHAN
  await mantle.openUI(callPage)
  const logIn = (userId: number) => GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId })
  const play = async (recoverData?: string) => {
    const caller = recoverData ? { callPage, callbackName: 'fromLessonCallback', recoverData } : undefined
    openCourse([chapter('K1')], [], caller)
    // Taking the entry off `built` makes the next `play` wait for a popup of its own; closing the
    // popup keeps that lesson from being refused.
    await vi.waitFor(() => expect(built.pop()).toBe('ProgressView'))
    await mantle.closeUI(PAGE_CONFIG.PROGRESS_VIEW)
    await clock.advance(1000)
  }
  await logIn(1)
  await play('first')
  await Brio.setLocalData('courseResult', { correctCount: 3 })
  await logIn(2)
  expect([await handBackCourseResult(), played.mock.calls]).toEqual([false, []])
  await logIn(1)
  expect(await handBackCourseResult()).toBe(true)
  expect(played.mock.calls).toEqual([[{ courseResult: { correctCount: 3 }, recoverData: 'first' }]])

  // The first lesson's caller is cleared by now, so this result belongs to no page, and the next
  // lesson drops it instead of setting it aside.
  await Brio.setLocalData('courseResult', { correctCount: 2 })
  await play('second')
  expect(await handBackCourseResult()).toBe(false)
  expect(played).toHaveBeenLastCalledWith({ courseResult: undefined, recoverData: 'second' })
  await play('third')
  // A lesson without a caller clears the note of `third`, which had no result to set aside, so the
  // page isn't called again.
  await play()
  await handBackCourseResult()
  expect(played).toHaveBeenCalledTimes(2)
})

// The address is refused while the records are turned into courses, before the popup opens or the
// waiting page's note is touched.
test('a package whose address names no lesson folder opens nothing', async () => {
  const broken = { listLiveChapterConfig: '{"a":{"url":"https://c/K1.zip"}}' }
  await expect(openCourse([chapter('K1', broken)])).rejects.toThrow('https://c/K1.zip')
  expect(built).toEqual([])
})

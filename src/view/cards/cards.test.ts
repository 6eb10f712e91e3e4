/*
 * Checks what the cards show by reading their parts after `setData`, and follows one tap from the
 * course list to the report page. The lesson cases share a single card, made at first use, so they
 * also prove that `setData` undoes what an earlier lesson left behind. Time is moved by hand
 * through `clock`, which keeps the breathing test independent of real waiting.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { PAGE_CONFIG, PROTO } from '../../core'
import { EmptyPage, serverSays } from '../../core/fixture'
import { opened, pageOf, prepare, show, tapSoon } from '../../core/pageFixture'
import { clock } from '../../engine'
import { CourseList } from '../courseList/CourseList'
import { CardCourse } from './CardCourse'
import { CardThinking } from './CardThinking'
import type { Lesson } from './lesson'

beforeEach(prepare)

/**
 * Local calendar day that many days from now, in the form that `unlockTime` begins with. Months
 * count from 0, hence the 1; on 9 March `day(0)` ends in `-03-09`.
 */
const day = (days: number) => {
  const at = new Date(Date.now() + days * 24 * 3600 * 1000)
  return [at.getFullYear(), at.getMonth() + 1, at.getDate()].map((part) => String(part).padStart(2, '0')).join('-')
}

const open = { lessonId: 7, lessonType: 0, eduChapterName: '分类', unLock: 1, chapterStatus: 1 } satisfies Lesson
let card: CardCourse
const shown = async (lesson: object) => {
  card ??= new CardCourse()
  await card.setData(0, { ...open, ...lesson })
  // Keeps the bare name: `a/dog.png` gives `dog`. An empty skin gives an empty string, as the
  // evaluation cases expect of the cover.
  const file = (path: string) => path.slice(path.lastIndexOf('/') + 1, -4)
  return {
    title: card._title.text || card._title_eva.text,
    cover: file(card._img.skin),
    badge: card._img_top.visible && file(card._img_top.skin),
    lock: card._img_lock.visible && file(card._img_suotou.skin),
    date: card._lab_unlockTime.visible && card._lab_unlockTime.text,
    finished: card._img_finish.visible,
    report: card._bt_report.visible,
  }
}
afterEach(() => {
  // cards come out of a pool with all they showed before: the same one serves every case
  card?.setData(0, { ...open, lessonType: 2, studyStatus: 2, unLock: 2, unlockTime: '2020-01-01 00:00:00' })
})

/**
 * What the card shows for `open` alone. The rows below name just the fields in which their lesson
 * differs from this.
 */
const plain = { title: '分类', cover: 'img_default_cover', badge: 'img_xitongke', lock: false, date: false, finished: false, report: false } // biome-ignore format: one line

test.each([
  ['a lesson', {}, {}],
  ['a review with its own cover', { lessonType: 1, imageUrl: 'a/dog.png' }, { badge: 'img_fuxike', cover: 'dog' }],
  ['no name', { eduChapterName: '' }, { title: 'Zorbit爱思考' }],
  ['finished', { studyStatus: 2 }, { finished: true }],
  ['an evaluation', { lessonType: 2 }, { title: '专题测评', cover: '', badge: false }],
  ['a finished evaluation', { lessonType: 2, studyStatus: 2 }, { title: '专题测评', cover: '', badge: false, finished: true, report: true }],
  ['released, not open', { chapterStatus: 2 }, { lock: 'img_lock' }],
  ['tomorrow', { unLock: 2, unlockTime: `${day(1)} 08:00:00` }, { lock: 'img_lock_tomorrow', date: `解锁时间: ${day(1)}` }],
  ['later', { unLock: 2, unlockTime: `${day(3)} 08:00:00` }, { lock: 'img_lock', date: `解锁时间: ${day(3)}` }],
])('lesson card: %s', async (_, lesson, different) => {
  expect(await shown(lesson)).toEqual({ ...plain, ...different })
}) // biome-ignore format: a table

test('the next lesson swells and shrinks, until the card shows another one', async () => {
  await shown({ breath: true })
  const scales: number[] = []
  // Samples three seconds in steps of 50 ms.
  for (let i = 0; i < 60; i++) {
    await clock.advance(50)
    scales.push(card._box_container.scaleX)
  }
  // One digit of precision means less than 0.05 away, so the peak has to lie between 1.05 and
  // 1.15. The low point is sought after the first 30 samples, because the card starts at scale 1
  // and would pass without ever shrinking back.
  expect(Math.max(...scales)).toBeCloseTo(1.1, 1)
  expect(Math.min(...scales.slice(30))).toBeCloseTo(1, 1)
  await shown({})
  await clock.advance(200)
  expect(card._box_container.scaleX).toBe(1)
})

test('the report button leads to the report of that evaluation', async () => {
  serverSays({
    [PROTO.COURSE_LIST]: [{ levelName: 'S1', subjectList: [{}] }],
    [PROTO.SUBJECT_LIST]: [{ ...open, lessonType: 2, studyStatus: 2, lessonId: 31 }],
  })
  const { _list } = await show(CourseList, PAGE_CONFIG.COURSE_LIST)
  await tapSoon(() => _list.getCell(0)!.getChildAt<CardCourse>(0)._bt_report)
  await opened('SpecialEvaluationReport')
  // The 31 replaces the 7 of `open` in the server's reply, so this shows that the id travels from
  // the list to the report.
  expect(pageOf(EmptyPage).told).toEqual([{ evaluationId: 31 }])
})

test.each([
  [{ uniqueID: '3', role: 'pell', roleScale: 0.5, desc: '判断' }, 'pell', 'blue'],
  [{ uniqueID: '0', desc: '思维' }, 'rokko', 'yellow'],
])('thinking card %#', async (info, role, colour) => {
  const thinking = new CardThinking()
  await thinking.setData(0, info)
  expect(thinking._ske.url).toBe(`pages/homePage/animation/main_${role}.sk`)
  expect(thinking._img_little_role.skin).toBe(`pages/homePage/image/img_plane_${role}.png`)
  expect(thinking._img_dizuo.skin).toBe(`pages/homePage/image/img_dizuo_${colour}.png`)
  expect(thinking._img_title.skin).toBe(`pages/homePage/image/img_siwei_${info.uniqueID}.png`)
  expect(thinking._label_desc.text).toBe(info.desc)
})

/**
 * A lesson's result on its way to the page that started the lesson. The app may end at any time, so the result lies on
 * disk until that page is done with it:
 *
 * - expected: the lesson plays. Its caller is on disk: the page that waits, and the child that plays.
 * - won: the lesson has written its result beside the caller. The page gets it after a restart, or when it asks itself.
 * - handed over: the page has it, and brings it to the server.
 * - done: the page has finished, and the disk is cleared. Only if the login had run out, the result is won as before.
 *
 * The next lesson writes to the same place. What is won or handed over by then is set aside, where it waits for its page
 * to ask, or to finish.
 */

import { readLocalData } from '../../bridge'
import { mantle, type ParamReqOpenUI } from '../../framework'
import { userId } from '../family/GlobalDataCenter'
import { logged } from '../promises'
import { isTurnedAway } from '../server/request'

/** What lies on disk. */
interface Played {
  caller?: Caller
  courseResult?: unknown
}

interface Caller {
  callPage?: Pick<ParamReqOpenUI, 'model' | 'page' | 'type'>
  callbackName: string
  recoverData?: unknown
  /** The child who plays the lesson. The app's former version named none. */
  userId?: unknown
}

const isWon = (played: Played): played is Required<Played> => !!played.caller && played.courseResult !== undefined

/** Isn't on disk: after a restart a result that was handed over counts as won again. */
class Lesson {
  isHandedOver = false
}

/** The lesson whose result lies at each place on disk. */
const lessons = { last: new Lesson(), aside: new Lesson() }

/** Where a lesson's result lies by now: nowhere, once it is done or another lesson's lies there. */
function placeOf(lesson: Lesson): 'last' | 'aside' | 'nowhere' {
  if (lesson === lessons.last) return 'last'
  return lesson === lessons.aside ? 'aside' : 'nowhere'
}

const COURSE_CALLER = 'callerConfig_courseResult'
const COURSE_RESULT = 'courseResult'
/** Where a page finds what was set aside for it: one result for each child. */
const asideKey = (user: unknown, page?: { page: string }) => `${COURSE_RESULT}_${user}_${page?.page}`

/** Called before each lesson, so that the result of an earlier one isn't taken for its own. */
export async function expectCourseResult(caller?: Omit<Caller, 'userId'>): Promise<void> {
  const lesson = lessons.last
  const played = await readLast()
  // the page may be done with the result by now
  if (placeOf(lesson) === 'last' && isWon(played)) {
    lessons.aside = lesson
    keep(asideKey(played.caller.userId, played.caller.callPage), played)
  }
  clearLast(caller && { ...caller, userId: userId() })
}

/**
 * Calls the page that started this child's last lesson, if it is back. A restart asks, and so may the page that it opens
 * again, which also gets what was set aside for it. Tells whether there was a result.
 */
export async function handBackCourseResult(asking?: { page: string }): Promise<boolean> {
  const before = { ...lessons }
  const played = await readLast()
  const setAside = asking && (await read<Played>(asideKey(userId(), asking)))
  const isMine = !played.caller || played.caller.userId === userId()
  // while the disk was read, a result may have been done with or set aside
  if (setAside && placeOf(before.aside) === 'aside') handOver(before.aside, setAside)
  if (isMine && placeOf(before.last) === 'last') handOver(before.last, played)
  return !!setAside || (isMine && played.courseResult !== undefined)
}

async function handOver(lesson: Lesson, played: Played): Promise<void> {
  if (lesson.isHandedOver) return
  lesson.isHandedOver = true
  const isDone = await tellPage(played)
  lesson.isHandedOver = false
  if (!isDone) return
  // the next lesson may have begun meanwhile
  const place = placeOf(lesson)
  if (place === 'last') clearLast()
  if (place === 'aside') {
    lessons.aside = new Lesson()
    keep(asideKey(played.caller?.userId, played.caller?.callPage), null)
  }
}

/** Calls the waiting page, and gives whether the result is done with. */
async function tellPage(played: Played): Promise<boolean> {
  const { caller, courseResult } = played
  const method = waitingMethod(caller)
  if (typeof method === 'string') {
    log(method)
    // the page may still open, and ask
    return !isWon(played)
  }
  try {
    await logged(method({ courseResult, recoverData: caller?.recoverData }))
  } catch (error) {
    // after the next login the page asks again
    return !isTurnedAway(error)
  }
  return true
}

/** The waiting page's method, or why there is none. */
function waitingMethod(caller?: Caller): string | ((result: object) => Promise<unknown>) {
  if (!caller) return 'callerConfig_courseResult is undefine 1'
  if (!caller.callPage) return 'callPage is undefine 1'
  const page = mantle.getPage<Record<string, unknown>>(caller.callPage)
  if (!page) return 'callPage is undefine 2'
  const view = page.mPageNode
  if (!view) return 'callPage is undefine 3'
  const method = view[caller.callbackName]
  if (typeof method !== 'function') return 'callPage[callbackName] is undefine'
  return async (result) => method.call(view, result)
}

/** Clears the place for the next lesson, and notes the page that waits for its result. */
function clearLast(next?: Caller): void {
  lessons.last = new Lesson()
  keep(COURSE_RESULT, null)
  keep(COURSE_CALLER, next ?? null)
}

async function readLast(): Promise<Played> {
  const caller = await read<Caller>(COURSE_CALLER)
  if (caller) log(`get ${COURSE_CALLER}:${JSON.stringify(caller)}`)
  return { caller: caller && { userId: userId(), ...caller }, courseResult: await read(COURSE_RESULT) }
}

async function read<Value>(key: string): Promise<Value | undefined> {
  const value = (await readLocalData<Value>(key)) ?? undefined
  log(`get ${key} ${value === undefined ? 'fail' : 'success'}`)
  return value
}

const keep = (key: string, value: unknown) => logged(mantle.saveJsonDataToHardDisk({ key, value }))

const log = (text: string) => console.debug(`orra_engine-resolveCourseResult ${text}`)

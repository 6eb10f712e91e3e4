/*
 * Plays short event scripts against a lesson's stored result and compares what the map page was
 * told with an expected list. A capital letter in a script starts a lesson, and the other words
 * name an action in a table. The disk outlasts a `restart`, while the module's memory doesn't, and
 * the page's reply to a result stays open until `arrive` or `expire` settles it.
 */
import { beforeEach, expect, test } from 'vitest'
import { Brio } from '../../bridge'
import { mantle } from '../../framework'
import { E_TYPE_DATA, GlobalDataCenter } from '../family/GlobalDataCenter'
import { start, views } from '../fixture'

beforeEach(start)

/** The module as after a restart: it knows only what lies on disk. */
const restarted = (): Promise<typeof import('./courseResult')> =>
  import(/* @vite-ignore */ `./courseResult?${crypto.randomUUID()}`)

/**
 * Each case takes a new pair of children, 2 and 3, then 4 and 5, so a result set aside on disk in
 * one case can't turn up in the next.
 */
let families = 0
const map = { model: 'spiritBaby.advanceTest', page: 'AdvanceTestMap1', type: 4 }
const challenge = { model: 'course', page: 'Brave_Chanllenge', type: 2 }

// What was set aside comes first: in `open A won ask B won restart ask`, B sets the unanswered A
// aside, and after the restart the map gets A again before B.
test.each<[string, string, string[]]>([
  ['the answer comes while the next lesson is fetched', 'open A won ask B arrive won restart ask', ['A', 'B']],
  ['the answer comes after the next lesson, too', 'open A won ask B won ask arrive ask', ['A', 'B']],
  ['the answer comes just as the next lesson begins', 'open A won ask next arrive restart ask', ['A', '']],
  ['the app comes back without the map', 'A won restart ask open ask ask', ['A']],
  ['a lesson that no page waits for is played first', 'A won restart none won ask open ask', ['A']],
  ['one that another page waits for is played first', 'A won restart other won ask open ask', ['A']],
  ['the request never arrives', 'open A won ask B won restart ask', ['A', 'A', 'B']],
  ['a sister plays meanwhile', 'open A won restart sister B won ask arrive restart sister ask', ['B', 'A']],
  ['the next lesson is left without a result', 'open A won ask arrive B restart ask', ['A', '']],
  ['the next lesson is left early, and restart and map ask at once', 'open A won ask B restart asks', ['A', '', 'A']],
  ['the next two are left without a result', 'A won B C restart open ask', ['A', '']],
  ['a former version of the app, which named no child, began the lesson', 'A former won restart open ask', ['A']],
  ['the login runs out', 'open A won ask expire ask', ['A', 'A']],
])('won lessons reach the map: %s', async (_, events, expected) => {
  let { expectCourseResult, handBackCourseResult } = await restarted()
  const told: unknown[] = []
  const answers: ((error?: Error) => void)[] = []
  views.AdvanceTestMap1 = {
    levelPlayEnd({ courseResult = '' }) {
      told.push(courseResult)
      if (!courseResult) return
      return new Promise<void>((resolve, reject) => answers.push((error) => (error ? reject(error) : resolve())))
    },
  }
  views.Brave_Chanllenge = { fromLessonCallback() {} }
  await mantle.openUI(challenge)
  let lesson = ''
  families += 2
  let user = families
  const logIn = () => GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId: user })
  await logIn()
  const begin = () => expectCourseResult({ callPage: map, callbackName: 'levelPlayEnd' })
  const does: Record<string, () => unknown> = {
    // the next event happens before this has read the disk
    next: () => void begin(),
    open: () => mantle.openUI(map),
    won: () => Brio.setLocalData('courseResult', lesson),
    // Resolves without waiting for the page's reply, so the script can go on while the result is
    // still handed over.
    ask: () => handBackCourseResult(map),
    // The first call names no page and so reads nothing set aside; it reaches the last lesson
    // first, which puts `''` before A.
    asks: () => Promise.all([handBackCourseResult(), handBackCourseResult(map)]),
    arrive: () => answers.splice(0).map((answer) => answer()),
    expire: () => answers.splice(0).map((answer) => answer(new mantle.CSDKError('', undefined, { code: 401 }))),
    // `begin` and the asks read both variables when they are called, so from here on they use the
    // new module.
    restart: async () => ({ expectCourseResult, handBackCourseResult } = await restarted()),
    sister: () => {
      // Switches between the two children of the pair: 2 becomes 3, and 3 becomes 2.
      user ^= 1
      return logIn()
    },
    former: () => Brio.setLocalData('callerConfig_courseResult', { callPage: map, callbackName: 'levelPlayEnd' }),
    none: () => expectCourseResult(),
    other: () => expectCourseResult({ callPage: challenge, callbackName: 'fromLessonCallback' }),
  }
  for (const event of events.split(' ')) {
    if (!does[event]) await begin()
    if (/^([A-Z]|none|other)$/.test(event)) lesson = event
    await does[event]?.()
    await Promise.resolve()
  }
  expect(told).toEqual(expected)
})

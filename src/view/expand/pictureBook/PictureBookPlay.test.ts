/*
 * Plays the quiz page with a simulated clock, finger and server, and checks what the child sees
 * and what the server is sent. play lays a question file into the package and opens the page, and
 * answer taps a right or wrong button and waits until the next question can stand there. The
 * remaining tests cover lost results, leaving early, hasty tapping and missing data.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { PAGE_CONFIG, PROTO } from '../../../core'
import { serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, told } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { middle, tap, tapAt, tapOn } from '../../../engine/display/testing'
import { Resend } from '../../common/Resend'
import { packed } from '../fixture'
import { PictureBookPlay } from './PictureBookPlay'

const SUBMIT = PROTO.PICTURE_BOOK_UPDATE_USER_ACHIEVEMENT
const DETAIL = PROTO.PICTURE_BOOK_ACHIEMENTS_DETAIL
/**
 * The right answer is 对 throughout, so answer can find a right or wrong button by its label alone.
 */
const question = (id: number, wrongAnswer: string) => ({ id, title: `第${id}题`, correctAnswer: '对', wrongAnswer })
let page: PictureBookPlay

beforeEach(prepare)

async function play(questions: unknown): Promise<void> {
  // The file must be in place before the page is shown, since the page reads it while opening.
  packed('A1/config_play.json', questions)
  page = await show(PictureBookPlay, PAGE_CONFIG.PICTURE_BOOK_PLAY, { data: { id: 3, resourceDir: 'A1/' } })
  await clock.advance(50)
}

/**
 * Buttons without an option stay in the box but are hidden, so they have to be filtered out.
 */
const shown = () => page._box_button.children.filter(({ visible }) => visible) as (typeof page._bt_playSound)[]

async function answer(right: boolean): Promise<void> {
  const button = shown().find(({ label }) => (label === '对') === right)!
  tap(button)
  await clock.advance(100)
  // a hasty finger taps twice
  expect(() => tap(button)).toThrow('deaf')
  // A right answer first runs through the light, the card's 300 ms and its 1200 ms on show; a
  // wrong one goes on at once.
  await clock.advance(right ? 3200 : 400)
}

/** The child sees what it has won. */
const achieved = (data: unknown) =>
  comes(() => PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT_DETAIL.params, { from: 'PictureBookPlay', data })

test('answers stand in a row in any order, the right one always among them', async () => {
  const asked = serverSays()
  await play([question(1, '甲'), question(2, '甲，乙,丙'), question(3, '甲,乙,丙,丁,戊')])
  const rows: string[] = []
  for (let i = 0; i < 3; i++) {
    const labels = shown().map(({ label }) => label)
    rows.push([...labels].sort().join(''))
    const [first, last] = [shown()[0]!, shown().at(-1)!]
    // Left edge plus right edge equals the stage width of 1334 when the row is centred: a row from
    // 400 must end at 934.
    expect(first.toStage(0).x + last.toStage(last.width).x).toBeCloseTo(1334)
    await answer(false)
  }
  // Both sides are sorted, as the order on screen may vary. Question 2 mixes a full-width and a
  // plain comma; question 3 has five wrong answers, of which the first three are offered.
  expect(rows).toEqual(['甲对', '丙乙对甲', '丙乙对甲'].map((row) => [...row].sort().join('')))
  await opened('PictureBookAchievementDetail')
  expect(asked).toHaveBeenCalledWith(SUBMIT, { pictureBookId: 3, correctCount: 0 })
})

test('right, wrong, right: the server hears which, also when only the third try reaches it', async () => {
  views.Resend = Resend
  // The first two tries fail: one is given up with "leave", the next is sent again from the dialog
  // and succeeds.
  const submit = vi.fn().mockRejectedValueOnce(new Error()).mockRejectedValueOnce(new Error()).mockResolvedValue(null)
  serverSays({ [SUBMIT]: submit, [DETAIL]: { pictureBookId: 3 } })
  await play([question(1, '错'), question(2, '错'), question(3, '错')])
  await answer(true)
  await answer(false)
  await answer(true)
  await tapSoon(() => pageOf(Resend).btnLeave)
  // after "leave" the child isn't asked again, until it taps
  await clock.advance(1000)
  await tapSoon(() => shown()[0]!)
  await tapSoon(() => pageOf(Resend).btnSend)
  await achieved({ pictureBookId: 3 })
  const result = { pictureBookId: 3, correctCount: 2, correctQuestionId: '1,3' }
  // The repeated tries must carry the very same result, without counting an answer twice.
  expect(submit.mock.calls).toEqual([[result], [result], [result]])
})

test.each([
  ['is celebrated for the last answer', 2, true, [{ pictureBookId: 3, correctCount: 2, correctQuestionId: '1,2' }]],
  ['has just answered the last one wrong', 2, false, [{ pictureBookId: 3, correctCount: 1, correctQuestionId: '1' }]],
  ['has a question left', 3, true, []],
])(
  'a child that leaves while it %s: only a complete result reaches the server, once',
  async (_, count, right, results) => {
    const asked = serverSays()
    await play([question(1, '错'), question(2, '错'), question(3, '错')].slice(0, count))
    await answer(true)
    // The last tap and the way back follow without a pause, so the page closes while the answer is
    // still being handled.
    tap(shown().find(({ label }) => (label === '对') === right)!)
    tap(page._bt_back)
    // Long enough for a celebration to have run out, had it gone on after closing.
    await clock.advance(5000)
    expect(asked.mock.calls).toEqual(results.map((result) => [SUBMIT, result]))
    expect([page.destroyed, PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT_DETAIL.params]).toEqual([true, undefined])
  },
)

test.each([true, false])('a finger that taps on answers one question, right (%s) or wrong', async (right) => {
  await play([question(1, '错'), question(2, '错'), question(3, '错'), question(4, '错')])
  const place = middle(shown().find(({ label }) => (label === '对') === right)!)
  // Tapping on at the same place must not reach into question 2, though its buttons stand there by
  // then.
  await tapOn(place, 60)
  expect(page._lab_question.text).toBe('第2题')
  await clock.advance(500)
  tapAt(...place)
  await clock.advance(4000)
  expect(page._lab_question.text).toBe('第3题')
})

// An empty reply passes null on to the next page, while a failed request is replaced by a record
// with nothing won.
test.each([
  [null, '请求成就详情数据异常', null],
  [new Error(), '请求成就详情数据失败', expect.objectContaining({ percentage: 100, picRewardTotalCount: 0 })],
])('without achievements (%o) their page opens all the same', async (reply, tip, data) => {
  serverSays({ [DETAIL]: reply })
  await play([question(1, '错')])
  await answer(false)
  await achieved(data)
  await told(tip)
})

test('without questions the page closes and says so', async () => {
  // The page closes itself while opening, so show finds none and rejects.
  await expect(play(null)).rejects.toThrow('no PictureBookPlay is open')
  await told('绘本页加载绘本资源出错')
})

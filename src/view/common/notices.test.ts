/*
 * Opens the text popups on a prepared stage and checks what a reader or buyer would see, with time
 * moved on by hand through clock.advance. Long texts are first cut on their own, then followed
 * through the agreement page, where swipes move the scroll bar and labels show piece after piece.
 * The other cases cover a text that arrives from the server and a popup that hands its result to
 * the page that asked.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { isOpen, PAGE_CONFIG } from '../../core'
import { views } from '../../core/fixture'
import { prepare, show } from '../../core/pageFixture'
import { clock, type Label } from '../../engine'
import { draw, finger, tap } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { cutText } from './cutText'
import { MustReadBeforeBuyPanel } from './MustReadBeforeBuyPanel'
import { UnlockAlertView } from './UnlockAlertView'
import { UserAgreement_view } from './UserAgreement_view'

beforeEach(prepare)

const line = '一二三四五六七八九\n'

// A line is 9 characters and a break, so 450 of them make 4500. The first piece takes 200 lines
// and 9 characters, 2009 in all, and leaves the break to open the next piece; 4500 - 2009 - 2000
// leaves 491.
test.each([
  ['one piece', 'abc', [3]],
  ['cut at line breaks', line.repeat(450), [2009, 2000, 491]],
  ['no line break', 'x'.repeat(4500), [2000, 2000, 500]],
])('a long text: %s', (_, text, lengths) => {
  const pieces = cutText(text)
  expect(pieces.map(({ length }) => length)).toEqual(lengths)
  expect(pieces.join('')).toBe(text)
})

async function openAgreement(params: object) {
  const page = await show(UserAgreement_view, PAGE_CONFIG.USER_AREEMENTS, params)
  await clock.advance(400)
  // Reads the children anew at each call and sorts them by y, as their order in the tree need not
  // match the page.
  const texts = () => {
    const labels = [...page._panel.children] as Label[]
    return labels.sort((a, b) => a.y - b.y)
  }
  return { page, bar: page._panel.vScrollBar, texts }
}

test('an agreement is read from its first to its last line, and back', async () => {
  const content = Array.from({ length: 150 }, (_, i) => `第${i}条${'一'.repeat(26)}`).join('\n')
  const { page, bar, texts } = await openAgreement({ title: '用户服务协议', content })
  const pieces = cutText(content)
  const seen = new Set<string>()
  /** As far as the text goes. */
  const swipe = async (from: number, to: number) => {
    // NaN equals nothing, so at least one swipe is made; the loop ends when a swipe leaves the bar
    // where it was.
    for (let last = Number.NaN; bar.value !== last; ) {
      last = bar.value
      await draw([667, from], [667, to], 3)
      finger('up', 667, to)
      await clock.advance(200)
      const [upper, lower] = texts()
      expect(lower!.y).toBe(upper!.y + upper!.height)
      expect(bar.value).toBeGreaterThanOrEqual(upper!.y)
      for (const { text } of texts()) seen.add(text)
    }
  }
  await swipe(570, 270)
  // A Set keeps the order of first insertion, so this shows both that no piece was skipped and
  // that they came in order.
  expect([...seen]).toEqual(pieces)
  expect(texts()[1]!.text).toBe(pieces.at(-1))
  expect(page._img_progress.y).toBe(370 - 76)
  await swipe(270, 570)
  expect(texts().map(({ text, y }) => [text, y])[0]).toEqual([pieces[0], 0])
  expect([page._lab_title.text, page._img_progress.y]).toEqual(['用户服务协议', 0])
})

test('without a text the built-in agreement is shown', async () => {
  const { page, texts } = await openAgreement({ content: '' })
  expect(page._lab_title.text).toBe('用户隐私协议')
  expect(texts().every(({ text }) => text.length > 300)).toBe(true)
})

test('the notice to buyers comes from the server and can be scrolled to its end', async () => {
  const page = await show(MustReadBeforeBuyPanel, PAGE_CONFIG.MUST_READ_BEFORE_BUY)
  expect(page.txtDesc.text).toBe('')
  await vi.waitFor(() => expect(page.txtDesc.text).toContain('购买须知'))
  expect(page._panel.vScrollBar.max).toBe(page.txtDesc.height - 360)
})

test('an unlock notice has its words in colours and tells the page that asked', async () => {
  // An arrow function would have no this of its own; returning it lets the mock's results tell
  // which page the callback ran on.
  const unlocked = vi.fn(function (this: unknown) {
    return this
  })
  views.HomePage = { unlocked }
  await mantle.openUI(PAGE_CONFIG.HOME_PAGE)
  const page = await show(UnlockAlertView, PAGE_CONFIG.UNLOCK_ALERT, {
    noticeWord: '使用|50金币-#FF8400|解锁',
    btnLabel: '解锁',
    callPage: PAGE_CONFIG.HOME_PAGE,
    callback: unlocked,
    cusParam: 7,
  })
  const labels = page._box_labels.children as Label[]
  expect(labels.map(({ text, color }) => [text, color])).toEqual([
    ['使用', '#984E20'],
    ['50金币', '#FF8400'],
    ['解锁', '#984E20'],
  ])
  expect(page._box_labels.width).toBe(labels[2]!.x + labels[2]!.width)
  await clock.advance(500)
  tap(page._bt_ok)
  expect(unlocked.mock.calls).toEqual([[7]])
  expect(unlocked.mock.results[0]!.value).toBe(mantle.getPage(PAGE_CONFIG.HOME_PAGE)?.mPageNode)
  expect(isOpen(PAGE_CONFIG.UNLOCK_ALERT)).toBe(false)
})

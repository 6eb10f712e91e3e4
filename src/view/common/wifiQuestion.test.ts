/*
 * Starts a download with the Wi-Fi notification on, answers the question that opens in one of five
 * ways, and counts the download calls that reach the phone. One call goes through when the right
 * button is tapped and the download is still there. The other four cases expect none.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { NoticeManager } from '../../core'
import { phoneSays, views } from '../../core/fixture'
import { comes, pageOf, prepare, tapSoon } from '../../core/pageFixture'
import { Downloader } from '../../core/phone/Downloader'
import { AlertView } from './AlertView'

beforeEach(prepare)
afterEach(() => {
  // The setting sits on a shared instance, so it is switched off again after each test.
  NoticeManager.instance.updateSettingVo({ wifiNotification: false })
})

test.each<[string, downloads: number, answer: (download: Downloader) => unknown]>([
  ['继续下载', 1, () => tapSoon(() => pageOf(AlertView)._bt_right)],
  [
    '继续下载 once the download’s page has closed',
    0,
    (download) => {
      download.destroy()
      return tapSoon(() => pageOf(AlertView)._bt_right)
    },
  ],
  ['取消下载', 0, () => tapSoon(() => pageOf(AlertView)._bt_left)],
  ['the cross', 0, () => tapSoon(() => pageOf(AlertView)._bt_close)],
  ['nothing, and the question goes', 0, () => pageOf(AlertView).destroy()],
])('on mobile data a child taps %s: %i download', async (_, downloads, answer) => {
  NoticeManager.instance.updateSettingVo({ wifiNotification: true })
  // no free download, no Wi-Fi
  const phone = phoneSays({ hello: { value: 0 } })
  views.AlertView = AlertView
  const download = new Downloader()
  // Kept rather than awaited, because the question has to be answered while the start is still
  // under way.
  const started = download.start({ type: 'course' })
  await comes(() => [pageOf(AlertView)._bt_left.label, pageOf(AlertView)._bt_right.label], ['取消下载', '继续下载'])
  await answer(download)
  await started
  expect(phone.mock.calls.filter(([action]) => action === 'download')).toHaveLength(downloads)
})

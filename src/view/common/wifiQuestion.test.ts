import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { NoticeManager } from '../../core'
import { Downloader } from '../../core/Downloader'
import { views } from '../../core/fixture'
import { finish, opened, phoneSays, prepare } from '../../core/pageFixture'
import { clock, stage } from '../../engine'
import { tap } from '../../engine/display/testing'
import { AlertView } from './AlertView'

beforeEach(prepare)
afterEach(() => {
  NoticeManager.instance.updateSettingVo({ wifiNotification: false })
  finish()
})

test.each([
  ['继续下载', 1],
  ['取消下载', 0],
  ['the cross', 0],
  ['nothing, and the question goes', 0],
])('on mobile data a child taps %s: %i download', async (answer, downloads) => {
  NoticeManager.instance.updateSettingVo({ wifiNotification: true })
  // no free download, no Wi-Fi
  phoneSays({ hello: { value: 0 } })
  const alert = new AlertView()
  alert.size(stage.width, stage.height)
  views.AlertView = stage.addChild(alert)
  const started = new Downloader().start({ type: 'course' })
  await opened('AlertView')
  await clock.advance(500)
  const { _bt_left, _bt_right, _bt_close } = alert
  const button = [_bt_left, _bt_right].find(({ label }) => label === answer) ?? _bt_close
  if (answer.startsWith('nothing')) alert.destroy()
  else tap(button)
  await started
  expect(vi.mocked(Brio.callNative).mock.calls.filter(([action]) => action === 'download')).toHaveLength(downloads)
})

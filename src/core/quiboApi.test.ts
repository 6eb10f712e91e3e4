/*
 * Runs quibo.init on a made-up sub-project and checks its page table, its result and its failures.
 * The window's alert is replaced by a mock so that its text can be checked.
 */
import { beforeEach, expect, type MockInstance, test, vi } from 'vitest'
import { ui } from '../engine'
import type { PageFile } from './pages/PageConfig'
import { quibo, type SubProject } from './quiboApi'

let alert: MockInstance<typeof window.alert>
const page = { model: 'pet', page: 'Home', type: 2 }
let holder: { CONFIG_KEYS: string[]; [key: string]: unknown }

beforeEach(() => {
  alert = vi.spyOn(window, 'alert').mockImplementation(() => {})
  // Made anew for each test, because init writes the pages into this very object.
  holder = { CONFIG_KEYS: ['HOME', 'SHOP', 'TASK'] }
})

const join = (file?: PageFile) => {
  const project: SubProject = {
    registerCls: vi.fn(),
    pojectPageConfigCls: () => holder,
    projectPageConfigJson: () => file,
  }
  // Checked in finally, so the classes must be registered once even when init rejects; the outcome
  // of init passes through.
  return quibo.init(project).finally(() => expect(project.registerCls).toHaveBeenCalledTimes(1))
}

test('a module joins with the pages that it needs, and gets the layouts', async () => {
  // The resources are sorted by ending and res itself disappears; the mp3 lands in no list.
  // UNKNOWN is left out because CONFIG_KEYS does not name it.
  const HOME = { ...page, res: ['a.atlas', 'b.sk', 'b.png', 'c.mp3'] }
  expect(await join({ HOME, SHOP: { ...page, res: [] }, TASK: page, UNKNOWN: page })).toBe(ui)
  expect(holder).toEqual({
    CONFIG_KEYS: ['HOME', 'SHOP', 'TASK'],
    HOME: { ...page, atlas: ['a.atlas'], templet: ['b.sk'], image: ['b.png'] },
    SHOP: page,
    TASK: page,
  })
})

test('a module without pages needs no file', async () => {
  holder.CONFIG_KEYS = []
  expect(await join()).toBe(ui)
})

test('the first page that is missing is named, and nothing is kept', async () => {
  // SHOP and TASK are both missing, but only the first is named. HOME was found and must still not
  // be written.
  await expect(join({ HOME: page })).rejects.toBe('没有找到SHOP的配置')
  expect(alert.mock.calls).toEqual([['子项目pageconfig.json中没有找到SHOP的配置']])
  expect(Object.keys(holder)).toEqual(['CONFIG_KEYS'])
  await expect(join()).rejects.toBe('the config of SpiritBaby is undefined')
})

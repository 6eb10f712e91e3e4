import { Brio, mask, unwrap } from '../bridge'
import { getEngine, getLogger, slots } from './slots'
import { loadJsonDataFromRam, saveJsonDataToRam } from './storedData'

const KEY = { pages: 'ui_state', app: 'custom_state', answers: 'proto_state' }
export const RECOVERY_FAILED = 'RecoveryFailed'

const told = (error: unknown) => {
  const { name, message, stack } = error instanceof Error ? error : new Error(String(error))
  return `name: ${name}, message: ${message}, stack: ${stack}`
}

/** Rejects when there is nothing under the key. */
const read = async (key: string): Promise<unknown> => {
  const plain = unwrap(key, (await loadJsonDataFromRam({ key })).value)
  if (plain == null) throw new Error(`nothing under ${key}`)
  getLogger().sdk(`read ${key}`)
  getLogger().sdk(mask(plain))
  return plain
}

async function savePages(): Promise<void> {
  let state: unknown = null
  try {
    state = JSON.parse(await slots.pages!.serialize())
  } catch (error) {
    const { message, stack } = error as Error
    getLogger().error('UI管理器状态保存失败:{0}, stack:{1}', message, stack)
    throw error
  } finally {
    // pages that can't be saved must not leave an older state to the next start
    await saveJsonDataToRam({ key: KEY.pages, value: state }).then(
      () => state && getLogger().info('UI管理器状态保存成功'),
      () => getLogger().warn('UI管理器状态保存失败, saveJsonDataToRam失败'),
    )
  }
}

async function saveApp(): Promise<void> {
  try {
    const value = getEngine().getCustomSaveDataWhenDestoryOrraH5()
    if (!value) return
    await saveJsonDataToRam({ key: KEY.app, value })
    getLogger().info('自定义数据状态保存成功')
  } catch {
    getLogger().info('自定义数据状态保存失败')
  }
}

async function saveAnswers(): Promise<void> {
  let value: string
  try {
    value = await slots.protos!.serialize()
  } catch (error) {
    return getLogger().warn('协议管理器状态保存失败:{0}', (error as Error).message)
  }
  if (!value) return getLogger().warn('协议管理器状态保存失败: 保存数据为空')
  await saveJsonDataToRam({ key: KEY.answers, value }).then(
    () => getLogger().info('协议管理器状态保存成功'),
    () => getLogger().warn('协议管理器状态保存失败, saveJsonDataToRam失败'),
  )
}

/** Saves pages, app data and answers, and rejects when the pages couldn't be saved. */
export async function saveStates(): Promise<void> {
  const [pages] = await Promise.allSettled([savePages()])
  await saveApp()
  await saveAnswers()
  if (pages.status === 'rejected') throw pages.reason
}

/** Called at the login page: a phone may load the app anew without a shutdown, and the next family must not find the last one's pages. */
export const forgetStates = () => Brio.rmLocalData(Object.values(KEY), 'app')

async function loadAnswers(): Promise<void> {
  const value = await read(KEY.answers).catch(() => undefined)
  if (value === undefined) return
  slots.protos!.activeCache()
  await slots.protos!.deserialze(value as string).catch((error) => {
    getLogger().warn(`协议缓存还原失败 ${told(error)}`)
  })
}

async function loadApp(): Promise<void> {
  try {
    const saved = await loadJsonDataFromRam({ key: KEY.app })
    console.debug('read custom_state complete')
    const value = unwrap(KEY.app, saved.value)
    getEngine()
      .setCustomSaveDataWhenRestoreOrraH5({ ...saved, value })
      .catch((error) => getLogger().error(`自定义数据缓存还原失败 ${told(error)}`))
  } catch (error) {
    getLogger().warn(`自定义数据缓存还原失败 ${told(error)}`)
  }
}

/** Resolves when the pages of the last shutdown are open again. */
export async function loadStates(): Promise<void> {
  await loadAnswers()
  await loadApp()
  const text = JSON.stringify(await read(KEY.pages))
  try {
    await slots.pages!.deserialze(text)
  } catch (error) {
    getLogger().warn(`UI缓存还原失败 ${told(error)}`)
    throw new Error(RECOVERY_FAILED)
  }
}

/*
 * Starts the framework once and fills the shared slots that the rest of it reads. The engine and
 * the release set come first, then the logger, then the managers, and at last the pages and the
 * saved state are brought up. If one of these last two steps fails, what was made is released and
 * the promise rejects, so that init can be called again.
 */
import { Brio, norvane } from '../bridge'
import { CMessageManager } from './CMessageManager'
import { CProtoManager } from './CProtoManager'
import { CSoundManager } from './CSoundManager'
import { CUIManager } from './CUIManager'
import { CDisposableSet } from './disposables'
import { formatString } from './formatString'
import type { IHostEngine } from './host'
import { initData } from './lifecycle'
import { CConsoleLogger, CNativeLogger } from './loggers'
import { E_ERROR_CODE, message } from './message'
import { getLogger, sendMessageSyn, slots } from './slots'
import type { E_RESOLUTION_TYPE } from './ui'

export interface ParamInit {
  engine: IHostEngine
  /** For pages that name none. */
  resolution: E_RESOLUTION_TYPE
  isCheckTextureLeak?: boolean
  orraMajorVersion: (typeof norvane)['ORRA_VERSION_MAJOR']
}

const { E_OS } = norvane
/**
 * By the type of the native instance. Any other type, or none, counts as H5 and logs to the
 * console.
 */
const shells: Record<string, { os: (typeof norvane)['ENV_OS']; name: string }> = {
  IOSNative: { os: E_OS.IOS, name: 'IOS' },
  WebNative: { os: E_OS.PC, name: 'PC' },
  AndroidNative: { os: E_OS.ANDROID, name: 'Android' },
}

function startLog(flavour = ''): void {
  const shell = shells[flavour]
  norvane.ENV_OS = shell?.os ?? E_OS.H5
  console.debug(`启动${shell?.name ?? 'H5'}记录器`)
  // A logger that is already in the slot stays, also through a second start.
  slots.logger ??= shell ? new CNativeLogger() : new CConsoleLogger()
}

function makeManagers(resolution: E_RESOLUTION_TYPE, flavour?: string): CUIManager {
  const messages = new CMessageManager()
  const pages = new CUIManager(resolution, messages)
  const protos = new CProtoManager()
  // The page manager gets the message manager directly; the others are found through the slots,
  // which therefore have to be filled before pages.init runs.
  Object.assign(slots, { messages, pages, protos, sounds: new CSoundManager(flavour) })
  for (const manager of [protos, pages, messages]) slots.release!.add(manager)
  return pages
}

/** Frees what a failed start has made, so that the next call of `init` can try again. */
function giveUp(): Promise<never> {
  slots.release?.dispose()
  slots.release = undefined
  // Rejects without a reason: the cause has been reported before, and a caller has no error object
  // to read.
  return Promise.reject()
}

/** Starts the framework. `recover`: the pages of the last shutdown are open again. */
export async function init(param: ParamInit): Promise<{ recover: boolean }> {
  // A filled release slot means started or starting. It is set before the first await, so a second
  // call made meanwhile ends here, too, and gets recover true whatever the first one finds.
  if (slots.release) {
    getLogger().sdk('mantle 库已经初始化, 无需重复初始化')
    return { recover: true }
  }
  norvane.ORRA_VERSION_MAJOR = param.orraMajorVersion
  if (param.isCheckTextureLeak) {
    norvane.IS_CHECK_PAGE_TEXUTRE_LEAK = true
    console.debug('开启纹理泄漏查找机制')
  }
  slots.engine = param.engine
  slots.release = new CDisposableSet()
  const flavour = Brio.nativeInstance?.type
  startLog(flavour)
  const pages = makeManagers(param.resolution, flavour)
  const result = { recover: false }
  try {
    await pages.init()
  } catch (error) {
    // Optional, as a rejection may carry no error at all.
    const msg = (error as Error | undefined)?.message
    const data = { code: E_ERROR_CODE.MANTLE_INIT_FAILED, msg, action: '初始化Mantle SDK失败', param: {} }
    sendMessageSyn({ messageName: message.H52NT_FAILED, data })
    return giveUp()
  }
  try {
    await initData(result)
  } catch (error) {
    const { name, message: text } = error as Error
    console.error(formatString('mantle 库初始化失败:{0} - {1}', name, text))
    return giveUp()
  }
  getLogger().sdk('mantle 库初始化成功')
  return result
}

import { Brio } from '../bridge'
import { closePage, IServerType } from '../core'
import { mantle, type ParamReqOpenUI } from '../framework'
import { ConfigNet_SpiritBaby, PROTO_SPIRITBABY } from '../view/spiritBaby/ConfigNet_SpiritBaby'

const CONFIG_KEYS = ['SPIRIT_BABY_SYSTEM_HOME', 'MAINSPRITE', 'TBONE'] as const

type Table = Record<(typeof CONFIG_KEYS)[number], ParamReqOpenUI>
export const PageConfig = { CONFIG_KEYS } as Partial<Table> as Table & { CONFIG_KEYS: typeof CONFIG_KEYS }

/** What the scenes show. The script that loads the module fills it. */
export const Global = {
  spriteInfo: {} as { level?: number; experience?: number },
  spriteDto: {} as { spriteId?: number | string },
  userAssets: {},
  taskInfoList: {},

  reset(): void {
    Global.spriteInfo = {}
    Global.spriteDto = {}
  },
}

/** The newer module's hosts, with one set for both test environments. */
const net = new ConfigNet_SpiritBaby()
export const setEnv = (release: string): void => net.setEnv(['uat', 'dev'].includes(release) ? 'pre' : release)
setEnv('prod')

/** Whether the server agreed. A failure is only logged. */
async function send(key: keyof typeof PROTO_SPIRITBABY, reqData: object): Promise<boolean> {
  const proto = PROTO_SPIRITBABY[key]
  try {
    const { respData } = await mantle.reqProto<{ data?: unknown } | null>({
      proto,
      reqData,
      domain: net.getDomain(IServerType.SERVER_NORVANE),
    })
    return !!respData?.data
  } catch (error) {
    console.warn(`${proto}------请求数据出错`, error)
    return false
  }
}

/** Finishes a new child's task, plants the first seed and reads the pet. */
export async function greetNewChild(): Promise<void> {
  if (!(await send('FINISHNEWUSERTASK', { taskId: 0 }))) return
  if (await send('activationSpriteSeed', { isFirstSpeed: true })) await send('GETSPRITEINFO', {})
}

/** Closes the page; the app loads from its own addresses again. */
export function leave(page: object): void {
  closePage(page)
  Brio.formatType = 1
}

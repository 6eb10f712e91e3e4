/*
 * Sends the pet's requests and turns each reply into a change of `Global`, a page or a further
 * request. `send` awaits the answer and passes it to `dispatchMsg`, which finds the handler by the
 * reply's path. Some handlers call `send` again, so one request can set off a chain.
 */
import { IServerType, openPage } from '../../core'
import { mantle, type ParamRespProto } from '../../framework'
import { ConfigNet_SpiritBaby, PROTO_SPIRITBABY } from './ConfigNet_SpiritBaby'
import { type EnterReply, type Equipment, Global } from './Global'
import { PageConfig } from './PageConfig'
import type { TaskPanel } from './requests'

type Reply = ParamRespProto
type Key = keyof typeof PROTO_SPIRITBABY
const dataOf = <Data>({ protoData }: Reply) => protoData.data as Data | undefined

const log = ({ proto, protoData }: Reply) => mantle.getLogger().debug('{0} {1}', proto, JSON.stringify(protoData))

/**
 * Sends a request whose reply goes to the handler of its path. Only `SENDLUCKYSTAR` is sent this way yet: pages ask
 * for the rest by themselves.
 */
export class SendMsg {
  private static readonly one = new SendMsg()

  private readonly handlers: Partial<Record<Key, (reply: Reply) => unknown>> = {
    ENTERSPRITE: (reply) => {
      Global.enter(dataOf<EnterReply>(reply))
      openPage(PageConfig.TBONE)
    },
    GETUSEREQUIPMENT: (reply) => {
      Global.userEuipment = dataOf<Equipment[]>(reply) ?? []
    },
    // Starts a chain: this reply sends `activationSpriteSeed`, whose reply asks for `TAST_PANEL`,
    // whose reply stores the new tasks in `Global`.
    FINISHNEWUSERTASK: () => this.send({ isFirstSpeed: true }, PROTO_SPIRITBABY.activationSpriteSeed),
    activationSpriteSeed: (reply) => this.reloadTasks(reply),
    USEEQUIPMENT: (reply) => this.reloadTasks(reply),
    TAST_PANEL: (reply) => {
      const panel = dataOf<TaskPanel>(reply)
      // A reply without data leaves the stored pet and tasks as they were.
      if (!panel) return
      const { spriteInfo, spriteShowInfo } = panel
      const taskInfoList = panel.taskInfoList ?? []
      Object.assign(Global, { spriteInfo, spriteLevel: spriteInfo.spriteLevel, spriteShowInfo, taskInfoList })
    },
    GETSPRITEINFO: log,
    SENDLUCKYSTAR: async (reply) => {
      log(reply)
      const star = dataOf<{ isSuccess: boolean; equipmentId?: number }>(reply)
      if (star?.isSuccess) await openPage(PageConfig.SPIRITLUCKYSTAR, star)
    },
  }

  static getInstance(): SendMsg {
    return SendMsg.one
  }

  async send(data: object, path: string): Promise<void> {
    try {
      const domain = ConfigNet_SpiritBaby.getInstance().getDomain(IServerType.SERVER_NORVANE)
      // Awaiting the handler as well brings its rejection to the catch below. `send` therefore
      // resolves even on failure, and a caller can't tell from it whether the request worked.
      await this.dispatchMsg(await mantle.reqProto({ proto: path, reqData: data, domain }))
    } catch (error) {
      console.warn(`${path}------请求数据出错`, error)
    }
  }

  dispatchMsg(reply: Reply): unknown {
    // Looks up the name by its path. A path that is not in the table gives no key and is warned of
    // as `on_undefined`; a known one without a handler, such as `GAMEHOME`, as `on_GAMEHOME`.
    const key = (Object.keys(PROTO_SPIRITBABY) as Key[]).find((name) => PROTO_SPIRITBABY[name] === reply.proto)
    const handler = key && this.handlers[key]
    return handler ? handler(reply) : console.warn('没有这个方法', `on_${key}`)
  }

  private reloadTasks(reply: Reply): void {
    // Needs the pet's id in `Global`, so the pet must have been entered before. The promise may be
    // left alone because `send` catches its own errors.
    if (reply.protoData.data) this.send({ spriteId: Global.spriteInfo.spriteId }, PROTO_SPIRITBABY.TAST_PANEL)
    else console.warn(reply.protoData.message)
  }
}

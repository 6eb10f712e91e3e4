/*
 * Maps each pet request to a path and decides which host it goes to. The hosts are read from the
 * build's settings once, as the module loads, and kept in a table by environment. `setEnv` picks
 * the row of that table and `getDomain` reads it, so the environment has to be set before the
 * first request; until then it is `dev`. One shared instance carries that choice for all callers.
 */
import { IServerType } from '../../core'
import { hostSetting } from '../../core/server/hostSetting'

/** The paths of the pet's requests. `SendMsg` finds the handler of a reply by them. */
export const PROTO_SPIRITBABY = {
  ENTERSPRITE: '/business/v1/park/sprite/enterSprite',
  GETSPRITEINFO: '/business/v1/park/sprite/getSpriteInfo',
  GETSPRITELISTBYUSER: '/business/v1/park/sprite/getSpriteListByUser',
  GETSPRITESEED: '/business/v1/park/sprite/getSpriteSeed',
  GETUSEREQUIPMENT: '/business/v1/park/sprite/getUserEquipment',
  USEEQUIPMENT: '/business/v1/park/sprite/useEquipment',
  FINISHNEWUSERTASK: '/business/v1/park/task/finishNewUserTask',
  activationSpriteSeed: '/business/v1/park/sprite/activationSpriteSeed',
  TAST_PANEL: '/business/v1/park/task/getTaskPanel',
  SENDLUCKYSTAR: '/business/v1/park/task/sendLuckyStar',
  GET_SPIRIT_GROW_UP_CURRENT_MAP: '/business/v1/park/gameGrow/getGameGrowHome',
  GET_SPIRIT_GROW_UP_MAP_DATA: '/business/v1/park/gameGrow/getGameGrowProgress',
  GET_SPIRIT_GROW_UP_VIDEO: '/business/v1/park/gameGrow/homework/video',
  SPIRIT_GROW_UP_PLAY_END: '/business/v1/park/gameGrow/homework/playEnd',
  SPIRIT_GROW_UP_GET_REWARD: '/business/v1/park/gameGrow/homework/getReward',
  SPIRIT_GROW_UP_NEXT_MAP: '/business/v1/park/gameGrow/homework/nextMap',
  SPIRIT_GROW_UP_START_GAME: '/business/v1/park/gameGrow/homework/playStart',
  SPIRIT_GROW_UP_UNLOCK: '/business/v1/park/gameGrow/homework/unLockGrowUserLevel',
  SI_WEI_FENG_BAO: '/business/v1/front/course/getChapterResources',
  GETGAMEBEHAVIOR: '/business/v1/park/gameUser/getGameBehavior',
  SAVEGAMEBEHAVIOR: '/business/v1/park/gameUser/saveGameBehavior',
  GAMEHOME: '/business/v1/park/gameUser/gameHome',
  GETGAMERANK: '/business/v1/park/gameUser/getGameRank',
  PICUREBOOK_READ_RECORD_SPRITE: '/business/v1/front/picture/getViewRecord',
  PICTURE_BOOK_CATEGORY_LIST_SPRITE: '/business/v1/front/picture/categoryList',
  SAVEORUPDATELASTPOINT: '/business/v1/park/gameUser/saveOrUpdateLastPoint',
  SENDGAMEREWARDBYWEEK: '/business/v1/park/gameUser/sendGameRewardByWeek',
  GETFINISHTIME: '/business/v1/park/task/getFinishTime',
}

type Hosts = Record<IServerType, string | undefined>

const host = (name: string) => hostSetting(`VITE_PET_HOST_${name}`)
/**
 * The values of `IServerType` become both the keys of the record and, for `pre`, the end of the
 * setting's name: `SERVER_NORVANE` is read from `VITE_PET_HOST_PRE_SERVER_NORVANE`.
 */
const eachKind = (of: (kind: IServerType) => string | undefined) =>
  Object.fromEntries(Object.values(IServerType).map((kind) => [kind, of(kind)])) as Hosts

/**
 * `prod` repeats one host for each kind, yet stays a record, so an unknown kind gets the whole
 * record there as it does in `pre`. `uat` and `dev` are plain values that ignore the kind.
 */
const hosts: Record<string, string | Hosts | undefined> = {
  prod: eachKind(() => host('PROD')),
  pre: eachKind((kind) => host(`PRE_${kind}`)),
  uat: host('UAT'),
  dev: host('DEV'),
}

/** The pet's servers are its own where the build names them. */
export class ConfigNet_SpiritBaby {
  private static readonly one = new ConfigNet_SpiritBaby()
  readonly PROTO_SPIRITBABY = PROTO_SPIRITBABY
  env = 'dev'

  static getInstance(): ConfigNet_SpiritBaby {
    return ConfigNet_SpiritBaby.one
  }

  setEnv(name: string): void {
    this.env = name
  }

  /** Undefined where the pet has no host of its own: the request then goes to the app's server. */
  getDomain(kind: IServerType): string | undefined
  /** For an unknown kind: all hosts, where each kind has its own. */
  getDomain(other?: unknown): string | Hosts | undefined
  getDomain(kind: unknown): string | Hosts | undefined {
    // An environment without a row, such as `gray`, yields undefined, which falls through to the
    // last branch. `Object.hasOwn` keeps inherited names such as `toString` from counting as a
    // kind.
    const found = hosts[this.env]
    return typeof found === 'object' && Object.hasOwn(found, String(kind)) ? found[kind as IServerType] : found
  }
}

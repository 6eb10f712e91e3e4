import { type Asking, IServerType } from '../../core'
import { mantle } from '../../framework'
import { ConfigNet_SpiritBaby, PROTO_SPIRITBABY } from './ConfigNet_SpiritBaby'
import type { EnterReply, Equipment, GameLevelItem, SpriteInfo, TaskInfo, UserAssets } from './Global'

export interface TaskPanel {
  spriteInfo: SpriteInfo
  spriteShowInfo: object
  taskInfoList: TaskInfo[] | null
  userAssets: UserAssets
  /** The praise, when a batch of tasks has just been completed. */
  finishMsg?: string | null
  /** Which batch of the day it was. */
  dailyRounds: number
}

export interface FinishTime {
  /** "hh:mm:ss"; nothing when the next tasks are there. */
  finishLeftoverTime?: string | null
}

export interface GameResult {
  gameConfigId: number
  score: number
  status: number
  bestMark: number
  /** What the child has won for its pet. */
  equipmentId?: number
}

export interface ArenaHomeInfo {
  totalScore: number
  ifAchieveRewards: boolean
  ifSendRewards: boolean
}

export interface ArenaRankEntry {
  rankingNum: number
  userId: number
  userName: string
  totalScore: number
}

export interface WeeklyRankReward {
  rankingNum: number
  gameReward?: { rewardCount: number }[]
}

/** Asks the pet's server. Rejects when the server refuses. */
export async function askPet<Data>(proto: string, reqData: object = {}, asking?: Asking): Promise<Data> {
  const domain = ConfigNet_SpiritBaby.getInstance().getDomain(IServerType.SERVER_NORVANE)
  const { protoData } = await mantle.reqProto<Data>({ proto, reqData: { ...reqData }, domain, ...asking })
  return protoData.data as Data
}

const P = PROTO_SPIRITBABY

export const enterSprite = () => askPet<EnterReply>(P.ENTERSPRITE)
export const getTaskPanel = () => askPet<TaskPanel>(P.TAST_PANEL)
/** A new child has no items, and the server may answer null then. */
export const getUserEquipment = async () => (await askPet<Equipment[] | null>(P.GETUSEREQUIPMENT)) ?? []
export const useEquipment = (use: { counts: number; equipmentId: number | string; spriteId: number }) =>
  askPet(P.USEEQUIPMENT, use)
export const finishNewUserTask = () => askPet(P.FINISHNEWUSERTASK, { taskId: 1 })
export const activationSpriteSeed = (seed: object) => askPet(P.activationSpriteSeed, seed)
export const getFinishTime = async () => (await askPet<FinishTime | null>(P.GETFINISHTIME)) ?? {}

export const getGameBehavior = (game: { gameId: number }, asking?: Asking) =>
  askPet<GameLevelItem[]>(P.GETGAMEBEHAVIOR, game, asking)
export const saveGameBehavior = (result: GameResult) => askPet(P.SAVEGAMEBEHAVIOR, result)
export const saveOrUpdateLastPoint = (level: { gameId: number; gameConfigId: number }) =>
  askPet(P.SAVEORUPDATELASTPOINT, level, { loading: false })
export const gameHome = () => askPet<ArenaHomeInfo>(P.GAMEHOME)
export const getGameRank = () =>
  askPet<{ currentUser: ArenaRankEntry | null; userList: ArenaRankEntry[] }>(P.GETGAMERANK, { gameId: 0, limit: 100 })
export const sendGameRewardByWeek = () => askPet<WeeklyRankReward>(P.SENDGAMEREWARDBYWEEK, { gameId: 0 })

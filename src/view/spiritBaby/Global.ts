import type { TaskPanel } from './requests'

/** The level's span of experience. */
export interface SpriteLevel {
  level: number
  minExperience: number
  maxExperience: number
}

export interface SpriteInfo {
  spriteId: number
  /** 1 to 4 a seedling, 5 to 8 grown. */
  level: number
  experience: number
  /** The pet has finished growing. */
  ifFinish: boolean
  spriteLevel: SpriteLevel
}

export interface TaskInfo {
  taskId: number
  isFinish: boolean
  /** The task is open now. */
  isShow: boolean
  /** Ids of the items that serve the task, and how many of each the child has, parted by commas. */
  equipments: string
  equipmentCounts: string
}

export interface UserAssets {
  golds: number
  spriteSeedCount: number
}

export interface EnterReply {
  spriteInfo?: SpriteInfo
  userAssets?: UserAssets
  /** The first seed is still to be planted. */
  ifNewUserTask?: boolean
  nowTime?: string
}

export interface Equipment {
  equipmentId: number
  counts: number
  equipmentInfo?: { equipmentType: number }
}

/** One level of a game in the arena. */
export interface GameLevelItem {
  gameId: number
  gameConfigId: number
  gameLevel: number
  gameLevelName: string
  gameLevelCode: string
  /** The score rule, as JSON text. */
  config: string
  /** Null until the level has been played. */
  score: number | null
  bestMark: number
  unlock: boolean
  ifLastPoint: boolean
}

const initial = () => ({
  spriteInfo: {} as SpriteInfo,
  /** Null makes the garden ask for the pet anew. */
  spriteDto: {} as EnterReply | null,
  spriteShowInfo: {} as object,
  userAssets: {} as UserAssets,
  taskInfoList: [] as TaskInfo[],
  spriteLevel: {} as SpriteLevel,
  spriteTaskPanel: {} as object,
  /** The batch of tasks that has yet to be praised, and the answer that reported it done. */
  batch: {} as { done?: TaskPanel },
  watch_gameInfo: {} as GameLevelItem,
  userEuipment: [] as Equipment[],
  /** The arena has no item for the child to win. */
  IsGetItem: false,
  /** The item that the child can win in the arena. */
  saveGetItemId: -1,
  /** The arena's open card: 0 sudoku, 1 observation games, 2 calculation. */
  saveRamdomIndex: -1,
  /** The arena shows by an animation how the open card is drawn. */
  saveBackBool: true,
})

let owner: unknown

/** What the arena's pages need when they come back after a restart. */
export interface Errand {
  /** The child who is to win the item. */
  owner?: unknown
  saveGetItemId: number
  saveRamdomIndex: number
  IsGetItem: boolean
}

/** What the pet's scenes, the map and the arena hand to one another. It outlives their pages. */
export const Global = {
  ...initial(),

  reset(): void {
    Global.spriteInfo = {} as SpriteInfo
    Global.spriteDto = {}
  },

  /** Forgets all about the pet of another child. */
  belongTo(user: unknown): void {
    if (user !== owner) Object.assign(Global, initial())
    owner = user
  },

  get errand(): Errand {
    const { saveGetItemId, saveRamdomIndex, IsGetItem } = Global
    return { owner, saveGetItemId, saveRamdomIndex, IsGetItem }
  },
  set errand({ owner: child, ...errand }) {
    owner = child
    Object.assign(Global, errand)
  },

  /** Stores what the server tells on entering. */
  enter(reply: EnterReply | undefined): void {
    Global.spriteDto = reply ?? {}
    const { spriteInfo, userAssets } = Global.spriteDto
    if (!spriteInfo) return
    Global.spriteInfo = spriteInfo
    if (spriteInfo.spriteLevel) Global.spriteLevel = spriteInfo.spriteLevel
    if (userAssets) Global.userAssets = userAssets
  },
}

import type { Asking, ChapterResource } from '../../../core'
import { PROTO_SPIRITBABY as P } from '../ConfigNet_SpiritBaby'
import { askPet } from '../requests'

export enum STATUS {
  LOCK,
  UNLOCK,
  PASS,
}

export enum REWARD {
  NONE,
  READY,
  OPENED,
}

export interface GrowLevel {
  id: number
  level: number
  olCnId: number
  status: STATUS
  /** Hearts earned. */
  bestMark: number
  /** State of the box behind the level; told on the second level of each pair. */
  rewardStatus: REWARD
}

export interface GrowMap {
  mapName: string
  mapCode: string
  /** The start video plays by itself. */
  isGuideVideo: boolean
  /** The levels that the child has reached. */
  levels?: GrowLevel[]
}

interface LevelEnd {
  ifRedo: boolean
  bestMark: number
  startTime: unknown
  endTime: unknown
  id: number
  level: number
  status: number
}

/** A child who has never been on a map begins with the first. */
export const getCurrentMap = async () =>
  (await askPet<{ mapCode: string } | null>(P.GET_SPIRIT_GROW_UP_CURRENT_MAP)) ?? { mapCode: '1' }
/** Null, or a map without levels, until they are unlocked. */
export const getMap = () => askPet<GrowMap | null>(P.GET_SPIRIT_GROW_UP_MAP_DATA)
export const openNextMap = () => askPet<boolean>(P.SPIRIT_GROW_UP_NEXT_MAP)
export const unlockLevels = () => askPet(`${P.SPIRIT_GROW_UP_UNLOCK}/true`)
export const getVideos = (asking?: Asking) =>
  askPet<{ nurseryUrl?: string; primaryUrl?: string }>(P.GET_SPIRIT_GROW_UP_VIDEO, {}, asking)
export const startLevel = (level: { id: number }) =>
  askPet<{ chapterInfo: { resourceCode: string; courseVersion: string } }>(P.SPIRIT_GROW_UP_START_GAME, level)
export const endLevel = (end: LevelEnd) => askPet(P.SPIRIT_GROW_UP_PLAY_END, end)
export const getReward = (box: { id: number }) => askPet(P.SPIRIT_GROW_UP_GET_REWARD, box)
export const getChapters = (chapter: { resourceCode: string; courseVersion: string }) =>
  askPet<ChapterResource[] | null>(P.SI_WEI_FENG_BAO, chapter)

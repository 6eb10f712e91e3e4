import { load, PROTO, request } from '../../../core'
import type { ReadingRecord } from '../../common/pictureBooks'

/** How a picture book is opened. Any other value reads like a free one. */
export enum UNLOCK_TYPE {
  FREE = 1,
  GOLDS = 2,
  /** By the daily sign-in as long as that lasts, for coins afterwards. */
  SIGN = 4,
}

/** The page that opened the achievements of a book. */
export const FROM = { PLAY: 'PictureBookPlay', ACHIEVEMENT: 'PictureBookAchievement' } as const

/** The thinking abilities as the server numbers them. */
export const ABILITY_ID = {
  OBSERVE: 0,
  JUDGE: 2,
  CALCULATE: 4,
  HAND: 6,
  LANGUAGE: 8,
  MEMORY: 10,
  SPACE: 11,
  LOGICAL_REASONING: 12,
} as const

/** What a book trains: an ability's number and the book's points, 0 to 10. */
export interface AbilityScore {
  id: number | string
  score?: number | string
}

/** One book, handed from page to page. */
export interface BookRecord {
  id: number
  name: string
  summary: string
  knowledge: string
  subCategoryName: string
  age: number | string
  readTime: number | string
  coverUrl: string
  unlockType: number | string
  /** Price in coins. */
  unlockIntegral: number
  /** The child has unlocked it for good, by coins or by the sign-in. */
  ifCoinUnlock: boolean
  pictureBookResourceUrl: string
  /** Names the folder of the package. */
  pictureBookResourceCode: string
  resourceMd5: string
  /** JSON text until a page has read it. */
  thinkAbility?: string | AbilityScore[]
  /** No longer offered. */
  down?: boolean
  /** Where the package lies; the reader writes it. */
  resourceDir?: string
}

/** A book among others of its category. */
export interface BookEntry {
  id: number
  name: string
  coverUrl?: string
  /** The child has read it to its end. */
  ifRead?: boolean
  download?: boolean
  unlockType?: number
}

/** What reader, finish page and quiz are opened with. */
export interface BookParams {
  data: BookRecord
  recordData?: ReadingRecord
  /** The page at which the book lies open, also after a restart. */
  page?: number
}

export const requestBook = (page: { readonly destroyed: boolean }, id?: number): Promise<BookRecord | undefined> =>
  load(page, request<BookRecord>(PROTO.PICUREBOOK_DETAIL, { id }), { failed: '请求绘本详情失败，请重试' })

/** The server sends the scores as text; one that can't be read counts as none. */
export function readAbilities(book: BookRecord): void {
  if (typeof book.thinkAbility !== 'string') return
  try {
    const scores: unknown = JSON.parse(book.thinkAbility)
    book.thinkAbility = Array.isArray(scores) ? scores : undefined
  } catch {
    book.thinkAbility = undefined
  }
}

/** A card won, or still to win, with a book's questions. */
export interface Reward {
  cardUrl?: string
  get?: boolean
}

/** What a child has won with a book. */
export interface BookAchievement {
  pictureBookId: number
  pictureBookName: string
  coverUrl?: string
  ifRead?: boolean
  picRewardOwnCount: number
  picRewardTotalCount: number
  /** Per cent of the children who have won less. */
  percentage?: number
  achievementDetailList?: Reward[]
}

export interface AchievementParams {
  from: string
  data?: BookAchievement | null
}

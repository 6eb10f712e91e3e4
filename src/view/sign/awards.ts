/*
 * Turns the flat fields of a sign-in day into `Award` records for the map's cards and the reward
 * popup. Days count from 1.
 */
import { E_TYPE_DATA, GlobalDataCenter, type SignDay } from '../../core'

export const dir = 'pages/sign/image'

export const BOOK = 1
export const STORY = 2
const COINS = 4

export interface Award {
  awardId: number | string
  awardType: number
  awardUrl: string
  awardName: string
  awardNum: number
}

export const awardOf = (day: SignDay, place: 'first' | 'second'): Award => {
  const of = <T>(field: string) => day[`${place}Award${field}`] as T
  // A missing or unreadable type becomes 0, which `awardsOf` drops.
  const awardType = Number(of('Type')) || 0
  const coins = awardType === COINS
  return {
    awardId: of('Id'),
    awardType,
    awardUrl: coins ? `${dir}/jinbi.png` : of('Url'),
    awardName: coins ? '金币' : of('Name'),
    awardNum: of('Num'),
  }
}

/** The first and the second, as far as the day has them. */
export const awardsOf = (day: SignDay): Award[] =>
  [awardOf(day, 'first'), awardOf(day, 'second')].filter(({ awardType }) => awardType > 0)

/**
 * Day 1 reads entry 0; day 0 or a day beyond the data gives an empty object, hence no awards.
 */
export const signDay = (day: number): SignDay =>
  GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA, 'signData')?.[day - 1] ?? {}

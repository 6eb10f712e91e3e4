/*
 * Holds the user's stars, coins and other counts, and fetches them through `refresh`, which stores
 * the reply in this same record or rejects.
 */
import { ConfigNet, IServerType } from '../../server/ConfigNet'
import { PROTO } from '../../server/paths'
import { BaseVO, kept } from './BaseVO'
import { refresh } from './refresh'

/**
 * `reset` sets stars and golds to 0, while the `kept` counts stay.
 */
const fields = {
  /** Earned in lessons. */
  stars: 0,
  /** Coins. */
  golds: 0,
  arenaScore: kept<number>(),
  arenaTicket: kept<number>(),
  spriteCount: kept<number>(),
  spriteSeedCount: kept<number>(),
}
export type AssetsRecord = typeof fields

export class Assets extends BaseVO<AssetsRecord> {
  constructor() {
    super(fields)
  }

  updateModel(): Promise<Partial<AssetsRecord>> {
    return refresh(this, 'Assets-更新数据模型-请求用户资产', {
      proto: PROTO.ASSESTS,
      domain: ConfigNet.getInstance().getDomain(IServerType.SERVER_NORVANE),
    })
  }
}

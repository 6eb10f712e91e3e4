/*
 * Serves the levels of three games and keeps each child's best result for each level.
 * saveGameBehavior writes the results, and getGameBehavior, gameHome and getGameRank read that
 * same map, so unlocked levels, total and rank all follow from one record. The weekly reward and
 * the last level visited are separate fields of the same per-child state.
 */
import { answer, perUser, refuse } from './answers'
import { assets } from './assets'
import { give } from './pet'
import { profile } from './user'

/** Points fall from the first to the last second of a topic. */
const ruleOver = (Tmin: number, Tmax: number): string =>
  JSON.stringify({ S1: 'Smax-(Smax-Smin)*(Time-Tmin)/(Tmax-Tmin)', Smax: 100, Smin: 20, Tmax, Tmin })

/** By the game's number: its levels' codes, and how their topics are scored. */
const games: Record<number, { codes: readonly string[]; config: string }> = {
  1: {
    // biome-ignore format: a line a stretch
    codes: [
      'three_1_3', 'four_1_4', 'sawtooth_1_3', 'oddeven_1_3', 'inequality_1_3',
      'four_2_4', 'inequality_2_4', 'sawtooth_2_4', 'oddeven_2_4', 'five_2_5',
      'killer_3_4', 'sawtooth_3_5', 'inequality_3_5', 'six_2_6', 'killer_4_6',
    ],
    config: ruleOver(30, 180),
  },
  3: {
    codes: Array.from({ length: 9 }, (_, i) => `${i + 1}`),
    config: JSON.stringify({
      eval: JSON.stringify(['Smax*N/15', 'Smax*N*9/150', 'Smax*N*8/150']),
      scope: JSON.stringify(['0-180', '181-400', '401-1200']),
      Smax: 450,
    }),
  },
  2: { codes: Array.from({ length: 20 }, (_, i) => `${i + 1}`), config: ruleOver(10, 60) },
}

/**
 * The best values so far for one level. Each is raised on its own, so the two may come from
 * different rounds.
 */
interface Result {
  score: number
  bestMark: number
}

const arena = perUser(() => ({
  results: new Map<number, Result>(),
  last: new Map<number, number>(),
  /** The child has been given last week's reward. */
  rewarded: false,
}))

const scoreOf = (results: Map<number, Result>) => [...results.values()].reduce((sum, { score }) => sum + score, 0)

answer<{ gameId: number }>('/business/v1/park/gameUser/getGameBehavior', ({ gameId }, user) => {
  const { results, last } = arena(user)
  // An unknown game number gives no codes and so an empty list, not an error.
  const { codes = [], config } = games[gameId] ?? {}
  return codes.map((gameLevelCode, i) => {
    const gameLevel = i + 1
    // Level 4 of game 3 becomes 304. Ids within a game are consecutive, which the unlock check
    // relies on when it looks at the score of gameConfigId - 1.
    const gameConfigId = gameId * 100 + gameLevel
    const { score, bestMark } = results.get(gameConfigId) ?? { score: 0, bestMark: 0 }
    return {
      gameId,
      gameConfigId,
      gameLevel,
      gameLevelName: `第${gameLevel}关`,
      gameLevelCode,
      config,
      score,
      bestMark,
      unlock: i === 0 || (results.get(gameConfigId - 1)?.score ?? 0) > 0,
      ifLastPoint: last.get(gameId) === gameConfigId,
    }
  })
})

answer<Result & { gameConfigId: number; equipmentId?: number }>(
  '/business/v1/park/gameUser/saveGameBehavior',
  ({ gameConfigId, score, bestMark, equipmentId }, user) => {
    if (!gameConfigId) throw refuse(500, '没有这个关卡')
    const { results } = arena(user)
    const best = results.get(gameConfigId)
    // A worse replay changes nothing: after a score of 80, one of 60 leaves 80.
    results.set(gameConfigId, {
      score: Math.max(score, best?.score ?? 0),
      bestMark: Math.max(bestMark, best?.bestMark ?? 0),
    })
    if (equipmentId && equipmentId > 0) give(user, equipmentId)
    return null
  },
)

answer<{ gameId: number; gameConfigId: number }>(
  '/business/v1/park/gameUser/saveOrUpdateLastPoint',
  ({ gameId, gameConfigId }, user) => {
    // One level is kept for each game, so ifLastPoint holds for at most one level of a game.
    arena(user).last.set(gameId, gameConfigId)
    return null
  },
)

answer('/business/v1/park/gameUser/gameHome', (_, user) => {
  const { results, rewarded } = arena(user)
  return { totalScore: scoreOf(results), ifAchieveRewards: true, ifSendRewards: rewarded }
})

/** In coins. */
const REWARD = 50

answer('/business/v1/park/gameUser/sendGameRewardByWeek', (_, user) => {
  const state = arena(user)
  // Checked before the flag and the coins change, so a second claim is refused and adds nothing.
  if (state.rewarded) throw refuse(500, '奖励已经领取过了')
  state.rewarded = true
  assets(user).golds += REWARD
  return { rankingNum: 3, gameReward: [{ rewardCount: REWARD }] }
})

const names = ['乐乐', '朵朵', '豆豆', '安安', '小宝', '天天', '果果', '米粒', '悠悠', '可可', '阳阳', '糖糖']

answer('/business/v1/park/gameUser/getGameRank', (_, user) => {
  const own = profile(user)
  // Scores fall in steps of 33 from 4000 to 73. The twelve names repeat with a number, so index 12
  // is 乐乐2.
  const others = Array.from({ length: 120 }, (_, i) => ({
    userId: 1000 + i,
    userName: `${names[i % names.length]}${i < names.length ? '' : Math.floor(i / names.length) + 1}`,
    totalScore: 4000 - i * 33,
  }))
  const me = { userId: own.userId, userName: own.userName, totalScore: scoreOf(arena(user).results) }
  // Ranks are numbered after sorting. The sort is stable and the child is added last, so on a tie
  // it stands below the others; with a total of 0 it is 121st.
  const all = [...others, me]
    .sort((a, b) => b.totalScore - a.totalScore)
    .map((entry, i) => ({ ...entry, rankingNum: i + 1 }))
  // Looked up before the cut to 100, so a child in place 121 still learns its rank.
  return { currentUser: all.find(({ userId }) => userId === me.userId), userList: all.slice(0, 100) }
})

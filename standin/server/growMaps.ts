import { answer, perUser, refuse } from './answers'
import { giveSeed, wantsSeed } from './pet'

const names = ['第一章 青青草地', '第二章 蓝蓝海底']
const PAIRS = 4

enum Status {
  LOCK,
  UNLOCK,
  PASS,
}

enum Reward {
  NONE,
  READY,
  OPENED,
}

/** The first one comes again after the last, with new lessons. */
const maps = perUser(() => ({ map: 0, watched: false, levels: newPair(0, 0) }))

/** Two lessons and the box behind them. */
function newPair(map: number, pair: number) {
  return [0, 1].map((i) => {
    const level = pair * 2 + i + 1
    const id = (map + 1) * 100 + level
    return { id, level, olCnId: 5000 + id, status: Status.LOCK, bestMark: 0, learned: false, rewardStatus: Reward.NONE }
  })
}

const codeOf = (map: number) => String((map % names.length) + 1)

answer('/business/v1/park/gameGrow/getGameGrowHome', (_, user) => ({ mapCode: codeOf(maps(user).map) }))

answer('/business/v1/park/gameGrow/getGameGrowProgress', (_, user) => {
  const state = maps(user)
  const { map, levels } = state
  const next = levels.find(({ status }) => status !== Status.PASS)
  if (next && wantsSeed(user)) next.status = Status.UNLOCK
  const isGuideVideo = !state.watched
  state.watched = true
  return { mapName: names[map % names.length], mapCode: codeOf(map), isGuideVideo, levels }
})

answer('/business/v1/park/gameGrow/homework/unLockGrowUserLevel/true', () => null)

answer('/business/v1/park/gameGrow/homework/video', () => ({
  nurseryUrl: '/lessons/video/grow_start.mp4',
  primaryUrl: '/lessons/video/grow_end.mp4',
}))

answer('/business/v1/park/gameGrow/homework/playStart', () => ({
  chapterInfo: { resourceCode: 'S1-U1-L1-JJ', courseVersion: '1' },
}))

interface Played {
  id: number
  bestMark: number
  status: Status
}

answer<Played>('/business/v1/park/gameGrow/homework/playEnd', ({ id, bestMark, status }, user) => {
  const { levels } = maps(user)
  const level = levels.find((one) => one.id === id)
  if (!level) throw refuse(500, '没有这个关卡')
  level.status = Math.max(level.status, status)
  level.learned = true
  level.bestMark = Math.max(level.bestMark, bestMark)
  const pair = levels.slice(-2)
  if (pair.every((one) => one.bestMark === 3)) pair[1]!.rewardStatus ||= Reward.READY
  return null
})

answer<{ id: number }>('/business/v1/park/gameGrow/homework/getReward', ({ id }, user) => {
  const { map, levels } = maps(user)
  const level = levels.find((one) => one.id === id)
  if (level?.rewardStatus !== Reward.READY) throw refuse(500, '宝箱还不能打开')
  level.rewardStatus = Reward.OPENED
  giveSeed(user)
  if (levels.length < PAIRS * 2) levels.push(...newPair(map, levels.length / 2))
  return null
})

answer('/business/v1/park/gameGrow/homework/nextMap', (_, user) => {
  const state = maps(user)
  const { map, levels } = state
  const done = levels.length === PAIRS * 2 && levels.at(-1)!.rewardStatus === Reward.OPENED
  if (!done) return false
  Object.assign(state, { map: map + 1, watched: false, levels: newPair(map + 1, 0) })
  return true
})

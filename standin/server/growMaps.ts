/*
 * Leads a child through maps of eight levels, handed out one at a time. unLockGrowUserLevel adds
 * the first level; playEnd adds the next after an odd level is passed, and getReward after the box
 * of an even one is opened. nextMap starts the following map once the eighth box is open. A level
 * is appended only behind a passed one, so at most the newest is not passed yet.
 */
import { answer, perUser, refuse } from './answers'
import { giveSeed, wantsSeed } from './pet'

const names = ['第一章 青青草地', '第二章 蓝蓝海底']
const LAST = 8

/**
 * The numbers must rise with progress, because playEnd keeps the larger of the old and the
 * reported status.
 */
enum Status {
  LOCK,
  UNLOCK,
  PASS,
}

/**
 * NONE must stay 0: playEnd sets READY with ||=, which leaves an opened box as it is.
 */
enum Reward {
  NONE,
  READY,
  OPENED,
}

interface Level {
  id: number
  level: number
  olCnId: number
  status: Status
  bestMark: number
  learned: boolean
  /** Of the box behind every second level. */
  rewardStatus: Reward
}

/** The first map comes again after the last, with new lessons. `levels` are those that the child has reached. */
const maps = perUser(() => ({ map: 0, watched: false, levels: [] as Level[] }))

function reachNext({ map, levels }: ReturnType<typeof maps>): void {
  // getReward also calls this after the eighth box, when nothing may be added, since nextMap
  // expects exactly eight levels.
  if (levels.length === LAST) return
  const level = levels.length + 1
  // Level 3 of the second map, where map is 1, gets 203. The counter keeps growing when maps
  // repeat, so ids are not reused.
  const id = (map + 1) * 100 + level
  const olCnId = 5000 + id
  levels.push({ id, level, olCnId, status: Status.LOCK, bestMark: 0, learned: false, rewardStatus: Reward.NONE })
}

const codeOf = (map: number) => String((map % names.length) + 1)

/** A child who has never been there is on no map. */
answer('/business/v1/park/gameGrow/getGameGrowHome', (_, user) => {
  const { map, levels } = maps(user)
  // Just after nextMap the list is empty, but map is above 0, so the child still counts as being
  // on a map.
  return map || levels.length ? { mapCode: codeOf(map) } : null
})

answer('/business/v1/park/gameGrow/getGameGrowProgress', (_, user) => {
  const state = maps(user)
  const { map, levels } = state
  if (!levels.length) return null
  const next = levels.find(({ status }) => status !== Status.PASS)
  // Reading the progress is what unlocks a level, and only while wantsSeed holds.
  if (next && wantsSeed(user)) next.status = Status.UNLOCK
  // Read before the flag is set, so the guide video is announced once for each map.
  const isGuideVideo = !state.watched
  state.watched = true
  return { mapName: names[map % names.length], mapCode: codeOf(map), isGuideVideo, levels }
})

answer('/business/v1/park/gameGrow/homework/unLockGrowUserLevel/true', (_, user) => {
  const state = maps(user)
  if (!state.levels.length) reachNext(state)
  return null
})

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
  const state = maps(user)
  const level = state.levels.find((one) => one.id === id)
  if (!level) throw refuse(500, '没有这个关卡')
  level.status = Math.max(level.status, status)
  level.learned = true
  level.bestMark = Math.max(level.bestMark, bestMark)
  // Replaying an older level must not append another one.
  if (level !== state.levels.at(-1) || level.status !== Status.PASS) return null
  if (level.level % 2) reachNext(state)
  else level.rewardStatus ||= Reward.READY
  return null
})

answer<{ id: number }>('/business/v1/park/gameGrow/homework/getReward', ({ id }, user) => {
  const state = maps(user)
  const level = state.levels.find((one) => one.id === id)
  // An unknown id gives undefined here and is refused in the same way.
  if (level?.rewardStatus !== Reward.READY) throw refuse(500, '宝箱还不能打开')
  level.rewardStatus = Reward.OPENED
  giveSeed(user)
  reachNext(state)
  return null
})

answer('/business/v1/park/gameGrow/homework/nextMap', (_, user) => {
  const state = maps(user)
  const { map, levels } = state
  const done = levels.length === LAST && levels.at(-1)!.rewardStatus === Reward.OPENED
  if (!done) return false
  // Written into the state object, since map and levels above are only local names.
  Object.assign(state, { map: map + 1, watched: false, levels: [] })
  return true
})

/*
 * Supplies the racing game with opponents, rankings and results. The other racers aren't stored:
 * `person` computes them from their ids, so the rankings show the same ones at every request. Only
 * the child's level, experience and best times are kept per user; `victory/settle` writes them,
 * and the rankings and `getBestGrade` read them. A grade is a time, so the lower one wins.
 */
import { answer, perUser, type User } from './answers'
import { EVENT, events } from './events'
import { profile } from './user'

const names = [
  '乐乐', '朵朵', '豆豆', '安安', '小宝', '天天', '果果', '米粒', '悠悠', '可可', '阳阳', '糖糖', '晨晨', '多多', '萌萌',
  '浩浩', '佳佳', '小树', '西西', '嘟嘟', '念念', '小雨', '团团', '石头', '壮壮', '丫丫', '叮当', '小北', '优优', '球球',
] // biome-ignore format: a list

const CLASS = 112
/**
 * With the child the class has thirty.
 */
const CLASSMATES = 29
const EXPERIENCE = 100
/** Seconds of a good race. */
const BEST = 95

/**
 * Remainders of the id spread the values: id 29 gets sex 2, level 3 and experience 29 * 17 % 100 =
 * 93. The caller may pass rank 0 where the place isn't known yet.
 */
const person = (id: number, classId: number, rank: number, grade: number | null) => ({
  id,
  userId: 10_000 + id,
  classId,
  ifAi: 1,
  userName: names[id % names.length]!,
  sex: 1 + (id % 2),
  gameLevel: 1 + (id % 9),
  gameExperience: (id * 17) % EXPERIENCE,
  needExperience: EXPERIENCE,
  userHeadImage: '',
  grade,
  rank,
})

const racers = perUser(() => ({ level: 1, experience: 0, passed: 0, best: new Map<number, number>() }))

type Racer = ReturnType<typeof racers>

/**
 * Null means no race yet; `Math.min` of nothing would give Infinity.
 */
const bestOf = ({ best }: Racer) => (best.size ? Math.min(...best.values()) : null)

/** The class with the child in it, by their best times. */
const ranked = (user: User, count: number) => {
  const racer = racers(user)
  const { userId, userName, sex } = profile(user)
  const grade = bestOf(racer)
  // The first 29 belong to the child's class, the rest to classes 113 to 119. Times go up in steps
  // of four: 95, 99, 103.
  const others = Array.from({ length: count }, (_, i) =>
    person(i + 1, i < CLASSMATES ? CLASS : CLASS + 1 + (i % 7), 0, BEST + i * 4),
  )
  // Id 500 stays clear of the others, who number at most 60. The child's own values must follow
  // the spread, or the computed ones would win.
  const me = {
    ...person(500, CLASS, 0, grade),
    userId,
    userName,
    sex,
    ifAi: 0,
    gameLevel: racer.level,
    gameExperience: racer.experience,
  }
  // Only the child can lack a grade, and Infinity puts it last. On a tie it stays behind the other
  // racer, since the sort is stable.
  return [...others, me]
    .sort((a, b) => (a.grade ?? Infinity) - (b.grade ?? Infinity))
    .map((one, i) => ({ ...one, rank: i + 1 }))
}

answer('/business/v1/quibo/common/config/getOneByCode', () => ({
  meetingGameConfigVO: {
    aiAnswerRateLeads3MoreNum: 20,
    aiAnswerRateLeads2Num: 35,
    aiAnswerRateLeads1Num: 50,
    aiAnswerRateLeads0Num: 65,
    aiAnswerRateBehind1Num: 75,
    aiAnswerRateBehind2Num: 85,
    aiAnswerRateBehind3MoreNum: 95,
    aiAnswerErrorStayTime: 2,
  },
}))

answer('/business/v1/meeting/getMeetingIndexData', (_, user) => ({
  classId: CLASS,
  className: '第112期 企鹅班',
  userId: profile(user).userId,
  passPoint: racers(user).passed,
}))

answer('/business/v1/meeting/getClassUser', (_, user) => ranked(user, CLASSMATES))
answer('/business/v1/meeting/getFullServiceUser', (_, user) => ranked(user, 60))

answer('/business/v1/front/user-event-log/getMeetingWelcomeEventLog', (_, user) => events(user).has(EVENT.WELCOMED))

answer<{ userNames?: string[] }>('/business/v1/meeting/getRandomClassAIUser', ({ userNames = [] }) => {
  const free = names.map((_, id) => id).filter((id) => !userNames.includes(names[id]!))
  // When all names are taken, the first one is used again.
  const id = free[Math.floor(Math.random() * free.length)] ?? 0
  // Adding 30, the number of names, changes the id but keeps the name that was found free.
  return person(id + 30, CLASS + (id % 3), 0, BEST + id)
})

answer<{ grade: number; passPoint: number; rank: number }>(
  '/business/v1/meeting/victory/settle',
  ({ grade, passPoint, rank }, user) => {
    const racer = racers(user)
    const best = racer.best.get(passPoint)
    racer.passed = Math.max(racer.passed, passPoint)
    racer.best.set(passPoint, Math.min(best ?? grade, grade))
    // First place earns 75 and sixth nothing. As a win never brings a whole level's 100, one
    // subtraction below is enough: 99 + 75 leaves 74.
    racer.experience += 90 - rank * 15
    if (racer.experience >= EXPERIENCE) {
      racer.experience -= EXPERIENCE
      racer.level++
    }
    return { gameLevel: racer.level, gameExperience: racer.experience, needExperience: EXPERIENCE }
  },
)

answer<{ gameConfigId: number }>(
  '/business/v1/meeting/complete/getBestGrade',
  ({ gameConfigId }, user) => racers(user).best.get(gameConfigId) ?? null,
)

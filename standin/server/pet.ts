import { answer, perUser, refuse, type User } from './answers'
import { assets } from './assets'
import { dateText } from './time'

/** Seconds until the next tasks come: PET_WAIT=5 npm start raises a pet within minutes. */
const WAIT = Number(process.env.PET_WAIT ?? 60)

const PER_TASK = 10
const LAST_LEVEL = 8
const GOLD = 5

interface Kind {
  id: number
  name: string
  items: readonly number[]
}

// biome-ignore format: a table
const kinds: readonly Kind[] = [
  { id: 2, name: '给精灵浇水', items: [1] },
  { id: 3, name: '给精灵除虫', items: [2] },
  { id: 4, name: '给精灵施肥', items: [3] },
  { id: 5, name: '喂精灵水果', items: [4, 5, 6] },
  { id: 6, name: '喂精灵蔬菜', items: [7, 8, 9] },
  { id: 7, name: '给精灵喝饮料', items: [10, 11, 12] },
  { id: 8, name: '给精灵洗澡', items: [14] },
  { id: 9, name: '给精灵刷牙', items: [13] },
  { id: 10, name: '给精灵洗头', items: [15] },
]

/** What each level asks for, by task. */
const batches: readonly (readonly number[])[] = [
  [2, 3, 4],
  [2, 4, 3],
  [3, 2, 4],
  [4, 2, 3],
  [5, 8, 7],
  [6, 9, 5],
  [7, 10, 6],
  [5, 9, 8],
]

const newPet = (spriteId: number) => ({
  spriteId,
  level: 1,
  experience: 0,
  finished: false,
  /** Tasks done of the level's batch. */
  done: 0,
  /** When the next batch may begin. */
  next: 0,
  round: 0,
  message: '',
  told: 1,
})

const pets = perUser((user) => ({
  purse: assets(user),
  newUser: true,
  items: new Map<number, number>(),
  pet: newPet(1),
}))

type State = ReturnType<typeof pets>

/** Whether the child needs a seed: its pet has reached the end, and no seed is left. */
export const wantsSeed = (user: User): boolean => {
  const { pet, purse } = pets(user)
  return pet.finished && !purse.spriteSeedCount
}

export const giveSeed = (user: User): void => {
  assets(user).spriteSeedCount++
}

export const give = (user: User, item: number): void => {
  const { items } = pets(user)
  items.set(item, (items.get(item) ?? 0) + 1)
}

/** Begins the next batch of tasks once the pet has rested. */
function awaken({ pet }: State): void {
  if (pet.finished || !pet.next || Date.now() < pet.next) return
  Object.assign(pet, { next: 0, done: 0, message: '' })
}

const batchOf = ({ pet }: State) => batches[(pet.next ? pet.level - 2 : pet.level - 1) % batches.length]!

const infoOf = ({ pet }: State) => ({
  spriteId: pet.spriteId,
  level: pet.level,
  experience: pet.experience,
  ifFinish: pet.finished,
  spriteLevel: {
    level: pet.level,
    minExperience: (pet.level - 1) * PER_TASK * 3,
    maxExperience: pet.level * PER_TASK * 3,
  },
})

const tasksOf = (state: State) =>
  batchOf(state).map((id, i) => {
    const { name, items } = kinds.find((kind) => kind.id === id)!
    const isFinish = i < state.pet.done
    return {
      taskId: id,
      taskName: name,
      goldCount: GOLD,
      experiences: String(PER_TASK),
      finishCount: Number(isFinish),
      progressCount: 1,
      isFinish,
      isShow: i === state.pet.done,
      equipments: items.join(','),
      equipmentCounts: items.map((item) => state.items.get(item) ?? 0).join(','),
    }
  })

answer('/business/v1/park/sprite/enterSprite', (_, user) => {
  const state = pets(user)
  awaken(state)
  return { spriteInfo: infoOf(state), userAssets: state.purse, ifNewUserTask: state.newUser, nowTime: dateText() }
})

answer<{ isTest?: boolean }>('/business/v1/park/task/getTaskPanel', ({ isTest }, user) => {
  const state = pets(user)
  const { pet } = state
  awaken(state)
  // told once, after the scenes have shown that the pet has grown
  const finishMsg = isTest || pet.told === pet.level ? pet.message : ''
  if (!isTest) {
    if (finishMsg) pet.message = ''
    pet.told = pet.level
  }
  // open tasks come first: the scenes look at the first one
  const tasks = tasksOf(state)
  const open = tasks.filter(({ isFinish }) => !isFinish)
  return {
    spriteInfo: infoOf(state),
    spriteShowInfo: {},
    taskInfoList: [...open, ...tasks.filter(({ isFinish }) => isFinish)],
    userAssets: state.purse,
    finishMsg,
    dailyRounds: pet.round,
  }
})

answer('/business/v1/park/sprite/getUserEquipment', (_, user) => {
  const { items } = pets(user)
  if (!items.size) return null
  return [...items].map(([equipmentId, counts]) => ({
    equipmentId,
    counts,
    equipmentInfo: { equipmentType: equipmentId > 12 ? 2 : 1 },
  }))
})

answer<{ equipmentId: number | string }>('/business/v1/park/sprite/useEquipment', ({ equipmentId }, user) => {
  const state = pets(user)
  const { pet, items } = state
  const item = Number(equipmentId)
  const task = tasksOf(state).find(({ isShow }) => isShow)
  if (!items.get(item)) throw refuse(500, '道具不足')
  if (!task?.equipments.split(',').includes(String(item))) throw refuse(500, '精灵现在不需要这个道具')
  items.set(item, items.get(item)! - 1)
  state.purse.golds += GOLD
  pet.experience += PER_TASK
  pet.done++
  if (pet.done < batchOf(state).length) return null
  pet.round = (pet.round % 2) + 1
  if (pet.level === LAST_LEVEL) {
    pet.finished = true
  } else {
    pet.level++
    pet.next = Date.now() + WAIT * 1000
    pet.message = pet.round === 1 ? '精灵很满足，休息一会儿再来照顾它吧！' : '今天的任务都完成啦，你真棒！'
  }
  return null
})

answer('/business/v1/park/task/getFinishTime', (_, user) => {
  const seconds = Math.max(0, Math.ceil((pets(user).pet.next - Date.now()) / 1000))
  const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
  return { isFinish: !seconds, finishLeftoverTime: parts.map((part) => String(part).padStart(2, '0')).join(':') }
})

answer('/business/v1/park/task/finishNewUserTask', () => ({ taskId: 1, data: true }))

const sown = (state: State) => ({ ...infoOf(state), data: true })

const ITEMS = 15
/** Two of each come with the first seed: without them each of its tasks would begin in the arena. */
const EACH = 2

/** Sows the first seed, or the one that a finished pet has left. */
answer('/business/v1/park/sprite/activationSpriteSeed', (_, user) => {
  const state = pets(user)
  if (state.newUser) for (let item = 1; item <= ITEMS; item++) state.items.set(item, EACH)
  state.newUser = false
  if (!state.pet.finished) return sown(state)
  if (!state.purse.spriteSeedCount) throw refuse(500, '还没有精灵种子')
  state.purse.spriteSeedCount--
  state.pet = newPet(state.pet.spriteId + 1)
  return sown(state)
})

answer('/business/v1/park/sprite/getSpriteInfo', (_, user) => infoOf(pets(user)))

/** The lucky star gives an item to a child who has none of it left. */
answer<{ equipmentId: number }>('/business/v1/park/task/sendLuckyStar', ({ equipmentId }, user) => {
  const isSuccess = !pets(user).items.get(equipmentId)
  if (isSuccess) give(user, equipmentId)
  return { isSuccess, equipmentId }
})

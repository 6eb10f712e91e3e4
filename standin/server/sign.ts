/*
 * Runs a seven-day sign-in calendar. `plan` holds the two awards of each day, and `signed` keeps a
 * flag per user and day that tells whether they were collected. The list route joins both for
 * display; the sign route only checks that the day is today's and stores nothing. The award route
 * works out the day itself, sets the flag, then hands out coins, a book or a story.
 */
import { books } from '../books/books'
import { STORY_COVERS, stories } from '../books/stories'
import { answer, perUser, refuse, type User } from './answers'
import { assets } from './assets'
import { coverOf, unlock } from './pictureBooks'
import { openStory } from './stories'
import { DAY, dateText } from './time'
import { daysHere, profile } from './user'

const COINS = 4
const BOOK = 1
const STORY = 2

interface Award {
  Type: number
  Id: number
  Url: string
  Name: string
  Num: number
}
const coins = (Num: number): Award => ({ Type: COINS, Id: 0, Url: '', Name: '金币', Num })
const book = (Id: number): Award => ({ Type: BOOK, Id, Url: coverOf(Id), Name: books[Id - 1]!.name, Num: 1 })
const story = (Id: number): Award => ({
  Type: STORY,
  Id,
  Url: `${STORY_COVERS}/${Id}.jpg`,
  Name: stories[Id - 1]!.name,
  Num: 1,
})

/** The book and the story that only the sign-in opens. */
const SECRET = books.findIndex(({ unlockType }) => unlockType === 4) + 1
/**
 * Ids count from 1 and `findIndex` from 0, hence the + 1. Some story must have unlock type 4, or
 * the id is 0 and `plan` throws on load.
 */
const SECRET_STORY = stories.findIndex(({ unlockType }) => unlockType === 4) + 1

const plan: Award[][] = [
  [coins(10), book(1)],
  [story(2), coins(10)],
  [coins(20), book(2)],
  [coins(30), book(SECRET)],
  [story(SECRET_STORY), coins(40)],
  [coins(50), book(5)],
  [coins(100), book(6)],
]

/** The fields of an award as the app reads them, such as `firstAwardUrl`. */
const named = (place: 'first' | 'second', award?: Award) =>
  Object.fromEntries(
    (['Type', 'Id', 'Url', 'Name', 'Num'] as const).map((field) => [`${place}Award${field}`, award?.[field] ?? '']),
  )

/** A child who has been here for some days has missed the second. */
const signed = perUser(({ account }) => ({
  days: plan.map((_, i) => i < daysHere(account) && i !== 1),
}))

answer('/business/v1/front/sign/time', () => dateText())
answer('/business/v1/front/sign/listConfig', (_, user) =>
  plan.map(([first, second], i) => ({
    ifAward: signed(user).days[i],
    ...named('first', first),
    ...named('second', second),
  })),
)

/** Days since the registration. */
const today = (user: User) => {
  // Both ends are cut to local midnight, so a child registered at 23:50 is on the second day ten
  // minutes later. Rounding absorbs a clock change: 23 / 24 hours still gives 1.
  const first = new Date(profile(user).createTime).setHours(0, 0, 0, 0)
  return Math.round((new Date().setHours(0, 0, 0, 0) - first) / DAY)
}

answer<{ day: number }>('/business/v1/front/sign/sign', ({ day }, user) => {
  // `today` counts from 0 and the request from 1, so a child registered today has to send 1.
  if (Number(day) !== today(user) + 1) throw refuse(500, '只能签今天的到哦')
})

answer('/business/v1/front/sign/award', (_, user) => {
  const day = today(user)
  // From index 7 on there is no flag, and `?? true` refuses the request before `plan[day]` is
  // read.
  if (signed(user).days[day] ?? true) throw refuse(500, '今天的奖励已经领过了')
  signed(user).days[day] = true
  for (const { Type, Id, Num } of plan[day]!) {
    if (Type === COINS) assets(user).golds += Num
    if (Type === BOOK) unlock(user, Id)
    if (Type === STORY) openStory(user, Id)
  }
  return { day: day + 1 }
})

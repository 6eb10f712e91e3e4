/*
 * Serves the picture books and keeps what each child has done with them. A book's id is its place
 * in `books` plus one, and each user's achievements stand in the same order, so one index finds
 * both the book and the child's record of it. `bookOf` does this for a single book and `listed`
 * for a category. Achievements only grow: nothing here takes back a book that was read or
 * unlocked, or a question that was won.
 */
import { type Book, books, categories, codeOf, SHOWCASE } from '../books/books'
import { answer, perUser, refuse, type User } from './answers'
import { assets } from './assets'

interface Achievement {
  ifRead: boolean
  download: boolean
  ifCoinUnlock: boolean
  /** Questions that were answered right at least once. */
  won: Set<string>
}

/**
 * The callback runs for each book, which gives every one its own `won` set.
 */
const state = perUser(() => ({
  view: { lastSubCategoryId: 1, lastViewId: 0 },
  books: books.map((): Achievement => ({ ifRead: false, download: false, ifCoinUnlock: false, won: new Set() })),
}))

const path = (name: string) => `/business/v1/front/picture/${name}`
const picture = (id: number, name: string) => `${SHOWCASE}/${id}_${name}.jpg`
export const coverOf = (id: number) => picture(id, 'cover')

/**
 * Ids start at 1. Zero, a missing id and one past the end all find no book and are refused here,
 * so callers needn't check.
 */
const bookOf = (user: User, id?: number): [Book, Achievement] => {
  const [book, own] = [books[Number(id) - 1], state(user).books[Number(id) - 1]]
  if (!book || !own) throw refuse(500, '没有这本绘本')
  return [book, own]
}

/** Unlocks a book for good, whether the child has paid for it or won it. */
export const unlock = (user: User, id: number): void => {
  // An unknown id throws before anything is changed.
  bookOf(user, id)[1].ifCoinUnlock = true
}

/** What `describe` tells of each book of a category. */
const listed = (user: User, category: number, describe: (book: Book, own: Achievement, id: number) => object) =>
  books.flatMap((book, i) => (book.category === category ? [describe(book, state(user).books[i]!, i + 1)] : []))

const summary = ({ name, quiz }: Book, { ifRead, won }: Achievement, id: number) => ({
  pictureBookId: id,
  pictureBookName: name,
  coverUrl: picture(id, 'wide'),
  ifRead,
  picRewardOwnCount: won.size,
  picRewardTotalCount: quiz.length,
})

answer(path('getViewRecord'), (_, user) => state(user).view)
answer<{ lastSubCategoryId?: number; lastViewId: number }>(path('recordView'), (record, user) => {
  // Merged, so a record without `lastSubCategoryId` keeps the earlier category.
  state(user).view = { ...state(user).view, ...record }
})

answer(path('categoryList'), () => categories)
// Without a category, or with 0, the first one is listed.
answer<{ subCategoryId?: number }>(path('list'), ({ subCategoryId }, user) =>
  listed(user, subCategoryId || 1, ({ name, unlockType }, { ifRead, download }, id) => ({
    id,
    name,
    coverUrl: coverOf(id),
    ifRead,
    download,
    unlockType,
  })),
)

answer<{ id: number }>(path('detail'), ({ id }, user) => {
  // `summary` here is the book's text and hides the function of that name.
  const [{ name, summary, knowledge, category, age, unlockType, price, abilities, spreads }, own] = bookOf(user, id)
  return {
    id,
    name,
    summary,
    knowledge,
    subCategoryName: categories.find((it) => it.id === category)?.subCategoryName,
    age,
    readTime: spreads.length + 2,
    coverUrl: coverOf(id),
    unlockType,
    unlockIntegral: price ?? 0,
    ifCoinUnlock: own.ifCoinUnlock,
    pictureBookResourceUrl: `/${codeOf(id)}.zip`,
    pictureBookResourceCode: codeOf(id),
    resourceMd5: '',
    thinkAbility: JSON.stringify(Object.entries(abilities).map(([id, score]) => ({ id: Number(id), score }))),
    down: false,
  }
})

answer<{ id: number }>(path('coinUnlock'), ({ id }, user) => {
  const [{ price = 0 }] = bookOf(user, id)
  const purse = assets(user)
  // The check comes before the purse is touched, so a refused child keeps its coins. A book
  // without a price counts as costing 0.
  if (purse.golds < price) throw refuse(500, '金币不足')
  purse.golds -= price
  unlock(user, id)
})

/**
 * Each request may report just one kind of progress, which is why all but the book's id is
 * optional.
 */
interface Progress {
  pictureBookId: number
  download?: true
  ifRead?: true
  correctQuestionId?: string
}
answer<Progress>(path('updateUserAchievement'), ({ pictureBookId, download, ifRead, correctQuestionId }, user) => {
  const [, own] = bookOf(user, pictureBookId)
  // `||=` keeps an earlier true when a later request leaves the flag out.
  own.download ||= !!download
  own.ifRead ||= !!ifRead
  // Several ids may come at once: "1,3" adds "1" and "3". The set counts a question once, however
  // often it is answered.
  for (const id of correctQuestionId?.split(',') ?? []) own.won.add(id)
})

answer(path('userAchievementNum'), (_, user) => ({
  ownCount: state(user).books.reduce((sum, { won }) => sum + won.size, 0),
  totalCount: books.reduce((sum, { quiz }) => sum + quiz.length, 0),
}))
answer<{ subCategoryId: number }>(path('userAchievementBook'), ({ subCategoryId }, user) =>
  listed(user, subCategoryId, summary),
)
// The percentage runs from 40 with nothing won to 97.5 with everything: two of four questions give
// 40 + 57.5 * 2 / 4 = 68.75. Question ids are texts counted from 1, so the index has to be raised
// and turned into a string before it is looked up in `won`.
answer<{ id: number }>(path('achievementDetail'), ({ id }, user) => {
  const [book, own] = bookOf(user, id)
  return {
    ...summary(book, own, id),
    percentage: 40 + (57.5 * own.won.size) / book.quiz.length,
    achievementDetailList: book.quiz.map(({ answers }, i) => ({
      title: answers[0],
      cardUrl: picture(id, `prize_${i + 1}`),
      get: own.won.has(String(i + 1)),
    })),
  }
})

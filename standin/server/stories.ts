/*
 * Serves the bedtime stories and keeps, per user, the last view, the stories read and the stories
 * opened. The card list combines the shared list of stories with these sets, so a story recorded
 * as read or shared shows up as such in the next list. The sign-in opens its stories through
 * `openStory`, the same way as sharing does.
 */
import { STORY_COVERS, soundOf, stories, storyCategories } from '../books/stories'
import { answer, perUser, refuse, type User } from './answers'
import { dateText } from './time'

const state = perUser(() => ({
  /** Nothing before the first visit. */
  view: {},
  read: new Set<number>(),
  /** Shared, or won by signing in. */
  opened: new Set<number>(),
}))

export const openStory = (user: User, id: number): void => void state(user).opened.add(id)

const path = (name: string) => `/business/v1/front/story/${name}`

answer(path('categoryList'), () => storyCategories)
answer(path('getViewRecord'), (_, user) => state(user).view)
answer<{ lastSubCategoryId?: number; lastViewId: number }>(path('recordView'), (record, user) => {
  // Merged, so a record without `lastSubCategoryId` keeps the one stored before.
  state(user).view = { ...state(user).view, ...record }
})

/** Category 0 has the stories of all. */
answer<{ subCategoryId?: number }>(path('cardList'), ({ subCategoryId = 0 }, user) =>
  stories.flatMap(({ name, category, unlockType }, i) => {
    // The id is the place in the full list, so it has to be taken before the filter drops
    // anything.
    const id = i + 1
    if (subCategoryId && category !== subCategoryId) return []
    return {
      id,
      name,
      coverUrl: `${STORY_COVERS}/${id}.jpg`,
      subCategoryId: category,
      unlockType,
      ifRead: state(user).read.has(id),
      ifUnlock: unlockType === 1 || state(user).opened.has(id),
    }
  }),
)

answer<{ id: number }>(path('detail'), ({ id }) => {
  const story = stories[id - 1]
  // Id 0 or one past the end finds no entry and ends here.
  if (!story) throw refuse(500, '没有这个故事')
  return {
    id,
    name: story.name,
    subCategoryName: storyCategories.find((it) => it.id === story.category)?.subCategoryName,
    createTime: dateText(-id),
    storyText: story.text,
    storySoundUrl: soundOf(id),
    linkedRole: story.role,
  }
})

answer<{ id: number }>(path('recordRead'), ({ id }, user) => void state(user).read.add(id))
answer<{ id: number }>(path('shareRecord'), ({ id }, user) => {
  openStory(user, id)
  return true
})

const numbers = ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十']
export const dayName = (day = 0): string => (numbers[day - 1] ? `第${numbers[day - 1]}天` : '')

/** By kind of task, from 1. */
const tasks = ['课程学习', '课程复习', '绘本阅读', '聆听故事', '错题复习']
export const taskWords = (kind = 0): string => `完成一节${tasks[kind - 1] ?? ''}，领取培养道具来帮我成长吧！`

/** What the sprite says of a task. */
export const talkOf = (kind = 0): string | undefined => (tasks[kind - 1] ? `review_00${kind + 1}` : undefined)

/** Month and day of a date as the server writes it. */
export const shortDate = (time = ''): string => {
  const [, month, day] = /^\d+-(\d+)-(\d+)/.exec(time) ?? []
  return month ? `${Number(month)}.${Number(day)}` : ''
}

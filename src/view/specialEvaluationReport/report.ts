import type { QuestionDetail } from '../review/wrongBook/question'

/** One result of an evaluation. */
export interface Result {
  /** "hh:mm:ss" */
  timeLongSum: string
  trueP: number | string
  trueCount: number
  falseCount: number
}

export enum ANSWER_STATUS {
  WRONG = 1,
  RIGHT = 2,
  UNMARKED = 3,
}

export interface Answer extends QuestionDetail {
  questionIndex: number
  answerStatus: ANSWER_STATUS
  trueImgUrl?: string
  counselorAnalyze?: string
}

export interface LessonRow {
  lessonIndex: number
  /** Below zero, or missing: not finished. */
  trueP: number | string | null
  averageTrueP: number | string
}

export interface Report extends Result {
  levelName: string
  eduSubjectName: string
  createDate: string
  /** The child's earlier result; a first evaluation has none. */
  historyData?: Partial<Result> | null
  answerData: Answer[]
  evaluationData?: { learningTip?: string } | null
  courseData: { studySum: number; starSum: number; timeSum: number }
  reviewData: LessonRow[]
}

/** What is shown of a duration; either part may be empty. */
export function transTime(text?: string | null): { minute: string; second: string } {
  const [hours, minute = '', second = ''] = (text ?? '').split(':').map((part) => (part === '00' ? '' : part))
  return { minute: hours ? String(Number(hours) * 60 + Number(minute)) : minute, second }
}

const duration = (text?: string): string[] => {
  const { minute, second } = transTime(text)
  return [minute, minute && '分', second, second && '秒']
}
const percent = (value?: number | string | null): string => ((value ?? '') === '' ? '' : Number(value).toFixed(1))

/** One figure of the summary, as numbers and units in turn, and what it was the time before. */
export interface Figure {
  title: string
  icon: number
  now: readonly (string | number)[]
  before: string | number
}

export function summary({ timeLongSum, trueP, trueCount, falseCount, historyData }: Report): Figure[] {
  const old = historyData ?? {}
  const oldPercent = percent(old.trueP)
  return [
    { title: '答题时长', icon: 27, now: duration(timeLongSum), before: duration(old.timeLongSum).join('') },
    { title: '正确率', icon: 30, now: [percent(trueP), '%'], before: oldPercent && `${oldPercent}%` },
    { title: '正确题数', icon: 28, now: [trueCount, '道'], before: old.trueCount ?? '' },
    { title: '错误题数', icon: 29, now: [falseCount, '道'], before: old.falseCount ?? '' },
  ]
}

export function learningTips({ evaluationData }: Report): string[] {
  try {
    const tips = JSON.parse(evaluationData?.learningTip ?? '[]')
    return Array.isArray(tips) ? tips : []
  } catch {
    return []
  }
}

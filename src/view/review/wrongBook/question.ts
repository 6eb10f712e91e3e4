import { PROTO, request, ViewUtil } from '../../../core'

/** A wrong question in the book. */
export interface Question {
  answerId: number | string
  answerImgUrl?: string
  createTime: string
  updateTime: string
  practiceCount: number
  trueP: number | string
  /** The lesson under which it was listed. */
  courseName?: string
}

export interface QuestionDetail {
  answerImgUrl?: string
  rightAnswerImgUrl?: string
  specialistAnalysisText?: string
  videoAnalysisUrl?: string
}

/** What the detail page shows, and the questions to leaf through from there. */
export interface DetailParams {
  data: QuestionDetail[]
  /** The place of the question among `courseData`, from 1. */
  index: number
  numCard: number
  courseData?: readonly Question[] | null
}

/** Tells the child when there is nothing. */
export async function requestDetail({ answerId }: Question): Promise<QuestionDetail[] | undefined> {
  const reply = request<QuestionDetail[]>(PROTO.WRONG_BOOK_DETAIL, { answerLogIds: [answerId] })
  const details = await reply.catch(() => null)
  if (details?.length) return details
  ViewUtil.tips({ content: details ? '错题详情请求数据异常' : '错题详情请求失败，请重试' })
  return undefined
}

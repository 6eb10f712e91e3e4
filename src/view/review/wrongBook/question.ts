import { load, PROTO, request } from '../../../core'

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
export function requestDetail(
  page: { readonly destroyed: boolean },
  { answerId }: Question,
): Promise<QuestionDetail[] | undefined> {
  const reply = request<QuestionDetail[]>(PROTO.WRONG_BOOK_DETAIL, { answerLogIds: [answerId] })
  // without a list the request counts as failed
  const details = reply.then((list) => list ?? Promise.reject())
  return load(page, details, { empty: '错题详情请求数据异常', failed: '错题详情请求失败，请重试' })
}

/*
 * Builds an evaluation report from the evaluation's id alone. Marks follow a fixed pattern by
 * question number, the counts are derived from those marks, and the history, course and review
 * figures are constants.
 */
import { answer } from './answers'
import { lessonOf } from './courses'
import { questionOf } from './questions'
import { dateText } from './time'

const QUESTIONS = 18
const [WRONG, RIGHT, UNMARKED] = [1, 2, 3]

const rates = [
  { trueP: 92.5, averageTrueP: 84.0 },
  { trueP: 80, averageTrueP: 80 },
  { trueP: 66.7, averageTrueP: 78.5 },
  { trueP: 100, averageTrueP: 90.2 },
  { trueP: -1, averageTrueP: 75.0 },
]

const tips = [
  '1. 数东西的时候，请孩子用手指点一点，一个一个地数，不着急。',
  '2. 生活里多问“谁多谁少、多几个”，在分水果、摆碗筷时练一练。',
  '3. 做完题后请孩子讲一讲自己是怎么想的，说清楚了就是真的会了。',
  '4. 做错的题先不急着告诉答案，陪孩子把题目再读一遍，找一找漏看了什么。',
  '5. 每天练十分钟，比周末一次练很久更有效。',
]

/** The child has answered one question in five wrongly. */
const statusOf = (number: number) => {
  // Tested first, because 11 % 5 is 1 and the next line would mark it right.
  if (number === 11) return UNMARKED
  // Questions 3, 8, 13 and 18 are wrong.
  return number % 5 === 3 ? WRONG : RIGHT
}

answer<{ evaluationId: number | string }>('/business/v1/front/study/getEvaluationReport', ({ evaluationId }) => {
  const answerData = Array.from({ length: QUESTIONS }, (_, i) => {
    // The id may arrive as a string, and adding i to a string would append digits instead of
    // counting on.
    const { answerImgUrl, rightAnswerImgUrl, analysis, videoAnalysisUrl } = questionOf(Number(evaluationId) + i)
    return {
      questionIndex: i + 1,
      answerStatus: statusOf(i + 1),
      answerImgUrl,
      trueImgUrl: rightAnswerImgUrl,
      counselorAnalyze: analysis,
      videoAnalysisUrl,
    }
  })
  // Thirteen of 18 are right, so trueP is about 72.2. falseCount becomes 5: the four wrong answers
  // and the unmarked one.
  const trueCount = answerData.filter(({ answerStatus }) => answerStatus === RIGHT).length
  return {
    levelName: `S${String(evaluationId)[0]}`,
    eduSubjectName: lessonOf(evaluationId)?.eduChapterName.replace('专题测评：', ''),
    createDate: dateText().slice(0, 10),
    timeLongSum: '00:12:35',
    trueP: (trueCount / QUESTIONS) * 100,
    trueCount,
    falseCount: QUESTIONS - trueCount,
    historyData: { timeLongSum: '00:15:08', trueP: 66.7, trueCount: 12, falseCount: 6 },
    answerData,
    evaluationData: { learningTip: JSON.stringify(tips) },
    courseData: { studySum: 8, starSum: 46, timeSum: 9300 },
    reviewData: rates.map((rate, i) => ({ lessonIndex: i + 1, ...rate })),
  }
})

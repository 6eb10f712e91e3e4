import { topics } from './topics'

/** Pictures of questions: one a topic, answered wrongly and rightly. As ".jpg" they keep out of the sheets. */
export const QUESTIONS = 'pages/lessons/questions'

const analyses = [
  '一边点一边数，每一个都只数一次，最后数到几就是几个。',
  '可以把数过的做个记号，这样就不会漏掉，也不会重复。',
  '先看清楚题目问的是什么，再一排一排地数，最后检查一遍。',
]

/** What is told of a question when it is looked at again. */
export const questionOf = (number: number) => {
  const { icon, text } = topics[number % topics.length]!
  const picture = (answer: string) => `${QUESTIONS}/${icon}-${answer}.jpg`
  return {
    answerImgUrl: picture('wrong'),
    rightAnswerImgUrl: picture('right'),
    analysis: [text, ...analyses].map((line) => `<p>${line}</p>`).join(''),
    // not every question has been filmed
    videoAnalysisUrl: number % 3 ? `/lessons/video/analysis-${icon}.mp4` : '',
  }
}

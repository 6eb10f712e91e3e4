import type { Connect } from 'vite'
import { type Book, books, folderOf } from './books'

/** The stand-in voice speaks for as many seconds as the file's name says. */
const voice = (name: string, text: string) => `sound/${name}-${Math.ceil(text.length / 5) + 1}s.mp3`

const pagesOf = ({ spreads }: Book) =>
  spreads.map(({ texts }, i) => ({
    imageUrl: [`image/${i + 1}_left.jpg`, `image/${i + 1}_right.jpg`],
    data: texts.map((paragraph, j) => ({ paragraph, voiceUrl: voice(`${i + 1}_${j + 1}`, paragraph) })),
  }))

const quizOf = ({ quiz }: Book) =>
  quiz.map(({ title, answers: [right, ...wrong] }, i) => ({
    id: i + 1,
    title,
    backgroundPicUrl: `image/question_${i + 1}.jpg`,
    cardUrl: `image/card_${i + 1}.jpg`,
    soundUrl: voice(`question_${i + 1}`, title),
    correctAnswer: right,
    wrongAnswer: wrong.join('，'),
  }))

const files = new Map<string, unknown>(
  books.flatMap((book, i): [string, unknown][] => [
    [`/${folderOf(i + 1)}/config.json`, pagesOf(book)],
    [`/${folderOf(i + 1)}/config_play.json`, quizOf(book)],
  ]),
)

/** The packages of all picture books, as they lie unpacked on a phone. Pictures and voices are drawn and made like all others. */
export const bookFiles: Connect.NextHandleFunction = (request, response, next) => {
  const file = files.get((request.url ?? '').split('?')[0]!)
  if (!file) return next()
  response.setHeader('Content-Type', 'application/json')
  response.end(JSON.stringify(file))
}

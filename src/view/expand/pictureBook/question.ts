import { mixed } from '../../../core/random'

/** As it stands in a book's package; files lie in the book's folder. */
export interface Question {
  id: number | string
  title: string
  backgroundPicUrl: string
  /** The card that a right answer wins. */
  cardUrl: string
  soundUrl: string
  correctAnswer: string
  /** Several answers, with commas between them, Chinese ones too. */
  wrongAnswer: string
}

/** How many wrong answers find room beside the right one. */
const MOST_WRONG = 3

/** The right answer among the wrong ones, in any order. */
export function optionsOf({ correctAnswer, wrongAnswer }: Question): string[] {
  return mixed([correctAnswer, ...wrongAnswer.split(/[,，]/).slice(0, MOST_WRONG)])
}

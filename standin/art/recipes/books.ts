/*
 * Draws the pictures of the books: story covers, the showcase with covers and prizes, and the
 * pages of each book. The scenes come from the book data and are drawn anew for each shape that is
 * needed, then cut, scaled or covered with a title. File and folder names are made from positions
 * that count from one, so changing the order of books, spreads or questions renames their
 * pictures.
 */
import { type Book, books, folderOf, SHOWCASE } from '../../books/books'
import { draw, type Scene } from '../../books/scenes'
import { STORY_COVERS, stories } from '../../books/stories'
import * as kit from '../kit'
import type { Recipes } from '.'

const SPREAD = { width: 1274, height: 528 }
const HALF = SPREAD.width / 2
const skies = ['#8fd8ff', '#ffd98a', '#ffc2d4', '#b9eb9c', '#cdbcff'] as const

/** The title over its scene, both made for the shape of the place that shows them. */
const cover = ({ name, cover: scene }: Book): kit.Picture =>
  kit.on(
    draw(scene, 640, 660),
    kit.plate(60, 24, 520, 130, 'sun', 44),
    kit.lettering(name, 320, 84, Math.min(80, 440 / name.length), 'sun'),
  )

/** The scene alone, without the strip that holds the title. */
const wide = ({ cover: scene }: Book): kit.Picture => {
  const { svg } = draw(scene, 640, 660)
  // The scale makes 640 into 313.6, the picture's width. Moving up by 84 hides the upper 171 units
  // of the scene, more than the 154 at which the cover's title plate ends; about 17 are cut off
  // below.
  return kit.picture(314, 222, `<g transform="translate(0 -84) scale(.49)">${svg}</g>`)
}

/**
 * The showcase and the question cards both pass the question's position as i, so a prize has the
 * same ground in both places. The colours repeat after five.
 */
const prize = (icon: string, i: number): kit.Picture =>
  kit.picture(
    206,
    140,
    kit.area(0, 0, 206, 140, skies[i % skies.length]!, 0) +
      kit.disc(103, 70, 62, '#fff', 0.5) +
      kit.emoji(icon, 55, 22, 96),
  )

/** Higher than a spread: the question and its answers cover the edges. */
const question = (scene: Scene) => kit.sized(draw(scene, SPREAD.width, 725, 90), 1060)

const pages = ({ spreads, quiz }: Book): Record<string, kit.Picture> => {
  const drawn = spreads.map((scene) => draw(scene, SPREAD.width, SPREAD.height))
  // A quiz may have more questions than the book has spreads: the scenes then start again from the
  // first.
  return {
    ...Object.fromEntries(
      drawn.flatMap((spread, i) => [
        [`${i + 1}_left.jpg`, kit.part(spread, 0, HALF)],
        [`${i + 1}_right.jpg`, kit.part(spread, HALF, HALF)],
      ]),
    ),
    ...Object.fromEntries(
      quiz.flatMap(({ prize: icon }, i) => [
        [`question_${i + 1}.jpg`, question(spreads[i % spreads.length]!)],
        [`card_${i + 1}.jpg`, kit.on(prize(icon, i), kit.frame(206, 140, 'sun', 8, 0).svg)],
      ]),
    ),
  }
}

export const bookPictures: Recipes = {
  [STORY_COVERS]: () =>
    Object.fromEntries(stories.map((story, i) => [`${i + 1}.jpg`, kit.sized(draw(story.cover, 440, 440), 220)])),
  [SHOWCASE]: () =>
    Object.fromEntries(
      books.flatMap((book, i) => [
        [`${i + 1}_cover.jpg`, cover(book)],
        [`${i + 1}_wide.jpg`, wide(book)],
        ...book.quiz.map((question, j): [string, kit.Picture] => [
          `${i + 1}_prize_${j + 1}.jpg`,
          prize(question.prize, j),
        ]),
      ]),
    ),
  ...Object.fromEntries(books.map((book, i) => [`${folderOf(i + 1)}/image`, () => pages(book)])),
}

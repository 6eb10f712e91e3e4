import { countables } from '../countables'
import { pause } from './pause'
import { add, addPicture } from './screen'

/** The study type of the pet's map, whose `courseName` is that of the download, not of the lesson. */
const OF_THE_MAP = 10000

const STARS = ['common/image/img_star_gray.png', 'common/image/img_star.png']

export interface Course {
  courseName?: string
  studyType?: number
  startPage?: number
  endPage?: number
}

/** How many pages the child has answered right at once; times in milliseconds. */
export interface Result {
  correctCount: number
  startTime: number
  endTime: number
}

const random = (most: number) => Math.floor(Math.random() * most)

/** A few things to count, in place of the package that a phone would play. Nothing when the child leaves. */
export function playLesson(screen: HTMLElement, course: Course): Promise<Result | undefined> {
  const { courseName = '', studyType, startPage = 0, endPage = startPage + 2 } = course
  const back = add(screen, 'button', '退出', 'back')
  add(screen, 'h1', studyType === OF_THE_MAP ? '闯关小课堂' : courseName)
  const stars = add(screen, 'div', '', 'stars')
  const page = add(screen, 'div', '', 'page')
  for (let i = startPage; i <= endPage; i++) addPicture(stars, STARS[0]!)

  const play = async (): Promise<Result> => {
    const startTime = Date.now()
    let correctCount = 0
    for (let i = startPage; i <= endPage; i++) {
      if (await count(page, i)) correctCount++
      ;(stars.children[i - startPage] as HTMLImageElement).src = `/${STARS[1]}`
      await pause(800)
    }
    page.replaceChildren()
    back.remove()
    addPicture(page, 'common/image/img_icon_10.png').className = 'dancing'
    add(page, 'h2', '太棒了！')
    await pause(1500)
    return { correctCount, startTime, endTime: Date.now() }
  }
  const left = new Promise<undefined>((resolve) => {
    back.onclick = () => resolve(undefined)
  })
  return Promise.race([play(), left])
}

/** Whether the first answer was right. */
function count(page: HTMLElement, index: number): Promise<boolean> {
  const [thing, name] = countables[index % countables.length]!
  const right = 3 + index + random(2)
  page.replaceChildren()
  add(page, 'h2', `数一数，有几个${name}？`)
  const field = add(page, 'div', '', 'field')
  for (let i = 0; i < right; i++) addPicture(field, `lesson/image/${thing}.png`)
  const answers = add(page, 'div', '', 'answers')
  const least = right - random(3)
  let first = true
  return new Promise((resolve) => {
    for (const number of [least, least + 1, least + 2]) {
      const button = add(answers, 'button', String(number))
      button.onclick = () => {
        button.className = number === right ? 'right' : 'wrong'
        if (number === right) resolve(first)
        first = false
      }
    }
  })
}

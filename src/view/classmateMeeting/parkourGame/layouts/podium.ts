import { box, type Element, image } from '../../../../engine'
import { pictures } from '../../people'

const places = [
  { place: 4, x: 0, y: 400, number: { x: 54, y: 36 } },
  { place: 2, x: 166, y: 360, number: { x: 60, y: 60 } },
  { place: 1, x: 330, y: 340, number: { x: 27, y: 34 } },
  { place: 3, x: 512, y: 387, number: { x: 88, y: 40 } },
] as const

/** Four steps, the winner's the highest; the number is drawn over the figure on its step. */
export const podium = <const C extends readonly Element[]>(where: object, on: (place: 1 | 2 | 3 | 4) => C) =>
  box(
    { width: 730, height: 513, centerX: 0, ...where },
    places.map(({ place, x, y, number }) =>
      image({ skin: `${pictures}/rank_step_${place}.png`, x, y }, [
        ...on(place),
        image({ skin: `${pictures}/result_step_num_${place}.png`, ...number }),
      ] as const),
    ),
  )

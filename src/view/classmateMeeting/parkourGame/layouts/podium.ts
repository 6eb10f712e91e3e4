import { box, type Element, image } from '../../../../engine'
import { pictures } from '../../people'

const places = [
  { place: 4, x: 0, y: 400 },
  { place: 2, x: 166, y: 360 },
  { place: 1, x: 330, y: 340 },
  { place: 3, x: 512, y: 387 },
] as const

/** Four steps, the winner's the highest; what stands on each comes behind its number. */
export const podium = <const C extends readonly Element[]>(place: object, on: (place: 1 | 2 | 3 | 4) => C) =>
  box(
    { width: 730, height: 513, centerX: 0, ...place },
    places.map(({ place, x, y }) =>
      box({ x, y, width: 200, height: 170 }, [
        image({ skin: `${pictures}/rank_step_${place}.png` }),
        ...on(place),
        image({ skin: `${pictures}/result_step_num_${place}.png`, centerX: 0, y: 32 }),
      ] as const),
    ),
  )

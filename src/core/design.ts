import { stage } from '../engine'

/** The size that all layouts are drawn for. On screens of another shape the stage is wider or higher. */
export const DESIGN = { width: 1334, height: 750 } as const

/** How much wider and higher than the design the stage is, as factors: for nodes that keep their share of each screen. */
export const stretch = {
  get x(): number {
    return stage.width / DESIGN.width
  },
  get y(): number {
    return stage.height / DESIGN.height
  },
}

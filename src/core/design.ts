import { stage } from '../engine'

/** The size that all layouts are drawn for. On screens of another shape the stage is wider or higher. */
export const DESIGN = { width: 1334, height: 750 } as const

/** How many times as wide and as high as the design the stage is: for what stands at the same part of it on every screen. */
export const stretch = {
  get x(): number {
    return stage.width / DESIGN.width
  },
  get y(): number {
    return stage.height / DESIGN.height
  },
}

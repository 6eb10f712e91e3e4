import type { VxSkeleton } from './VxSkeleton'

/** Plays a move to its end, which also comes when there is nothing to see. */
export const played = (figure: VxSkeleton, name: string): Promise<void> =>
  new Promise((resolve) => {
    figure.addStopEvent(figure, resolve)
    figure.play(name, false)
  })

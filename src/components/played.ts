import { ENDLESS, type VxSkeleton } from './VxSkeleton'

/** Plays a move to its end, which also comes when there is nothing to see, or when an endless move takes its place. */
export const played = (figure: VxSkeleton, name: string): Promise<void> =>
  new Promise((resolve) => {
    const ended = () => {
      figure.off(ENDLESS, figure, ended)
      figure.clearStopEvent(figure, ended)
      resolve()
    }
    figure.addStopEvent(figure, ended)
    figure.play(name, false)
    // a destroyed figure would keep the listener for ever
    if (!figure.destroyed) figure.on(ENDLESS, figure, ended)
  })

import { Brio, readLocalData } from '../../bridge'
import { logged, userId } from '../../core'

export interface Recording {
  savePath: string
  duration: number
}

/** The latest of each child and lesson, by its place on disk. */
const underWay = new Map<string, Promise<unknown>>()

const placeOf = (lessonId: number | string) => `recording_${userId()}_${lessonId}`

/**
 * Keeps a recording on disk until `bring` gives that it has arrived: the child may leave meanwhile, and the app may end.
 * `counts` tells `bring` whether the same child is still there, and has handed in no newer one.
 */
export async function untilArrived<Arrived>(
  lessonId: number | string,
  recording: Recording,
  bring: (counts: () => boolean) => Promise<Arrived | undefined>,
): Promise<Arrived | undefined> {
  const place = placeOf(lessonId)
  logged(Brio.setLocalData(place, recording))
  const way: Promise<Arrived | undefined> = bring(() => underWay.get(place) === way && placeOf(lessonId) === place)
  underWay.set(place, way)
  const arrived = await way
  if (arrived) logged(Brio.rmLocalData(place))
  return arrived
}

/** What this child has handed in, once it is clear that it didn't arrive. */
export async function notArrived(lessonId: number | string): Promise<Recording | null> {
  const place = placeOf(lessonId)
  await Promise.allSettled([underWay.get(place)])
  return readLocalData<Recording>(place)
}

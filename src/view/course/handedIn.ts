import { Brio, readLocalData } from '../../bridge'
import { logged, userId } from '../../core'

export interface Recording {
  savePath: string
  duration: number
}

/** The latest upload of each child and lesson, by the recording's key on disk. */
const underWay = new Map<string, Promise<unknown>>()

const placeOf = (lessonId: number | string) => `recording_${userId()}_${lessonId}`

/**
 * Keeps a recording on disk until `bring` has delivered it: the child may leave meanwhile, and the app may end.
 * `counts` tells `bring` whether the same child is still logged in, and has handed in no newer recording.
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

/** The recording that this child has handed in and that didn't arrive. Waits for an upload under way. */
export async function notArrived(lessonId: number | string): Promise<Recording | null> {
  const place = placeOf(lessonId)
  await Promise.allSettled([underWay.get(place)])
  return readLocalData<Recording>(place)
}

import { clock } from '../../engine'

const LONGEST = 60_000

/** The shell's reply, or nothing when it stays silent for a minute. */
export async function inAMinute<Reply>(reply: Promise<Reply>): Promise<Reply | undefined> {
  const waiting = {}
  const late = new Promise<undefined>((resolve) => clock.once(LONGEST, waiting, () => resolve(undefined)))
  const result = await Promise.race([reply, late])
  clock.clearAll(waiting)
  return result
}

import { inTime } from '../../core'

/** The shell's reply, or nothing when it stays silent for a minute. */
export const inAMinute = <Reply>(reply: Promise<Reply>): Promise<Reply | undefined> => inTime(60_000, reply)

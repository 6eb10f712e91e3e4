/** A wait by the time of day: it goes on while the app is closed, and setting the device's clock back doesn't prolong it. */
export class TimeLeft {
  private countedAt = Date.now()

  constructor(private ms: number) {}

  /** The milliseconds that are left. To be called often: each call takes off the time since the last one. */
  count(): number {
    const now = Date.now()
    this.ms -= Math.max(0, now - this.countedAt)
    this.countedAt = now
    return Math.max(0, this.ms)
  }
}

/** A wait by the time of day, which goes on while the app is away. Whoever sets the clock back makes it no longer. */
export class TimeLeft {
  private countedAt = Date.now()

  constructor(private ms: number) {}

  /** To be asked again and again. */
  count(): number {
    const now = Date.now()
    this.ms -= Math.max(0, now - this.countedAt)
    this.countedAt = now
    return Math.max(0, this.ms)
  }
}

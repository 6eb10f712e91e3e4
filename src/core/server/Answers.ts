/** The answers to a question that is asked repeatedly: one that comes late doesn't replace a newer one. */
export class Answers {
  private asked = 0
  /** The first question whose answer isn't out of date. */
  private current = 1

  /** Gives the answer, or null when it is out of date: a later question has been answered, or has failed, before it. */
  async latest<Data>(answer: Promise<Data | undefined>): Promise<Data | undefined | null> {
    const question = ++this.asked
    const data = await answer
    if (question < this.current) return null
    this.current = question
    return data
  }

  /** Drops the answers that are on their way: something has changed since, or something else is wanted now. */
  outdate(): void {
    this.current = this.asked + 1
  }
}

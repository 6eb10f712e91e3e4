/** The answers to one question that is asked again and again: a later one is undone by no earlier one. */
export class Answers {
  private asked = 0
  /** The first question whose answer isn't out of date. */
  private current = 1

  /** Gives what `load` gives, or null when it is out of date: a later answer has come, or has failed to. */
  async latest<Data>(answer: Promise<Data | undefined>): Promise<Data | undefined | null> {
    const question = ++this.asked
    const data = await answer
    if (question < this.current) return null
    this.current = question
    return data
  }

  /** What was asked until now doesn't know what is done next, or was about something else. */
  outdate(): void {
    this.current = this.asked + 1
  }
}

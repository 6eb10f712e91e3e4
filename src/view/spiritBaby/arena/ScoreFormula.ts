/**
 * Evaluates a formula without running it as code. The constructor cuts the text into tokens;
 * result then walks them with at, through sum, product and factor, each calling the next, so that
 * * and / bind tighter than + and -. A bracket leads from factor back to sum.
 */
type Values = Readonly<Record<string, number>>

/**
 * The second group catches a character that starts no token, such as a semicolon or a quote.
 */
const token = /\s*(?:(\d+(?:\.\d+)?|[A-Za-z]\w*|[-+*/()])|(\S))/g

/** Works out a level's score rule: arithmetic over named values, and nothing else. Throws when it can't be read. */
export class ScoreFormula {
  private readonly tokens: string[] = []
  private at = 0

  constructor(
    text: string,
    private readonly values: Values,
  ) {
    for (const [, good, bad] of text.matchAll(token)) {
      if (bad) throw new Error(`"${bad}" in the score formula ${text}`)
      this.tokens.push(good!)
    }
  }

  result(): number {
    this.at = 0
    const value = this.sum()
    // Tokens left over, as in 1 2, and a division by zero both end here.
    if (this.at < this.tokens.length || !Number.isFinite(value)) throw new Error('no result from the score formula')
    return value
  }

  private take(...wanted: string[]): string | undefined {
    const next = this.tokens[this.at]
    if (next === undefined || !wanted.includes(next)) return undefined
    this.at++
    return next
  }

  private sum(): number {
    let value = this.product()
    // Works from the left: 10 - 4 - 3 is 6 - 3 = 3, not 9.
    for (let sign = this.take('+', '-'); sign; sign = this.take('+', '-'))
      value += sign === '+' ? this.product() : -this.product()
    return value
  }

  private product(): number {
    let value = this.factor()
    for (let sign = this.take('*', '/'); sign; sign = this.take('*', '/')) {
      const by = this.factor()
      value = sign === '*' ? value * by : value / by
    }
    return value
  }

  private factor(): number {
    if (this.take('-')) return -this.factor()
    if (this.take('+')) return this.factor()
    if (this.take('(')) {
      const value = this.sum()
      if (!this.take(')')) throw new Error('a bracket stays open in the score formula')
      return value
    }
    const next = this.tokens[this.at++] ?? ''
    // Own names only, so toString is no value.
    const value = /^\d/.test(next) ? Number(next) : Object.hasOwn(this.values, next) ? this.values[next] : undefined
    if (value === undefined) throw new Error(`no value for "${next}" in the score formula`)
    return value
  }
}

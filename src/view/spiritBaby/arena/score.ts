import { topicScore } from './topicScore'

const LIVES = 3

/** How far a child has come in a game of so many topics, and how well. */
export class Score {
  points = 0
  right = 0
  lives = LIVES
  /** The time that each finished topic took. */
  readonly seconds: number[] = []

  constructor(private readonly topics: number) {}

  get wrong(): number {
    return this.seconds.length - this.right
  }

  /** The last topic is over, or the last life lost. */
  get ended(): boolean {
    return this.seconds.length === this.topics || this.lives === 0
  }

  /** What `settle` needs. */
  get outcome() {
    const { points: score, lives, right: cross } = this
    return { score, lives, cross, seconds: this.seconds.reduce((sum, time) => sum + time, 0) }
  }

  /** Adds what the level's rule gives for a right answer. */
  earn(rule: string, seconds: number): void {
    this.points += topicScore(rule, seconds)
  }

  /** A topic is over. */
  finish(right: boolean, seconds = 0): void {
    this.seconds.push(seconds)
    if (right) this.right++
    else this.lives--
  }
}

/*
 * Moves number properties of objects over time, by one STEP a frame. A call of to() files a run
 * under its target and makes sure that the one shared frame loop is on; step() then advances the
 * runs, writes their values and takes out the finished ones, until none is left and the loop ends.
 * Timeline builds on this by handing over one step at a time, whose end call starts the next.
 */
import { Easing } from '@tweenjs/tween.js'
import { clock, STEP } from './clock'
import { call } from './handler'

export type Ease = (part: number) => number

export const ease = {
  linear: Easing.Linear.None,
  quadIn: Easing.Quadratic.In,
  quadOut: Easing.Quadratic.Out,
  quadInOut: Easing.Quadratic.InOut,
  cubicOut: Easing.Cubic.Out,
  sineInOut: Easing.Sinusoidal.InOut,
  backIn: Easing.Back.In,
  backOut: Easing.Back.Out,
  backInOut: Easing.Back.InOut,
  bounceOut: Easing.Bounce.Out,
  elasticOut: Easing.Elastic.Out,
  circOut: Easing.Circular.Out,
  expoOut: Easing.Exponential.Out,
  expoInOut: Easing.Exponential.InOut,
} satisfies Record<string, Ease>

type Values = Record<string, number>

interface Run {
  target: Values
  from: Values
  to: Values
  ms: number
  ease: Ease
  done?: () => void
  /** Counts from below zero while the delay lasts. */
  time: number
  begun: boolean
}

/** The numbers of a target that can be moved. */
export type Goal<T> = { [K in keyof T as T[K] extends number | null | undefined ? K : never]?: number }

/** The newest tween owns a property; an older one keeps its other properties and its end call. */
class Tweens {
  private readonly runs = new Map<object, Run[]>()

  to<T extends object>(
    target: T,
    to: Goal<T>,
    ms: number,
    ease: Ease = Easing.Linear.None,
    done?: () => void,
    delay = 0,
  ): void {
    const run: Run = {
      target: target as Values,
      from: {},
      to: to as Values,
      ms,
      ease,
      done,
      time: -delay,
      begun: false,
    }
    const runs = this.runs.get(target)
    if (runs) runs.push(run)
    else this.runs.set(target, [run])
    // Without a delay the start values are read now, not in the next frame. With 0 ms the goal is
    // also set at once, yet the end call still waits for step().
    if (delay <= 0) {
      this.begin(run)
      if (ms <= 0) this.place(run, 1)
    }
    if (!clock.has(this, this.step)) clock.frameLoop(1, this, this.step)
  }

  /** Drops all tweens of a target, without their end calls. */
  clear(target: object): void {
    this.runs.delete(target)
  }

  has(target: object): boolean {
    return this.runs.has(target)
  }

  /** Targets being moved in the whole app. */
  get count(): number {
    return this.runs.size
  }

  private begin(run: Run): void {
    run.begun = true
    for (const name in run.to) {
      run.from[name] = Number(run.target[name] ?? 0)
      // A run that still waits out its delay keeps its goals, and takes the property over when it
      // begins itself.
      for (const other of this.runs.get(run.target) ?? []) if (other !== run && other.begun) delete other.to[name]
    }
  }

  private place(run: Run, part: number): void {
    // The end counts as exactly 1, whatever the ease would return there. Halfway, linear, from 10
    // to 30 gives 10 + 20 * 0.5 = 20.
    const eased = part >= 1 ? 1 : run.ease(part)
    for (const name in run.to) run.target[name] = run.from[name]! + (run.to[name]! - run.from[name]!) * eased
  }

  private step(): void {
    for (const [target, runs] of [...this.runs]) {
      for (const run of [...runs]) {
        // An end call earlier in this frame may have cleared the target or dropped this run; the
        // loops go over copies and would still reach it.
        if (this.runs.get(target)?.includes(run) !== true) continue
        run.time += STEP
        if (run.time <= 0) continue
        if (!run.begun) this.begin(run)
        // Added-up steps can fall a hair short of ms: 299.995 of 300 counts as over, instead of
        // costing one more frame.
        const over = run.time >= run.ms - 0.01
        this.place(run, over ? 1 : run.time / run.ms)
        if (!over) continue
        // Taken out before the end call, so that the call finds the target free and may start a
        // new tween on it.
        const left = this.runs.get(target)?.filter((other) => other !== run)
        if (left?.length) this.runs.set(target, left)
        else this.runs.delete(target)
        if (run.done) call(run.done, null, [])
      }
    }
    if (!this.runs.size) clock.clear(this, this.step)
  }
}

export const tween = new Tweens()

type Step = { target: object; to: Values; ms: number; ease?: Ease; delay?: number }

/** Steps one after the other, playable again from the start, looping or not. */
export class Timeline {
  private readonly steps: Step[] = []
  private at = 0
  private loop = false
  private playing = false
  done?: () => void

  to<T extends object>(target: T, to: Goal<T>, ms: number, ease?: Ease, delay?: number): this {
    this.steps.push({ target, to: to as Values, ms, ease, delay })
    return this
  }

  play(loop = false): void {
    this.stop()
    this.loop = loop
    this.at = 0
    this.playing = true
    this.next()
  }

  pause(): void {
    this.stop()
  }

  /** Goes on with the step that was left, from where its target stands. */
  resume(): void {
    // A second start of the same step would bring two end calls, and skip a step.
    if (this.playing) return
    this.playing = true
    // The step gets its full ms and delay again, however far it had come.
    this.next()
  }

  stop(): void {
    this.playing = false
    // Clears every tween of these targets, also those started outside this timeline. The place in
    // the list is kept for resume().
    for (const { target } of this.steps) tween.clear(target)
  }

  private next(): void {
    if (this.at >= this.steps.length) {
      // Back to the start before the end call, so that a finished timeline can be resumed from its
      // first step.
      this.at = 0
      if (!this.loop) {
        this.playing = false
        this.done?.()
        return
      }
    }
    const step = this.steps[this.at]
    // Reached only by a looping timeline that has no steps.
    if (!step) return
    const after = () => {
      if (!this.playing) return
      this.at++
      this.next()
    }
    tween.to(step.target, step.to as Goal<object>, step.ms, step.ease, after, step.delay)
  }
}

import { call, type Method } from './handler'

/** A frame is a sixtieth of a second on every display. */
export const STEP = 1000 / 60
/** Steps that are made up for at once, at most. The rest of a longer pause (background, a long load) is left out. */
const MOST_STEPS = 15
/** Part of the leftover time that is kept: with all of it, a frame that comes a trifle early makes no step, and the next one makes two. */
const KEPT = 0.98
/** Timers count in whole parts of a frame, so that no rounding adds up: sixty steps are a second. */
const PARTS = 1000

interface Timer {
  caller: unknown
  method: Method
  args: readonly unknown[]
  interval: number
  due: number
  repeat: boolean
}

type Timed = [caller: unknown, method: Method, args?: readonly unknown[], beside?: boolean]

/**
 * The one clock of the app: timers, tweens and skeletons all run on its steps.
 * A timer is known by caller and method: starting it again replaces it, unless `beside` asks for a second one.
 */
export class Clock {
  /** Milliseconds and frames since the start, without those while the clock is paused. */
  now = 0
  frame = 0
  /** Frames since the start, with those while the clock is paused. */
  private frames = 0
  paused = false

  private readonly timers = new Map<unknown, Timer[]>()
  private readonly late = new Map<unknown, Map<Method, readonly unknown[]>>()
  private readonly drawings: (() => void)[] = []
  private held = false
  private running = false
  private rest = 0

  /** Whole milliseconds since the start, with those while the clock is paused. Taps are timed by it. */
  get local(): number {
    return Math.round(this.frames * STEP)
  }

  /** From now on the display moves the time. */
  start(): void {
    if (this.running) return
    this.running = true
    let last = performance.now()
    const next = (time: number) => {
      requestAnimationFrame(next)
      this.rest += time - last
      last = time
      if (this.held) return
      const steps = Math.round(this.rest / STEP)
      this.rest = steps > MOST_STEPS ? 0 : (this.rest - steps * STEP) * KEPT
      for (let i = 0; i < Math.min(steps, MOST_STEPS); i++) this.step()
      // a fast display goes on showing the last picture, unless a `callLater` waits for the next one
      if (steps || this.late.size) this.draw()
    }
    requestAnimationFrame(next)
  }

  once(ms: number, ...timed: Timed): void {
    this.arm(ms / STEP, false, timed)
  }

  /** Keeps its rhythm, with at most one call a frame: a caller that needs a finer count reads the time. */
  loop(ms: number, ...timed: Timed): void {
    this.arm(ms / STEP, true, timed)
  }

  frameOnce(frames: number, ...timed: Timed): void {
    this.arm(Math.max(1, frames), false, timed)
  }

  frameLoop(frames: number, ...timed: Timed): void {
    this.arm(Math.max(1, frames), true, timed)
  }

  /** Once, before the next drawing, however often it is asked for; also while the clock is paused. */
  callLater(caller: unknown, method: Method, args: readonly unknown[] = []): void {
    let methods = this.late.get(caller)
    if (!methods) {
      methods = new Map()
      this.late.set(caller, methods)
    }
    methods.set(method, args)
  }

  clear(caller: unknown, method: Method): void {
    this.keep(caller, (timer) => timer.method !== method)
    this.late.get(caller)?.delete(method)
  }

  clearAll(caller: unknown): void {
    this.keep(caller, () => false)
    this.late.delete(caller)
  }

  has(caller: unknown, method: Method): boolean {
    return !!this.timers.get(caller)?.some((timer) => timer.method === method)
  }

  /** Timers alive in the whole app. */
  get count(): number {
    let count = 0
    for (const timers of this.timers.values()) count += timers.length
    return count
  }

  onDraw(draw: () => void): void {
    this.drawings.push(draw)
  }

  /** Stops following the display: from now on `advance` alone moves the time. */
  hold(): void {
    this.held = true
  }

  release(): void {
    this.held = false
    this.rest = 0
  }

  /** Moves the time on at once. One turn of the event loop after each step lets awaited code go on in between. */
  async advance(ms: number): Promise<void> {
    for (let steps = Math.max(1, Math.round(ms / STEP)); steps > 0; steps--) {
      this.step()
      this.runLate()
      await turn()
    }
    this.draw()
  }

  private step(): void {
    this.frames++
    if (this.paused) return
    this.frame++
    this.now = this.frame * STEP
    const due: Timer[] = []
    const now = this.frame * PARTS
    for (const timers of this.timers.values()) for (const timer of timers) if (timer.due <= now) due.push(timer)
    due.sort((a, b) => a.due - b.due)
    for (const timer of due) {
      if (!this.timers.get(timer.caller)?.includes(timer)) continue
      if (timer.repeat) timer.due += timer.interval
      else this.keep(timer.caller, (other) => other !== timer)
      guarded(timer.method, timer.caller, timer.args)
    }
  }

  private draw(): void {
    this.runLate()
    for (const draw of this.drawings) draw()
  }

  /** Runs what `callLater` has put off. Called before each drawing, also by code that draws by itself. */
  runLate(): void {
    // a `callLater` made meanwhile still runs before this drawing, but not for ever
    for (let round = 0; this.late.size && round < 10; round++) {
      const all = [...this.late]
      this.late.clear()
      for (const [caller, methods] of all) for (const [method, args] of methods) guarded(method, caller, args)
    }
  }

  private arm(frames: number, repeat: boolean, [caller, method, args = [], beside]: Timed): void {
    if (!beside) this.keep(caller, (other) => other.method !== method)
    const interval = Math.round(frames * PARTS)
    const timer: Timer = { caller, method, args, interval, due: this.frame * PARTS + interval, repeat }
    const timers = this.timers.get(caller)
    if (timers) timers.push(timer)
    else this.timers.set(caller, [timer])
  }

  private keep(caller: unknown, which: (timer: Timer) => boolean): void {
    const timers = this.timers.get(caller)
    if (!timers) return
    const kept = timers.filter(which)
    if (kept.length) this.timers.set(caller, kept)
    else this.timers.delete(caller)
  }
}

/** One faulty handler must not stop the clock for all others. */
function guarded(method: Method, caller: unknown, args: readonly unknown[]): void {
  try {
    call(method, caller, args)
  } catch (error) {
    reportError(error)
  }
}

const { port1, port2 } = new MessageChannel()
const waiting: (() => void)[] = []
port1.onmessage = () => waiting.shift()?.()

/** One turn of the event loop, without the delay of a browser timer. */
export const turn = (): Promise<void> =>
  new Promise((resolve) => {
    waiting.push(resolve)
    port2.postMessage(0)
  })

export const clock = new Clock()

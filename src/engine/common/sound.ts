import { Howl } from 'howler'
import { EventDispatcher } from './events'
import { loader } from './loader'

interface Voice {
  howl: Howl
  left: number
  done?: () => void
}

/** How many effects stay ready to sound again at once. */
const KEPT = 40

/** Short sounds, any number at a time. A repeating one that is started again keeps one voice. */
class Effects {
  volume = 1
  private readonly howls = new Map<string, Howl>()
  private readonly voices = new Map<Howl, Map<number, Voice>>()

  /** `loops` 0 repeats until stopped. `done` is called also when there is nothing to hear. */
  play(path: string, loops = 1, done?: () => void): void {
    if (!path) return
    const howl = this.howl(path)
    if (loops === 0) this.stop(path)
    const voice: Voice = { howl, left: loops === 0 ? Number.POSITIVE_INFINITY : loops, done }
    this.sound(voice)
  }

  stop(path: string): void {
    const howl = this.howls.get(path)
    if (!howl) return
    this.voices.delete(howl)
    howl.stop()
  }

  stopAll(): void {
    for (const path of this.howls.keys()) this.stop(path)
  }

  isPlaying(path: string): boolean {
    const howl = this.howls.get(path)
    return !!howl && (this.voices.get(howl)?.size ?? 0) > 0
  }

  private sound(voice: Voice): void {
    const { howl } = voice
    howl.volume(this.volume)
    const id = howl.play()
    // a howl that failed to load gives no id
    if (typeof id !== 'number') return void queueMicrotask(() => voice.done?.())
    let voices = this.voices.get(howl)
    if (!voices) {
      voices = new Map()
      this.voices.set(howl, voices)
    }
    voices.set(id, voice)
    const over = (again: boolean) => {
      if (this.voices.get(howl)?.get(id) !== voice) return
      this.voices.get(howl)!.delete(id)
      voice.left--
      if (again && voice.left > 0) this.sound(voice)
      else voice.done?.()
    }
    howl.once('end', () => over(true), id)
    howl.once('loaderror', () => over(false))
    howl.once('playerror', () => over(false), id)
  }

  private howl(path: string): Howl {
    let howl = this.howls.get(path)
    this.howls.delete(path)
    howl ??= new Howl({ src: [loader.url(path)], format: [format(path)] })
    // last in the map is last used
    this.howls.set(path, howl)
    for (const [old, other] of this.howls) {
      if (this.howls.size <= KEPT) break
      if (this.isPlaying(old)) continue
      this.howls.delete(old)
      this.voices.delete(other)
      other.unload()
    }
    return howl
  }
}

const format = (path: string) => /\.(mp3|wav|ogg|m4a|aac)(?:[?#]|$)/i.exec(path)?.[1]?.toLowerCase() ?? 'mp3'

/** The one channel for music and long speech. Tells "end" when it has sounded as often as asked, or cannot sound. */
class Music extends EventDispatcher {
  path = ''
  private howl?: Howl
  private level = 1

  /** Replaces what sounds; `loops` 0 goes on until stopped. */
  play(path: string, loops = 0, done?: () => void): void {
    this.stop()
    if (!path) return
    this.path = path
    const howl = new Howl({
      src: [loader.url(path)],
      format: [format(path)],
      html5: true,
      volume: this.level,
      loop: loops === 0,
    })
    this.howl = howl
    let left = loops
    const over = () => {
      if (this.howl !== howl) return
      this.stop()
      done?.()
      this.event('end', path)
    }
    howl.on('end', () => {
      if (loops === 0 || this.howl !== howl) return
      if (--left > 0) howl.play()
      else over()
    })
    howl.on('loaderror', over)
    // phones let nothing sound before the first touch
    howl.on('playerror', () => howl.once('unlock', () => this.howl === howl && howl.play()))
    howl.play()
  }

  stop(): void {
    this.howl?.unload()
    this.howl = undefined
    this.path = ''
  }

  pause(): void {
    this.howl?.pause()
  }

  resume(): void {
    if (this.howl && !this.howl.playing()) this.howl.play()
  }

  get playing(): boolean {
    return this.howl?.playing() ?? false
  }

  /** Seconds. */
  get position(): number {
    return Number(this.howl?.seek() ?? 0)
  }

  set position(seconds: number) {
    this.howl?.seek(seconds)
  }

  /** Seconds; 0 until it is known. */
  get length(): number {
    return this.howl?.duration() ?? 0
  }

  get volume(): number {
    return this.level
  }

  set volume(level: number) {
    this.level = level
    this.howl?.volume(level)
  }
}

export const effects = new Effects()
export const music = new Music()

import { Howl, Howler } from 'howler'
import { EventDispatcher } from './events'
import { loader } from './loader'

/** One playing of an effect, from the moment it is asked for. */
interface Voice {
  howl: Howl
  left: number
  done?: () => void
  /** Howler's number for it, once it sounds. */
  id?: number
}

/** How many effects stay ready to sound again at once. */
const KEPT = 40

/** Short sounds, any number at a time. Only a repeating one that is started twice sounds once. */
class Effects {
  volume = 1
  private readonly howls = new Map<string, Howl>()
  private readonly voices = new Set<Voice>()

  /** `loops` 0 repeats until stopped. `done` is called also when the file can't be had or played. */
  play(path: string, loops = 1, done?: () => void): void {
    if (!path) return
    if (loops === 0) this.stop(path)
    const voice: Voice = { howl: this.howl(path), left: loops || Number.POSITIVE_INFINITY, done }
    this.voices.add(voice)
    if (voice.howl.state() === 'loaded') this.sound(voice)
  }

  stop(path: string): void {
    const howl = this.howls.get(path)
    if (!howl) return
    for (const voice of this.of(howl)) this.voices.delete(voice)
    howl.stop()
  }

  stopAll(): void {
    for (const path of this.howls.keys()) this.stop(path)
  }

  isPlaying(path: string): boolean {
    const howl = this.howls.get(path)
    return !!howl && this.of(howl).length > 0
  }

  private of(howl: Howl): Voice[] {
    return [...this.voices].filter((voice) => voice.howl === howl)
  }

  private sound(voice: Voice): void {
    wake()
    voice.howl.volume(this.volume)
    voice.id = voice.howl.play()
  }

  private over(voice: Voice): void {
    if (this.voices.delete(voice)) voice.done?.()
  }

  private howl(path: string): Howl {
    const howl = this.howls.get(path) ?? this.load(path)
    // last in the map is last used
    this.howls.delete(path)
    this.howls.set(path, howl)
    for (const [old, other] of this.howls) {
      if (this.howls.size <= KEPT) break
      if (this.isPlaying(old)) continue
      this.howls.delete(old)
      other.unload()
    }
    return howl
  }

  private load(path: string): Howl {
    const howl: Howl = new Howl({
      src: [loader.url(path)],
      format: [format(path)],
      onload: () => {
        for (const voice of this.of(howl)) if (voice.id === undefined) this.sound(voice)
      },
      onloaderror: () => {
        // the next play tries again
        if (this.howls.get(path) === howl) this.howls.delete(path)
        for (const voice of this.of(howl)) this.over(voice)
      },
      onend: (id) => {
        const voice = this.of(howl).find((it) => it.id === id)
        if (!voice) return
        if (--voice.left > 0) this.sound(voice)
        else this.over(voice)
      },
      onplayerror: (id) => {
        const voice = this.of(howl).find((it) => it.id === id)
        if (voice) this.over(voice)
      },
    })
    return howl
  }
}

/** Headphones that are pulled out or a phone call silence the sound card, and Howler goes on believing that it runs. */
function wake(): void {
  const { ctx, state } = Howler as typeof Howler & { state: string }
  // before the first touch Howler knows that it is silent, and a browser would warn
  if (state === 'running' && ctx?.state === 'suspended') ctx.resume().catch(() => {})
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
    // phones let nothing sound before the first touch, and each refusal is told twice
    howl.on('playerror', () => howl.off('unlock').once('unlock', () => this.howl === howl && howl.play()))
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

  /** The length in seconds of any sound, without playing it; 0 when it can't be had. */
  lengthOf(path: string): Promise<number> {
    const audio = new Audio()
    audio.preload = 'metadata'
    return new Promise((resolve) => {
      audio.onloadedmetadata = () => resolve(audio.duration)
      audio.onerror = () => resolve(0)
      audio.src = loader.url(path)
    })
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

/** Takes a quarter of a second: better in a quiet moment than in the middle of a page that plays music. */
export function openSoundCard(): void {
  const open = () => Howler.volume(Howler.volume())
  if ('requestIdleCallback' in window) requestIdleCallback(open, { timeout: 2000 })
  else setTimeout(open, 500)
}

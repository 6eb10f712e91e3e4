import { Brio } from '../bridge'
import { clock, effects, type Method, music } from '../engine/common'

/** Has the shell make the sound. */
export class IOSSoundController {
  playSound(url: string, loops: number): void {
    this.ask('playSound', { url, loops })
  }
  stopSound(url: string): void {
    this.ask('stopSound', { url })
  }
  stopAllSound(): void {
    this.ask('stopAllSound')
  }
  playMusic(url: string, loops: number): void {
    this.ask('playMusic', { url, loops })
  }
  stopMusic(): void {
    this.ask('stopMusic')
  }
  pauseMusic(): void {
    this.ask('pauseMusic')
  }
  resumeMusic(): void {
    this.ask('resumeMusic')
  }
  getDuration(url: string, caller: unknown, callback: Method): void {
    this.ask('getDuration', { url }, (reply) => callback.call(caller, reply as never))
  }
  seekTo(url: string, time: number): void {
    this.ask('seekTo', { url, value: time })
  }

  private ask(action: string, more?: object, reply?: (data: unknown) => void): void {
    Brio.callNative('media', { type: 'audio', action, ...more }, reply)
  }
}

/** Sends the message with which phones tell that their music has ended. */
function tellEnd(): void {
  Brio.nativeInstance?.onNativeCall({
    action: 'mediaResult',
    msgid: '',
    data: { type: 'audio', action: 'complete' },
  })
}

/** Makes the sound in the browser, and tells length and end as a phone does. */
export class DefaultSoundController extends IOSSoundController {
  constructor() {
    super()
    // one listener, however often the framework starts
    music.on('end', music, tellEnd)
  }

  override playSound(url: string, loops: number): void {
    effects.play(url, loops)
  }
  override stopSound(url: string): void {
    effects.stop(url)
  }
  override stopAllSound(): void {
    effects.stopAll()
  }
  override playMusic(url: string, loops: number): void {
    music.play(url, loops)
  }
  override stopMusic(): void {
    music.stop()
  }
  override pauseMusic(): void {
    music.pause()
  }
  override resumeMusic(): void {
    music.resume()
  }
  override getDuration(url: string, caller: unknown, callback: Method): void {
    music.lengthOf(url).then((value) => callback.call(caller, { value } as never), console.error)
  }
  override seekTo(_url: string, time: number): void {
    music.position = time
  }
}

/**
 * Effects and music by address. A loop count tells how often to play; 0 goes on until it is stopped.
 * Music begins with the next frame. A locked phone draws none, so it stays silent.
 */
export class CSoundManager {
  /** Neither paused nor stopped, nor at its end. */
  musicOn = false
  /** The music has ended or was stopped: asked to go on with it, some phones would begin it anew. */
  private over = false
  private endless = false
  /** Music that waits for the next frame, and for pages that are coming back. */
  private next?: () => void
  private isHeld = false
  private readonly controller: IOSSoundController

  /** `flavour` is the bridge's type: phone shells make the sound themselves. */
  constructor(flavour?: string) {
    const byShell = flavour === 'AndroidNative' || flavour === 'IOSNative'
    this.controller = byShell ? new IOSSoundController() : new DefaultSoundController()
    Brio.eventBus.on('native_msg_mediaResult', this, this.onResult)
  }

  playSound(url?: string | null, loops = 1): void {
    if (url) this.controller.playSound(Brio.customFormat(url), loops)
  }
  stopSound(url?: string | null): void {
    if (url) this.controller.stopSound(Brio.customFormat(url))
  }
  stopAllSound(): void {
    this.controller.stopAllSound()
  }
  playMusic(url?: string | null, loops = 0): void {
    if (!url) return
    this.musicOn = true
    this.over = false
    this.endless = loops === 0
    this.next = () => this.controller.playMusic(Brio.customFormat(url), loops)
    clock.callLater(this, this.begin)
  }
  stopMusic(): void {
    this.musicOn = false
    this.over = true
    this.next = undefined
    this.controller.stopMusic()
  }
  pauseMusic(): void {
    this.musicOn = false
    this.controller.pauseMusic()
  }
  resumeMusic(): void {
    if (this.over) return
    this.musicOn = true
    if (this.next) clock.callLater(this, this.begin)
    else this.controller.resumeMusic()
  }
  getDuration(url: string, caller: unknown, callback: Method): void {
    this.controller.getDuration(url, caller, callback)
  }
  seekTo(url: string, time: number): void {
    const seek = () => this.controller.seekTo(url, time)
    const { next } = this
    if (!next) seek()
    else
      this.next = () => {
        next()
        seek()
      }
  }

  /** Pages that come back one after another each ask for their music, or for silence: the last one counts. */
  async holdMusic(coming: Promise<void>): Promise<void> {
    this.isHeld = true
    try {
      await coming
    } finally {
      this.isHeld = false
      clock.callLater(this, this.begin)
    }
  }

  private begin(): void {
    // it may have been paused meanwhile
    if (!this.musicOn || this.isHeld) return
    const { next } = this
    this.next = undefined
    next?.()
  }

  private onResult({ data }: { data?: { action?: string } }): void {
    if (data?.action !== 'complete' || this.endless || this.next) return
    this.musicOn = false
    this.over = true
  }
}

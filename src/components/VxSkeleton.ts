import { call, classes, clock, connection, type Method, Node, type SkeletonPlayer, SkeletonTemplate } from '../engine'

declare module '../engine/display/elements' {
  interface Runtimes {
    VxSkeleton: VxSkeleton
  }
}

/** An endless move begins: the end of the move before it never comes. */
export const ENDLESS = 'endless'

declare module '../engine/display/node' {
  interface NodeEvents {
    [ENDLESS]: true
  }
}

interface Listener {
  caller: unknown
  fun: Method
  args: readonly unknown[]
}

/** A path is tried this often before the box stays empty until the connection is back. */
const TRIES = 4

/** Milliseconds after which callers no longer wait for a figure that hasn't loaded. */
const PATIENCE = 5000

/**
 * The box through which every screen shows a skeleton: what is asked of it before it has loaded is done afterwards.
 * The figure is no child: what the layout puts into the box keeps its place.
 */
export class VxSkeleton extends Node {
  bLoop = false
  bChangeSkin = false
  defaultSkinName = ''
  bPreview = false
  /** The current animation is to run once on load, instead of showing its first pose. */
  mBplay = false
  /** Place of the figure in the box; its centre when unset. */
  skeX: number | null = null
  skeY: number | null = null

  private template: SkeletonTemplate | null = null
  private player: SkeletonPlayer | null = null
  private failures = 0
  private _givenUp = false
  private waiting: Listener | null = null
  private _url = ''
  private _curAniName: string | number = ''
  private _skinName = ''

  get url(): string {
    return this._url
  }
  /** A destroyed box takes no file: a page that waited for the end of a move may still set one after it has closed. */
  set url(path: string) {
    if (this.destroyed) return
    this.clear()
    this._url = path
    this._givenUp = false
    if (!path) return
    this.template = new SkeletonTemplate()
    this.template.on('complete', this, this.onComplete)
    this.template.on('error', this, this.onError)
    this.load()
  }
  private load(): void {
    this.template?.load(this._url)
  }

  /**
   * Whether callers are to go on without the figure. A file that could not be had is asked for again when the connection
   * is back, or with a new `url`; one that is late may still come.
   */
  get givenUp(): boolean {
    return this._givenUp
  }

  /** By name, or by its place in the file. */
  get curAniName(): string | number {
    return this._curAniName
  }
  set curAniName(name: string | number) {
    this._curAniName = name
    if (this.player) this.showCurrent(this.player)
  }

  get skinName(): string {
    return this._skinName
  }
  /** A skin that the file does not hold, or not yet, gives way to the default one. */
  set skinName(name: string) {
    this._skinName = (this.template?.skinIndex(name) ?? -1) < 0 ? this.defaultSkinName : name
  }

  play(name: string | number, loop = false, force = true, start = 0, end = 0, freshSkin = true): void {
    this._curAniName = name
    this.bLoop = loop
    if (loop) this.event(ENDLESS)
    if (!this.player) {
      this.mBplay = true
      return
    }
    if (this.bChangeSkin) this.player.showSkinByName(this._skinName)
    this.player.play(name, loop, force, start, end, freshSkin)
  }

  stop(): void {
    this.player?.stop()
  }

  stopAt(_index: number): void {}

  /** Calls once, at the next end of an animation. Before the file has loaded only the newest callback waits. */
  addStopEvent(caller: unknown, fun: Method, args: readonly unknown[] = []): void {
    if (this.player) this.player.once('stopped', caller, fun, args)
    else if (this._givenUp) this.callSoon({ caller, fun, args })
    else {
      this.waiting = { caller, fun, args }
      if (!this.destroyed && !clock.has(this, this.giveUp)) clock.once(PATIENCE, this, this.giveUp)
    }
  }

  clearStopEvent(caller: unknown, fun: Method): void {
    this.player?.off('stopped', caller, fun)
  }

  changeSkin(name: string): void {
    this.player?.showSkinByName(name)
  }

  getSke(): SkeletonPlayer | null {
    return this.player
  }

  get bPlayer(): SkeletonPlayer | null {
    return this.player
  }

  clear(): void {
    const { player } = this
    connection.off('back', this, this.load)
    this.player = null
    player?.stop()
    this.template?.destroy()
    this.template = null
    if (!player) return
    this.undraw(player)
    player.destroy()
  }

  override destroy(withChildren = true): void {
    if (this.destroyed) return
    // clearing stops the move, and the page that waited for its end has closed
    this.player?.offAll()
    this.clear()
    super.destroy(withChildren)
  }

  private onComplete(): void {
    const player = this.template!.buildPlayer()
    this.player = player
    clock.clear(this, this.giveUp)
    this._givenUp = false
    this.draw(player)
    player.pos(this.skeX ?? this.width / 2, this.skeY ?? this.height / 2)
    if (this.bChangeSkin) player.showSkinByName(this._skinName)
    this.showCurrent(player)
    if (this.mBplay) {
      this.mBplay = false
      this.play(this._curAniName, this.bLoop)
    }
    if (this.waiting) {
      const { caller, fun, args } = this.waiting
      this.waiting = null
      player.once('stopped', caller, fun, args)
    }
  }

  private onError(): void {
    this.failures++
    if (this.failures < TRIES) {
      this.load()
      return
    }
    this.failures = 0
    this.giveUp()
    connection.once('back', this, this.load)
  }

  private giveUp(): void {
    clock.clear(this, this.giveUp)
    this._givenUp = true
    if (this.waiting) this.callSoon(this.waiting)
    this.waiting = null
  }

  /** Start, login and levels wait for an animation's end: it comes although there is nothing to see. */
  private callSoon({ caller, fun, args }: Listener): void {
    clock.frameOnce(1, this, () => call(fun, caller, args))
  }

  /** Without a loop the first pose stands still. */
  private showCurrent(player: SkeletonPlayer): void {
    if (this._curAniName === '') return
    player.play(this._curAniName, this.bLoop, true)
    if (!this.bLoop) player.stop()
  }
}

classes.register('VxSkeleton', VxSkeleton)

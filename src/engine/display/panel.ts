import { Container } from 'pixi.js'
import { classes } from '../common/registry'
import { element } from './elements'
import { Node } from './node'
import { Scissor } from './scissor'
import { HScrollBar, ScrollBar } from './scrollBar'

const ELASTIC = 200

/** A window onto its children. It cuts them off at its edges, and its bars move them once they are given a skin, be it an empty one. */
export class Panel extends Node {
  private readonly moved = new Container()
  private readonly window = new Scissor(this.moved)
  private h: ScrollBar | null = null
  private v: ScrollBar | null = null

  constructor() {
    super()
    this.clips = true
    this.draw(this.moved)
  }

  get hScrollBar(): ScrollBar {
    this.h ??= this.attach(new HScrollBar(), () => this.reachX())
    return this.h
  }

  get vScrollBar(): ScrollBar {
    this.v ??= this.attach(new ScrollBar(), () => this.reachY())
    return this.v
  }

  /** See the bar's skin: empty scrolls unseen, null does not scroll. */
  get hScrollBarSkin(): string | null {
    return this.h?.skin ?? null
  }
  set hScrollBarSkin(skin: string | null) {
    this.hScrollBar.skin = skin
    this.refit()
  }

  get vScrollBarSkin(): string | null {
    return this.v?.skin ?? null
  }
  set vScrollBarSkin(skin: string | null) {
    this.vScrollBar.skin = skin
    this.refit()
  }

  /** Can be pulled past its ends; how far and how fast it returns is set on the bars. */
  get elasticEnabled(): boolean {
    return this.hScrollBar.elasticDistance > 0 || this.vScrollBar.elasticDistance > 0
  }
  set elasticEnabled(on: boolean) {
    for (const bar of [this.hScrollBar, this.vScrollBar]) bar.elasticDistance = on ? ELASTIC : 0
  }

  override enterStage(): void {
    if (this.onStage || this.destroyed) return
    this.h?.enterStage()
    this.v?.enterStage()
    super.enterStage()
  }

  override leaveStage(): void {
    if (!this.onStage) return
    this.h?.leaveStage()
    this.v?.leaveStage()
    super.leaveStage()
  }

  override destroy(withChildren = true): void {
    if (this.destroyed) return
    this.h?.destroy()
    this.v?.destroy()
    super.destroy(withChildren)
  }

  protected override get childrenPixi(): Container {
    return this.moved
  }

  /** How far the content reaches beyond the window. */
  protected reachX(): number {
    return super.contentWidth() - this.width
  }

  protected reachY(): number {
    return super.contentHeight() - this.height
  }

  protected override resized(x = true, y = true): void {
    super.resized(x, y)
    this.refit()
  }

  protected override contentChanged(): void {
    super.contentChanged()
    this.refit()
  }

  /** After every change of the window or of what is in it. */
  protected refit(): void {
    if (this.destroyed) return
    const { width, height, h, v } = this
    this.window.width = width
    this.window.height = height
    if (h) {
      h.y = height - h.height
      h.width = width
      h.refit()
    }
    if (v) {
      v.x = width - v.width
      v.height = height
      v.refit()
    }
  }

  /** A bar changed its value. */
  protected scrolled(): void {
    this.moved.position.set(-(this.h?.value ?? 0), -(this.v?.value ?? 0))
  }

  private attach(bar: ScrollBar, reach: () => number): ScrollBar {
    bar.reach = reach
    bar.place = () => this.scrolled()
    bar.target = this
    // the bar is no child: it neither scrolls nor counts as content
    bar.parent = this
    this.draw(bar.pixi)
    if (this.onStage) bar.enterStage()
    return bar
  }
}

declare module './elements' {
  interface Types {
    Panel: Panel
  }
}
classes.register('Panel', Panel)
export const panel = element('Panel')

import { type Container, EventBoundary, type FederatedEvent, FederatedPointerEvent, Point } from 'pixi.js'
import { type Drawn, owner, pointer } from './pointer'
import { taps } from './taps'

/**
 * Our touch rules under PixiJS's events: press, release, tap, bubbling and stopping stay PixiJS's, the node that is hit is ours.
 * A node without a listener blocks no sibling below it; what a page shows shields the pages below.
 */
export class TouchBoundary extends EventBoundary {
  /** Set from a press that no node may hear until its release. */
  private astray = false

  override hitTest(x: number, y: number): Container {
    const hit = find(this.rootTarget, new Point(x, y))
    return typeof hit === 'object' ? hit : this.rootTarget // the bare stage hears taps too
  }

  override mapEvent(event: FederatedEvent): void {
    // nothing is drawn yet
    if (!this.rootTarget) return
    if (event.type === 'pointerdown') taps.latest.pages ??= shownPages(this.rootTarget)
    if (event instanceof FederatedPointerEvent && !pointer.counts(event)) return
    if (event.type === 'pointerdown') this.astray = this.goesAstray(event as FederatedPointerEvent)
    if (!this.astray) super.mapEvent(event)
    else if (event.type.startsWith('pointerup')) this.astray = false
  }

  /** Whether a press hits a page that its series of taps doesn't mean: one that has come up since, or one that lay below. */
  private goesAstray({ global }: FederatedPointerEvent): boolean {
    let page: Drawn | null = this.hitTest(global.x, global.y)
    while (page && !page[owner]?.isPage) page = page.parent
    if (!page) return false
    const { pressed } = pointer
    const place = pressed.pages!.indexOf(page)
    // from now on the series means only this page and those above; a later tap may be the first that hits one
    if (place >= 0) pressed.pages = pressed.pages!.slice(place)
    return place < 0
  }
}

/** From the lowest to the topmost; a page lies below those within it. */
function shownPages(at: Drawn, pages: Drawn[] = []): Drawn[] {
  if (!at.visible) return pages
  if (at[owner]?.isPage) pages.push(at)
  for (const child of at.children) shownPages(child, pages)
  return pages
}

/** The container that takes the touch; true when only silent nodes lie here, false when nothing does. */
function find(at: Drawn, point: Point): Container | boolean {
  const node = at[owner]
  if (!at.visible) return false
  // a page that hears nothing for a while goes on shielding the pages below: its layer takes the touch
  if (node?.deaf) return node.isPage && !node.mouseThrough && node.containsLocal(at.toLocal(point)) && at.parent!
  if (node?.clips && !node.containsLocal(at.toLocal(point))) return false
  let covered = false
  // the topmost child first, wherever it lies: a small parent cuts nothing off
  for (let i = at.children.length - 1; i >= 0; i--) {
    const hit = find(at.children[i] as Drawn, point)
    if (typeof hit === 'object') return hit
    covered ||= hit
  }
  covered ||= !!node && !node.mouseThrough && node.containsLocal(at.toLocal(point))
  return covered && (node?.listens || node?.isPage) ? at : covered
}

import { clock } from '../common/clock'
import { type Class, classes } from '../common/registry'
import { type Ease, ease, tween } from '../common/tween'
import type { Built, Fields, Settable, Steering } from './elements'
import { build, type Element } from './layout'
import { Node } from './node'
import { Panel } from './panel'
import { pointer, type Touch } from './pointer'
import type { ScrollBar } from './scrollBar'

/** Lets a handler name the class of its cells. */
type CellHandler<C> = { handle(cell: C, index: number): void }['handle']

/** A list that scrolls down has rows as lines and columns as lanes, one that scrolls sideways the other way round. */
interface Grid {
  sideways: boolean
  lanes: number
  lines: number
  /** From one line to the next, and from one lane to the next. */
  pitch: number
  lanePitch: number
  /** The length of all lines together. */
  length: number
}
const nothing: Grid = { sideways: false, lanes: 1, lines: 0, pitch: 1, lanePitch: 1, length: 0 }

/** A hair of tolerance: a tween that ends at a line's place is at that line. */
const HAIR = 1e-6

/**
 * Shows long arrays with a few cells. Only items in view have one, and an item keeps its cell as long as it is in view.
 * Cells stand right in the turn in which something is set; the render handler fills them before the next drawing.
 */
export class List<C extends Node = Node> extends Panel {
  /** Hears every change of the selection, by tap or by code, also to -1. It may set the selection back. */
  selectHandler: ((index: number) => void) | null = null

  private items: unknown[] = []
  private _template: Element | null = null
  private _itemRender: Class<C> | string | null = null
  private _renderHandler: CellHandler<C> | null = null
  private _mouseHandler: ((touch: Touch, index: number) => void) | null = null
  private _selectEnable = false
  private _selectedIndex = -1
  private _repeatX = 0
  private _repeatY = 0
  private _spaceX = 0
  private _spaceY = 0

  private grid = nothing
  private readonly shown = new Map<number, C>()
  private start = 0
  private busy = false
  private pressed = -1

  // ---- what it shows

  get array(): unknown[] {
    return this.items
  }
  /** The list stays scrolled as far as it was, if the new items reach so far. */
  set array(items: unknown[] | null) {
    this.items = items ?? []
    this.refit()
    this.refresh()
  }

  get length(): number {
    return this.items.length
  }

  /** The element that every cell is built from. Its `var`s become fields of the cell. */
  get template(): Element | null {
    return this._template
  }
  set template(template: Element | null) {
    this._template = template
    this.dropCells()
  }

  /** The class of the cells, or its registered name, in place of a template. */
  get itemRender(): Class<C> | string | null {
    return this._itemRender
  }
  set itemRender(made: Class<C> | string | null) {
    this._itemRender = made
    this.dropCells()
  }

  /** Fills all cells in view, whenever items, selection or the first item in view change. */
  get renderHandler(): CellHandler<C> | null {
    return this._renderHandler
  }
  set renderHandler(handler: CellHandler<C> | null) {
    this._renderHandler = handler
    this.refresh()
  }

  /** Fills the cells anew before the next drawing. */
  refresh(): void {
    if (!this.destroyed) clock.callLater(this, this.render)
  }

  /** The cells in view in the order of their items, then spare ones. An empty list has one, which tells the size of all. */
  get cells(): readonly C[] {
    return this.children as Node[] as C[]
  }

  /** The cell that shows an item, if it is in view. */
  getCell(index: number): C | null {
    return this.shown.get(index) ?? null
  }

  // ---- how it stands

  /** Columns; unset, as many as there is room for. */
  get repeatX(): number {
    return this._repeatX
  }
  set repeatX(count: number) {
    this._repeatX = count
    this.refit()
  }

  get repeatY(): number {
    return this._repeatY
  }
  set repeatY(count: number) {
    this._repeatY = count
    this.refit()
  }

  get spaceX(): number {
    return this._spaceX
  }
  set spaceX(space: number) {
    this._spaceX = space
    this.refit()
  }

  get spaceY(): number {
    return this._spaceY
  }
  set spaceY(space: number) {
    this._spaceY = space
    this.refit()
  }

  /** The bar along which it scrolls. */
  get scrollBar(): ScrollBar {
    return this.sideways ? this.hScrollBar : this.vScrollBar
  }

  /** The first item in view, even if only a part of it is seen. `scrollTo` changes it. */
  get startIndex(): number {
    return this.start
  }

  /** Makes an item the first in view, as far as the end allows. */
  scrollTo(index: number): void {
    this.scrollBar.value = this.placeOf(index)
  }

  tweenTo(index: number, ms = 200, done?: () => void, way: Ease = ease.quadOut): void {
    const { scrollBar } = this
    const value = Math.max(scrollBar.min, Math.min(scrollBar.max, this.placeOf(index)))
    tween.to(scrollBar, { value }, ms, way, done)
  }

  // ---- selection and touch

  /** A tap selects the cell under it. */
  get selectEnable(): boolean {
    return this._selectEnable
  }
  set selectEnable(on: boolean) {
    this._selectEnable = !!on
    this.listen()
  }

  get selectedIndex(): number {
    return this._selectedIndex
  }
  set selectedIndex(index: number) {
    if (index === this._selectedIndex) return
    this._selectedIndex = index
    this.refresh()
    this.selectHandler?.(index)
  }

  get selectedItem(): unknown {
    return this.items[this._selectedIndex]
  }

  /** Hears "press", "release" and "click" of the cells. */
  get mouseHandler(): ((touch: Touch, index: number) => void) | null {
    return this._mouseHandler
  }
  set mouseHandler(handler: ((touch: Touch, index: number) => void) | null) {
    this._mouseHandler = handler
    this.listen()
  }

  private listen(): void {
    for (const type of ['press', 'release', 'click'] as const) {
      if (this._selectEnable || this._mouseHandler) this.on(type, this, this.touched)
      else this.off(type, this, this.touched)
    }
  }

  private touched(touch: Touch): void {
    const index = this.indexUnder(touch)
    if (touch.type === 'press') this.pressed = index
    if (index < 0 || (touch.type === 'click' && index !== this.pressed)) return
    this._mouseHandler?.(touch, index)
    if (touch.type === 'click' && this._selectEnable) this.selectedIndex = index
  }

  private indexUnder(touch: Touch): number {
    const { target } = touch
    const all = [...this.shown]
    // a button in a cell may jut out of it, or shrink while it is pressed
    const hit =
      all.find(([, cell]) => cell.holds(target)) ??
      all.find(([, cell]) => !cell.deaf && cell.contains(pointer.x, pointer.y))
    return hit?.[0] ?? -1
  }

  // ---- cells

  protected override contentWidth(): number {
    const { sideways, lanes, lines, pitch, lanePitch } = this.grid
    const width = sideways ? (this._repeatX || lines) * pitch : lanes * lanePitch
    return Math.max(0, width - this._spaceX)
  }

  protected override contentHeight(): number {
    const { sideways, lanes, lines, pitch, lanePitch } = this.grid
    const height = sideways ? lanes * lanePitch : (this._repeatY || lines) * pitch
    return Math.max(0, height - this._spaceY)
  }

  protected override reachX(): number {
    return this.grid.sideways ? this.grid.length - this.width : 0
  }

  protected override reachY(): number {
    return this.grid.sideways ? 0 : this.grid.length - this.height
  }

  /** A cell that changes moves no other. Only the first one's size counts, which may come late, with its picture. */
  protected override contentChanged(): void {
    if (!this.busy && this.grid === nothing) this.refit()
  }

  protected override refit(): void {
    if (this.busy || this.destroyed) return
    const before = this.grid
    this.grid = this.measure()
    const { sideways, lanes, pitch, lanePitch } = this.grid
    const moved =
      sideways !== before.sideways || lanes !== before.lanes || pitch !== before.pitch || lanePitch !== before.lanePitch
    if (moved) {
      for (const [index, cell] of this.shown) this.put(cell, index)
      this.refresh()
    }
    super.refit()
    this.arrange()
    // a list without a size of its own is as large as its cells
    const unsized = this.setWidth === null || this.setHeight === null
    if (unsized && (moved || before.lines !== this.grid.lines)) super.contentChanged()
  }

  protected override scrolled(): void {
    super.scrolled()
    this.arrange()
  }

  private get sideways(): boolean {
    const [h, v] = [this.hScrollBarSkin !== null, this.vScrollBarSkin !== null]
    return h === v ? this._repeatY === 1 && this._repeatX !== 1 : h
  }

  private measure(): Grid {
    const cell = this.children[0] ?? this.addCell()
    if (!cell?.width || !cell.height) return nothing
    const { sideways, _repeatX, _repeatY, _spaceX, _spaceY } = this
    const [pitchX, pitchY] = [cell.width + _spaceX, cell.height + _spaceY]
    const room = (size: number | null, space: number, pitch: number) =>
      size === null ? 1 : Math.max(1, Math.floor((size + space) / pitch + HAIR))
    const lanes = sideways
      ? _repeatY || room(this.setHeight, _spaceY, pitchY)
      : _repeatX || room(this.setWidth, _spaceX, pitchX)
    const lines = Math.ceil(this.items.length / lanes)
    const [pitch, lanePitch, space] = sideways ? [pitchX, pitchY, _spaceX] : [pitchY, pitchX, _spaceY]
    return { sideways, lanes, lines, pitch, lanePitch, length: Math.max(0, lines * pitch - space) }
  }

  private placeOf(index: number): number {
    return Math.floor(index / this.grid.lanes) * this.grid.pitch
  }

  /** Gives cells to the items in view, and at least to as many lines as `repeatX` or `repeatY` ask for. */
  private arrange(): void {
    if (this.busy || this.destroyed || this.grid === nothing) return
    this.busy = true
    const { shown, grid, scrollBar } = this
    const { lanes, lines, pitch } = grid
    const at = Math.max(0, Math.min(scrollBar.value, scrollBar.max))
    const size = grid.sideways ? this.width : this.height
    const repeat = grid.sideways ? this._repeatX : this._repeatY
    const line = Math.floor(at / pitch + HAIR)
    const first = Math.max(0, Math.min(line, lines - repeat))
    const last = Math.max(first + repeat, Math.ceil((at + size) / pitch - HAIR))
    const from = first * lanes
    const to = Math.min(this.items.length, last * lanes)

    let changed = this.start !== line * lanes
    this.start = line * lanes
    for (const index of [...shown.keys()]) if (index < from || index >= to) shown.delete(index)
    const taken = new Set(shown.values())
    const free = this.cells.filter((cell) => !taken.has(cell))
    for (let index = from; index < to; index++) {
      let cell = shown.get(index)
      if (!cell) {
        cell = free.pop() ?? this.addCell()!
        cell.visible = true
        shown.set(index, cell)
        this.put(cell, index)
        changed = true
      }
      // in the order of the items, so that what juts out of a cell always lies over the one before it
      if (this.children[index - from] !== cell) this.addChildAt(cell, index - from)
    }
    for (const cell of free) cell.visible = false
    this.busy = false
    if (changed) this.refresh()
  }

  /** By its top left corner, whatever its anchor. */
  private put(cell: C, index: number): void {
    const { sideways, lanes, pitch, lanePitch } = this.grid
    const along = Math.floor(index / lanes) * pitch
    const across = (index % lanes) * lanePitch
    cell.pos((sideways ? along : across) + cell.pivotX, (sideways ? across : along) + cell.pivotY)
  }

  private addCell(): C | null {
    const { _itemRender: made, _template: template } = this
    if (!made && !template) return null
    const Made = typeof made === 'string' ? classes.get<C>(made) : made
    const wasBusy = this.busy
    this.busy = true
    const cell = this.addChild(Made ? new Made() : template ? (build(template) as C) : (new Node() as C))
    cell.visible = this.items.length > 0
    this.busy = wasBusy
    return cell
  }

  private dropCells(): void {
    this.busy = true
    this.shown.clear()
    this.destroyChildren()
    this.busy = false
    this.grid = nothing
    this.refit()
    this.refresh()
  }

  private render(): void {
    const handler = this._renderHandler
    if (!handler) return
    for (const [index, cell] of [...this.shown].sort(([a], [b]) => a - b))
      if (this.shown.get(index) === cell) handler.call(this, cell, index)
  }
}

type CellOf<I> = I extends Element<infer T> ? (string extends T ? Node : Built<I> & Fields<I>) : Node

declare module './elements' {
  interface Types {
    List: List
  }
  interface Particular<P> {
    List: List<P extends { template: infer I } ? CellOf<I> : Node>
  }
}
classes.register('List', List)

/** A list whose cells are built from the element given beside its props. */
export const list = <const P extends Steering & Settable<List> & { itemRender?: string }, const I extends Element>(
  props: P,
  template?: I,
): Element<'List', P & { template: I }, readonly []> => ({
  type: 'List',
  props: { ...props, template: template as I },
  child: [],
})

import { classes, Node } from '../../engine'
import type { matching_game } from './matching_game'
import { nameByPlace } from './nameByPlace'

declare module '../../engine/display/elements' {
  interface Runtimes {
    matching_item: matching_item
  }
}

/** One end of a line in a `matching_game`. */
export class matching_item extends Node {
  /** The group that it belongs to. */
  camp = 0
  /** The groups that it may be joined to, "1,3": one line for each. */
  connectableCamps = ''
  /** Names of the items that it is joined to, oldest first. */
  partners: string[] = []
  mRightItemNames = ''
  private rightNames: readonly string[] = []
  private color = '#ffff00'
  private selected = false

  constructor() {
    super()
    this.on('press', this, () => this.game.onMouseDown(this))
    this.on('release', this, () => this.game.onMouseUp(this))
    this.on('click', this, () => this.game.onClick(this))
  }

  /** "item3,item4": right when joined to all of them. "item3|item4": right when joined to any of them. */
  set rightItemNames(text: string) {
    if (!text) return
    this.mRightItemNames = text
    this.rightNames = text.split(this.anyOf ? '|' : ',')
  }

  get filterColor(): string {
    return this.color
  }
  set filterColor(value: string) {
    this.color = value || this.color
  }

  get isSelected(): boolean {
    return this.selected
  }
  set isSelected(value: boolean) {
    this.selected = value
    const ground = this.getChildByName('bg')
    if (ground) ground.visible = value
    else this.glow = value ? { color: this.color, blur: 20 } : null
  }

  get hasLine(): boolean {
    return this.partners.length === this.connectableCamps.split(',').length
  }

  get isRight(): boolean {
    const { partners, rightNames, mRightItemNames: text } = this
    if (!rightNames.length) return true
    const full = partners.length === rightNames.length
    return this.anyOf
      ? !full && partners.some((name) => text.includes(name))
      : full && partners.every((name) => text.includes(name))
  }

  override onEnable(): void {
    nameByPlace(this, 'item')
    this.isSelected = this.selected
  }

  override containsLocal(at: { x: number; y: number }): boolean {
    if (super.containsLocal(at)) return true
    const { width, height, game } = this
    return !this.hasLine && Math.hypot(at.x - width / 2, at.y - height / 2) < game.reach
  }

  mayJoin({ camp }: matching_item): boolean {
    return this.camp !== camp && this.connectableCamps.includes(String(camp))
  }

  canConnectWith(other: matching_item): boolean {
    const partner = this.game.getChildByName<matching_item>(this.partners[0] ?? '')
    return this.mayJoin(other) && partner?.camp !== other.camp
  }

  private get anyOf(): boolean {
    return this.mRightItemNames.includes('|')
  }

  private get game(): matching_game {
    return this.parent as matching_game
  }
}

classes.register('matching_item', matching_item)

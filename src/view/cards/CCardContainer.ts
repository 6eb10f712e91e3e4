import { logged } from '../../core'
import { HScrollBar, type List } from '../../engine'
import { mantle, type ParamRespOpenUI } from '../../framework'
import type { Card } from './Card'
import { type CCardBaseFactory, CCardCourseFactory, CCardEmptyFactory, CCardThinkingFactory } from './cardFactories'
import { CARD_SLOT_USE, clamp, E_CARD_TYPE, type E_CARD_WHERE, EELASTICBACKTIME, EELASTICDISTANCE } from './cardTypes'

/** A gap at the far edge up to this part of a slot may stay without a card. */
const BARE = 0.2
const GLIDE = 500

interface CCardData {
  type: E_CARD_TYPE
  info?: object
  /** The info as it was when added: a kept card is filled anew only when this differs. */
  jsonString: string
  /** The first of its slots. */
  slotIndex: number
  /** The slots in view that show it. */
  setupPos: number[]
  /** To be filled before it is next shown. */
  dirty: boolean
  card?: Card
}

const perType = (): CCardData[][] => Array.from({ length: E_CARD_TYPE.MAX }, () => [])

/** A long row of cards in a list. Only the slots in view hold card objects; the others wait in a pool. */
export class CCardContainer {
  private mCardsNew = perType()
  private mCardsOld = perType()
  private mCardsData: CCardData[] = []
  /** For every slot the index of its record in `mCardsData`. */
  private mCardSlot2Index: number[] = []
  /** The slots in view, the end excluded. */
  private mStartSlotIndex = 0
  private mEndSlotIndex = 0
  private readonly mShowSlotMaxCount: number
  private readonly mCardSlotWidth: number
  private mCardDirty = false
  private mCardFactory: CCardBaseFactory[] = [
    new CCardThinkingFactory(),
    new CCardCourseFactory(),
    new CCardEmptyFactory(),
  ]

  constructor(
    private readonly mList: List,
    private readonly mPageOpenParam: ParamRespOpenUI,
    private readonly mCardHideRelease: boolean,
    private readonly mCardWhere: E_CARD_WHERE,
  ) {
    mList.selectEnable = true
    this.mShowSlotMaxCount = this.fitWindow()
    const { scrollBar } = mList
    scrollBar.elasticDistance = EELASTICDISTANCE
    scrollBar.elasticBackTime = EELASTICBACKTIME
    scrollBar.changeHandler = (value) => this.scrollChange(value)
    this.mCardSlotWidth = (mList.cells[0]?.width ?? 0) + mList.spaceX
  }

  addCard(type: E_CARD_TYPE, info?: object): void {
    const jsonString = info ? JSON.stringify(info) : ''
    this.mCardsNew[type]!.push({ type, info, jsonString, slotIndex: -1, setupPos: [], dirty: false })
    this.mCardDirty = true
  }

  /** Shows the cards added since the last time in place of all before them. */
  async flushCards<T>(param: T): Promise<T> {
    if (!this.mCardDirty) return param
    this.mCardDirty = false
    for (const record of this.mCardsData) this.detach(record)
    this.merge()
    this.layOut()
    await this.setCardsShowScope(this.mList.startIndex)
    mantle.getLogger().info('卡片刷新完毕')
    return param
  }

  clearCards(): void {
    this.mCardDirty = false
    for (const record of this.mCardsData) {
      this.detach(record)
      this.release(record)
    }
    this.mCardsNew = perType()
    this.mCardsOld = perType()
    this.mCardsData = []
    this.mCardSlot2Index = []
    this.mStartSlotIndex = this.mEndSlotIndex = 0
    this.mList.array = []
  }

  dispose(): void {
    this.clearCards()
    for (const factory of this.mCardFactory) factory.destroy()
    this.mCardFactory = []
  }

  // ---- for pages that look for a card, or move the row by themselves

  getCardTag(type: E_CARD_TYPE, info?: object): string {
    return this.mCardFactory[type]!.getUniqueID(info)
  }

  getSelectCardTag(): string {
    const record = this.recordAt(this.mList.selectedIndex)
    return record ? this.getCardTag(record.type, record.info) : ''
  }

  getCardsCount(): number {
    return this.mCardsData.length
  }

  getCardDatas(filter?: (type: E_CARD_TYPE, info?: object) => boolean): Pick<CCardData, 'type' | 'info'>[] {
    const all = this.mCardsData.map(({ type, info }) => ({ type, info }))
    return filter ? all.filter(({ type, info }) => filter(type, info)) : all
  }

  setItemScrollToCard(tween: boolean, tag: string, step?: number): void {
    const record = tag && this.mCardsData.find(({ type, info }) => this.getCardTag(type, info) === tag)
    if (record) this.setItemScrollToView(tween, record.slotIndex, step)
  }

  /** Jumps, or glides from `step` slots away. */
  setItemScrollToView(tween: boolean, index = 0, step?: number): void {
    const { mList: list } = this
    const last = list.length - (this.mShowSlotMaxCount - 1)
    const goal = clamp(0, last, index)
    if (!tween) {
      list.scrollTo(goal)
      return
    }
    if (step) list.scrollTo(clamp(0, last, goal + step))
    list.mouseEnabled = false
    list.tweenTo(goal, GLIDE, () => {
      list.mouseEnabled = true
    })
  }

  rollLeft(): void {
    this.mList.scrollTo(this.mStartSlotIndex + 1)
  }

  rollRight(): void {
    this.mList.scrollTo(this.mStartSlotIndex - 1)
  }

  // ---- records

  /** A new record takes over the card of the old one that it equals; the other cards go back to the pool. */
  private merge(): void {
    for (const [type, records] of this.mCardsNew.entries()) {
      const factory = this.mCardFactory[type]!
      const old = this.mCardsOld[type]!
      for (const record of records) {
        const at = old.findIndex(({ info }) => factory.isSame(info, record.info))
        const same = at < 0 ? undefined : old.splice(at, 1)[0]!
        record.card = same?.card
        record.dirty = same?.jsonString !== record.jsonString || same.dirty
      }
      for (const record of old) this.release(record)
    }
    this.mCardsOld = this.mCardsNew
    this.mCardsNew = perType()
  }

  private layOut(): void {
    this.mCardsData = this.mCardsOld.flat()
    this.mCardSlot2Index = []
    for (const [index, record] of this.mCardsData.entries()) {
      record.slotIndex = this.mCardSlot2Index.length
      for (let i = 0; i < CARD_SLOT_USE[record.type]!; i++) this.mCardSlot2Index.push(index)
    }
    this.mStartSlotIndex = this.mEndSlotIndex = 0
    this.mList.array = this.mCardSlot2Index.map(() => ({}))
  }

  private recordAt(slot: number): CCardData | undefined {
    return this.mCardsData[this.mCardSlot2Index[slot]!]
  }

  // ---- the window

  /** As many slots as the list can show at once, give or take a narrow strip at its edge. */
  private fitWindow(): number {
    const { mList: list } = this
    const [cell] = list.cells
    const sideways = list.scrollBar instanceof HScrollBar
    if (!cell) return sideways ? list.repeatX : list.repeatY
    const shown = sideways ? list.width / (cell.width + list.spaceX) : list.height / (cell.height + list.spaceY)
    const whole = Math.floor(shown)
    const count = shown > whole + BARE ? whole + 2 : whole + 1
    if (sideways) list.repeatX = count
    else list.repeatY = count
    return count
  }

  /** While a finger pulls the row past its ends, the same cards stay. */
  private scrollChange(value: number): void {
    const { scrollBar, startIndex } = this.mList
    if (value < 0 || value > scrollBar.max || startIndex === this.mStartSlotIndex) return
    logged(this.setCardsShowScope(startIndex))
  }

  private async setCardsShowScope(start: number): Promise<void> {
    const slots = this.mCardSlot2Index.length
    const newStart = clamp(0, slots - this.mShowSlotMaxCount, start)
    const newEnd = clamp(0, slots, start + this.mShowSlotMaxCount)
    const { mStartSlotIndex: oldStart, mEndSlotIndex: oldEnd } = this
    if (newStart === oldStart && newEnd === oldEnd) return
    this.mStartSlotIndex = newStart
    this.mEndSlotIndex = newEnd
    for (let slot = oldStart; slot < oldEnd; slot++) if (slot < newStart || slot >= newEnd) this.hideSlot(slot)
    const filled: Promise<unknown>[] = []
    for (let slot = newStart; slot < newEnd; slot++) if (slot < oldStart || slot >= oldEnd) this.showSlot(slot, filled)
    // a card that could not take its data is shown all the same
    await Promise.all(filled).catch(() => {})
  }

  private showSlot(slot: number, filled: Promise<unknown>[]): void {
    const record = this.recordAt(slot)!
    record.setupPos.push(slot)
    if (record.setupPos.length > 1) return
    if (!record.card) {
      record.card = this.mCardFactory[record.type]!.out()
      record.dirty = true
    }
    if (record.dirty) {
      record.dirty = false
      filled.push(record.card.setData(this.mCardWhere, record.info ?? {}, this.mPageOpenParam))
    }
    this.place(record)
  }

  private hideSlot(slot: number): void {
    const record = this.recordAt(slot)!
    record.setupPos = record.setupPos.filter((other) => other !== slot)
    if (record.setupPos.length) {
      this.place(record)
      return
    }
    this.detach(record)
    if (this.mCardHideRelease) this.release(record)
  }

  /** A card of several slots hangs in the first that is in view. */
  private place({ card, setupPos, slotIndex }: CCardData): void {
    const slot = setupPos[0]!
    const sprite = card!.getSprite()
    const cell = this.mList.getCell(slot)
    sprite.x = (slotIndex - slot) * this.mCardSlotWidth
    if (cell) cell.addChild(sprite)
    else mantle.getLogger().warn(`获取slot失败:${slot}`)
  }

  private detach(record: CCardData): void {
    record.card?.getSprite().removeSelf()
    record.setupPos = []
  }

  private release(record: CCardData): void {
    if (record.card) this.mCardFactory[record.type]!.in(record.card)
    record.card = undefined
  }
}

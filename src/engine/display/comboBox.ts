/*
 * A field showing the chosen entry, with a list that is built anew at each opening. The list sits
 * in a cover laid over the whole stage, and the cover field both holds it and tells whether it is
 * open. A tap on a row goes to choose, which sets the index and then tells the handler and the
 * event; the index setter alone tells nobody. The box destroys the cover on closing and on leaving
 * the stage.
 */
import { Graphics } from 'pixi.js'
import { classes } from '../common/registry'
import { Button } from './button'
import { Drawing } from './drawing'
import { element } from './elements'
import { type Label, label } from './label'
import { List } from './list'
import { Node } from './node'
import type { Touch } from './pointer'
import { stage } from './stage'

const look = { ground: '#ffffff', edge: '#ead7b0', arrow: '#a5805a', text: '#5b3a1e', chosen: '#dd6f22' }
const EDGE = 8

/** A field that opens a list to choose from. Without a skin it draws itself. Tells "change" when the user chose. */
export class ComboBox extends Button {
  /** Hears what the user chooses, never what code sets. */
  selectHandler: ((index: number) => void) | null = null
  /** Rows in view, the last one by half when there are more. */
  visibleNum = 6
  private readonly field = new Graphics()
  private items: string[] = []
  private _selectedIndex = -1
  private cover: Node | null = null

  constructor() {
    super()
    this.padding = [0, 40, 0, 12]
    this.draw(this.field)
    this.on('click', this, this.open)
  }

  /** All entries, joined by commas. */
  get labels(): string {
    return this.items.join()
  }
  set labels(value: string) {
    this.items = value ? String(value).split(',') : []
    // Sent through the setter again, so that an index beyond the new entries falls to -1 and the
    // label follows the new text.
    this.selectedIndex = this._selectedIndex
  }

  get selectedIndex(): number {
    return this._selectedIndex
  }
  set selectedIndex(value: number) {
    this._selectedIndex = value < this.items.length ? Number(value) : -1
    this.caption.overflow = 'hidden'
    this.label = this.selectedLabel
  }

  get selectedLabel(): string {
    return this.items[this._selectedIndex] ?? ''
  }

  get isOpen(): boolean {
    return this.cover !== null
  }

  open(): void {
    // The open list keeps this array; labels set meanwhile make a new one, which shows at the next
    // opening.
    const { width, height, items } = this
    // The check of the cover keeps it to one list at a time, and an empty box opens nothing.
    if (this.cover || !this.onStage || !items.length) return
    // half a row tells that there are more
    const rows = items.length > this.visibleNum ? this.visibleNum - 0.5 : items.length
    const { x, y } = this.toStage()
    const end = this.toStage(width, height)
    // The list hangs on the stage and not in this node, so the scale around the box is worked out
    // from two of its corners: a width of 200 that spans 100 on the stage gives 0.5.
    const scale = (end.x - x) / width
    const tall = (rows * height + EDGE * 2) * scale
    // It opens below when it fits there, or when it would stick out less at the lower edge than at
    // the upper one, where the overhang is tall - y. With 34 rows of 50, tall is 5.5 * 50 + 16 =
    // 291 at scale 1.
    const below = end.y + tall <= stage.height || end.y + tall - stage.height < tall - y

    const cover = new Node().size(stage.width, stage.height)
    // A tap on a row reaches this listener too, so choosing needs no close of its own, and a tap
    // on the row already chosen also closes the list.
    cover.on('click', this, this.close)
    const frame = cover.addChild(new Node())
    frame.pos(x, below ? end.y : y - tall).scale(scale)
    const ground = frame.addChild(new Drawing())
    const [wide, high] = [width, rows * height + EDGE * 2]
    // The inner rectangle is 2 smaller on every side, which leaves a border 2 wide.
    ground.rect(0, 0, wide, high, look.edge, 16).rect(2, 2, wide - 4, high - 4, look.ground, 14)

    const list = frame.addChild(new List<Label>())
    list.pos(EDGE, EDGE).size(width - EDGE * 2, rows * height)
    list.vScrollBarSkin = ''
    list.template = label({
      width: width - EDGE * 2,
      height,
      fontSize: this.labelSize,
      align: 'center',
      valign: 'middle',
      overflow: 'hidden',
    })
    list.renderHandler = (row, index) => {
      row.text = items[index]
      row.bold = index === this._selectedIndex
      row.color = row.bold ? look.chosen : look.text
    }
    list.mouseHandler = (touch: Touch, index: number) => {
      // Other kinds of touches on a row choose nothing.
      if (touch.type === 'click') this.choose(index)
    }
    list.array = items
    list.scrollTo(this._selectedIndex)
    this.cover = stage.addChild(cover)
  }

  close(): void {
    this.cover?.destroy()
    this.cover = null
  }

  override leaveStage(): void {
    // The cover is a child of the stage, so it would stay there when the box is taken away.
    this.close()
    super.leaveStage()
  }

  protected override fit(): void {
    super.fit()
    if (this.destroyed) return
    const { field, width, height } = this
    field.clear()
    if (this.texture || !width || !height) return
    const radius = Math.min(16, height / 2)
    field
      .roundRect(1, 1, width - 2, height - 2, radius)
      .fill(look.ground)
      .stroke({ color: look.edge, width: 2 })
    const [x, y] = [width - 24, height / 2 - 3]
    // At 200 by 50 the arrow goes from (168, 22) down to (176, 30) and up to (184, 22).
    field.poly([x - 8, y, x, y + 8, x + 8, y], false)
    field.stroke({ color: look.arrow, width: 4, cap: 'round', join: 'round' })
  }

  private choose(index: number): void {
    if (index === this._selectedIndex) return
    // Set before anyone is told, so that a handler reads the new index and label.
    this.selectedIndex = index
    this.selectHandler?.(index)
    this.event('change', index)
  }
}

declare module './elements' {
  interface Types {
    ComboBox: ComboBox
  }
}
classes.register('ComboBox', ComboBox)

export const comboBox = element('ComboBox')

/*
 * Runs a round of finding pairs among sixteen tiles. showTopic deals the pictures and clears the
 * board, itemClick remembers a first tile and compares it with the second, and a match passes
 * through drawLine and burst: the line stays for a while, stars play on both tiles, then the tiles
 * disappear. A hidden tile is the record of a solved one, so the round is judged when none is
 * visible. These steps end later than the click, so they compare the level they began in with the
 * current one.
 */
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { mixed, oneOf } from '../../../../core/random'
import { box, clock, Image, image, type Node, pageLayout } from '../../../../engine'
import { mantle } from '../../../../framework'
import { ANIMATION, centred, folder, scene, tappingHand } from './layouts/parts'
import { stretches } from './links'
import { topicVoice } from './sounds'
import { WatchGame } from './WatchGame'

const dir = folder(20)
const LINK_MS = 1200
/** Only the middle is stretched. */
const LINE_ENDS = '0,10,0,11'
const columns = [89, 246, 402, 559]
const rows = [84, 235, 387, 538]

const tile = (index: number) =>
  image(
    {
      skin: `${dir}/gc20_itemk.png`,
      sizeGrid: '35,45,35,39',
      ...centred,
      x: columns[index % 4]!,
      y: rows[Math.floor(index / 4)]!,
      width: 147,
      height: 147,
    },
    [
      image({ name: 'item', ...centred, x: 72, y: 78 }),
      image({
        name: 'line',
        skin: `${dir}/gc20_lineKuang.png`,
        sizeGrid: '44,43,40,42',
        x: -19,
        y: -19,
        width: 186,
        height: 188,
        visible: false,
      }),
      box({
        name: 'sk',
        runtime: 'VxSkeleton',
        url: `${ANIMATION}/xing.sk`,
        curAniName: 'idle',
        ...centred,
        x: 74,
        y: 77,
        width: 100,
        height: 100,
        visible: false,
      }),
    ],
  )

/**
 * itemBox and lineBox share this geometry, so the positions of tiles can be used unchanged for the
 * lines between them.
 */
const board = { ...centred, x: 1027, y: 792, width: 639, height: 616 }
const pairs = scene(`${dir}/gc12_pic_bj.png`, [
  image({
    skin: `${dir}/gc20_pic_board.png`,
    sizeGrid: '0,258,0,253',
    x: 373,
    y: 449,
    width: 909,
    height: 487,
    scaleX: 1.45,
    scaleY: 1.45,
  }),
  box(
    { var: 'itemBox', ...board },
    Array.from({ length: 16 }, (_, i) => tile(i)),
  ),
  box({ var: 'lineBox', ...board, mouseEnabled: false }),
  tappingHand(790, 571, 1.25),
])

/**
 * Each entry gives a file prefix and its number of pictures, one entry per level. A count below
 * PAIRS would leave some of the sixteen tiles without a picture; with 9, one picture sits out.
 */
const sets = [
  ['hd', 8],
  ['hl', 8],
  ['px', 8],
  ['fish', 9],
] as const
const PAIRS = 8

/** Find the pairs; a line joins the two, then they are gone. */
export class game_20 extends pageLayout('spiritBaby.arena.watch_game.game_20', pairs, WatchGame) {
  protected override pauses = [1400, 1000] as const
  /** What each tile shows. */
  pictures: string[] = []
  /** The first tile of a pair. */
  private currentSelect = -1
  private decided = false

  override setPageData(...page: Parameters<WatchGame['setPageData']>): void {
    for (const i of this.itemBox.children.keys()) this.itemBox.getChildAt(i).on('click', this, this.itemClick, [i])
    super.setPageData(...page)
  }

  protected override showTopic(): void {
    this.pictures = this.shuffle()
    this.lineBox.destroyChildren()
    for (const [i, tile] of this.itemBox.children.entries()) {
      ;(tile.getChildByName('item') as Image).skin = this.pictures[i]!
      tile.visible = true
      tile.mouseEnabled = true
      for (const name of ['line', 'sk']) tile.getChildByName(name)!.visible = false
    }
    this.currentSelect = -1
    this.decided = false
  }

  /** Eight pictures, each on two tiles. */
  shuffle(): string[] {
    const [kind, count] = sets[this.currentLevel - 1]!
    const all = Array.from({ length: count }, (_, i) => `${dir}/gc20_${kind}${i + 1}.png`)
    // This shuffle chooses which pictures take part, and the next one spreads the doubled list
    // over the tiles.
    const drawn = mixed(all).slice(0, PAIRS)
    return mixed([...drawn, ...drawn])
  }

  itemClick(index: number): void {
    const tiles = this.itemBox.children
    const first = this.currentSelect
    tiles[index]!.getChildByName('line')!.visible = true
    if (first < 0) {
      this.currentSelect = index
      return
    }
    // Cleared before comparing, so the next click begins a new pair either way. Clicking the same
    // tile twice takes the wrong path: it plays the sound and removes the frame.
    this.currentSelect = -1
    const pair = [tiles[first]!, tiles[index]!] as const
    if (first !== index && this.pictures[first] === this.pictures[index]) {
      this.drawLine(...pair)
      return
    }
    mantle.playSound(topicVoice.gc20_wrong, 1)
    for (const tile of pair) tile.getChildByName('line')!.visible = false
  }

  drawLine(from: Node, to: Node): void {
    mantle.playSound(topicVoice.gc20_right, 1)
    // Stops a matched tile from being picked again while its line and stars are still showing.
    for (const tile of [from, to]) tile.mouseEnabled = false
    const straight = from.x === to.x || from.y === to.y
    // Tiles in one row or column need no bend. Otherwise one of two right-angled ways is drawn:
    // from (89, 84) to (402, 235) the bend lies at (402, 84) or (89, 235).
    const corner = straight
      ? undefined
      : oneOf([
          { x: to.x, y: from.y },
          { x: from.x, y: to.y },
        ])
    const lines = stretches(from, to, corner).map(({ length, ...place }) =>
      this.lineBox.addChild(
        Object.assign(new Image(), {
          skin: `${dir}/gc20_line.png`,
          sizeGrid: LINE_ENDS,
          anchorY: 0.5,
          width: length,
          ...place,
        }),
      ),
    )
    // each pair counts its own time, and none reaches the next topic
    const level = this.currentLevel
    clock.once(LINK_MS, from, () => {
      if (level !== this.currentLevel || !from.visible) return
      for (const line of lines) line.destroy()
      for (const tile of [from, to]) this.burst(tile, level)
    })
  }

  private burst(tile: Node, level: number): void {
    const stars = tile.getChildByName('sk') as VxSkeleton
    stars.visible = true
    stars.addStopEvent(this, () => {
      if (level !== this.currentLevel) return
      tile.visible = false
      // Of the last two tiles, the one whose stars end first still finds the other visible, so
      // judging waits for the second.
      if (!this.decided && this.isRight()) this.btnJudegClick()
    })
    stars.play('idle', false)
  }

  protected override isRight(): boolean {
    return this.itemBox.children.every(({ visible }) => !visible)
  }

  override nextLevel(right: boolean): void {
    this.decided = true
    super.nextLevel(right)
  }
}

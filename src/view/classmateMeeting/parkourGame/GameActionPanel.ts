/*
 * Shows a race as cursors on a progress bar and as a ranking whose rows slide to their places.
 * After setRoles, each update moves the cursors and, unless rows are still sliding, sorts the
 * roles anew. Index i means the same runner in the roles, cursors, heads and rows; only a row's y
 * tells its rank.
 */
import { type Image, type Label, type Node, tween } from '../../../engine'
import { isClassmate, showHead } from '../people'
import { GameActionPanelUI } from './layouts/GameActionPanelUI'
import { inOrder, type ParkourRole } from './ParkourRole'
import { footOn, LAST_STOP, START_BLOCK } from './track'

const LENGTH = 570
const [startX, endX] = [footOn(START_BLOCK), footOn(LAST_STOP)]

/** How far each runner is, and in which order. */
export class GameActionPanel extends GameActionPanelUI {
  private roles: readonly ParkourRole[] = []
  private readonly cursors: Node[] = [this.cursor1, this.cursor2, this.cursor3, this.cursorMine]
  private readonly rows: Node[] = [
    this.boxRankAndName1,
    this.boxRankAndName2,
    this.boxRankAndName3,
    this.boxRankAndName4,
  ]
  /**
   * The heights are noted before any row moves: slot 0 stays the first place, whichever row stands
   * there.
   */
  private readonly slots = this.rows.map(({ y }) => y)
  /**
   * Counts the running tweens. While it isn't 0 the ranking rests, as a row on its way would match
   * no slot and be sent off again.
   */
  private sliding = 0

  /** The child's own role is the last. */
  setRoles(roles: readonly ParkourRole[]): void {
    this.roles = roles
    const heads: Image[] = [this.head1, this.head2, this.head3, this.headMine]
    for (const [i, role] of roles.entries()) {
      showHead(heads[i]!, role.data)
      this.write(i, i + 1)
      if (isClassmate(role.data)) {
        this.rows[i]!.addChild(this.iconClass)
        this.iconClass.visible = true
      }
    }
  }

  update(): void {
    // Before the start line a cursor stays put. From there it runs from 13 to 583; halfway it is
    // at 13 + 285 = 298.
    for (const [i, { x }] of this.roles.entries())
      if (x > startX) this.cursors[i]!.x = 13 + ((x - startX) / (endX - startX)) * LENGTH
    if (!this.sliding) this.updateRank()
  }

  private updateRank(): void {
    for (const [place, role] of inOrder(this.roles).entries()) {
      const i = this.roles.indexOf(role)
      const row = this.rows[i]!
      const y = this.slots[place]!
      // Set ahead of the check below, so that it is also right for a row that needn't move.
      role.isFirst = place === 0
      if (row.y === y) continue
      this.write(i, place + 1)
      this.sliding++
      tween.to(row, { y }, 300, undefined, () => this.sliding--)
    }
  }

  private write(i: number, rank: number): void {
    const role = this.roles[i]!
    role.updateRank(rank)
    this.rows[i]!.getChildByName<Label>('text')!.text = `${rank}-${role.data.userName}`
  }
}

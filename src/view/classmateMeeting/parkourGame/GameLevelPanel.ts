/*
 * Plays the child's gain after a race. The caller hands over the user, whose standing is copied,
 * and later the result, which is written into that user at once while the copy still holds the old
 * figures. A frame loop then moves the copy towards the result and redraws the ring from it. The
 * user therefore has to be set before the panel is opened with a result. Sharing hides the buttons
 * until the card reports that it has closed.
 */
import { Switch } from '../../../core'
import { clock, ease, tween } from '../../../engine'
import { mantle } from '../../../framework'
import type { MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { sounds } from '../people'
import { LevelShareCard } from './LevelShareCard'
import { GameLevelPanelUI } from './layouts/GameLevelPanelUI'
import type { RaceResult, Standing } from './RaceResult'
import { CLOSED } from './ShareCard'

/**
 * A gain is cut into this many equal steps, one for each run of the frame loop: 50 points go up by
 * 0.5 at a time.
 */
const STEPS = 100

/** The experience from the race fills the ring, and a full ring raises the level. */
export class GameLevelPanel extends GameLevelPanelUI {
  private user!: MeetingClassUser
  /** The standing on show, which grows until it reaches the user's own. */
  private shown!: Standing
  private readonly card = this.addChild(new LevelShareCard())

  constructor(backToMatch: () => void) {
    super()
    this.btnBack.on('click', this, backToMatch)
    this.btnShare.on('click', this, this.clickBtnShare)
    this.card.on(CLOSED, this, this.showButtons)
    this.boxBtnShare.visible = !Switch.SWITCH_PROHIBIT_SHARE
    if (Switch.SWITCH_PROHIBIT_SHARE) this.boxBtnBack.centerX = 0
  }

  init(user: MeetingClassUser): void {
    const { gameLevel, gameExperience, needExperience } = user
    this.user = user
    // A copy, because showOpen overwrites the user's figures before the ring has started to move.
    this.shown = { gameLevel, gameExperience, needExperience }
    this.emblem.showUser(user)
    this.emblem.txtLv.text = `Lv${gameLevel}`
    this.emblem.showExperience(gameExperience, needExperience)
  }

  /** A child who hasn't finished has no result, and gains nothing. */
  showOpen(result?: RaceResult): void {
    if (result) {
      const { gameLevel, gameExperience, needExperience } = result
      // This changes the caller's own object, and the share card reads the new level from it too.
      Object.assign(this.user, { gameLevel, gameExperience, needExperience })
    }
    this.visible = true
    this.showButtons()
    this.boxExp.scale(0)
    tween.to(this.boxExp, { scaleX: 1, scaleY: 1 }, 500, ease.backOut, () => {
      if (result) this.updateView(result)
    })
  }

  /** The buttons come up under the finger that has opened the panel, or has sent a card. */
  private showButtons(): void {
    this.boxBtns.visible = true
    this.boxBtns.ignoreOldTaps()
  }

  private updateView({ gameLevel, gameExperience, needExperience }: RaceResult): void {
    const { shown, txtAddExp } = this
    // With nothing gained there is no loop, no sound and no floating text.
    if (gameLevel === shown.gameLevel && gameExperience === shown.gameExperience) return
    const target = { gameLevel, gameExperience, needExperience }
    // Makes the gain count across a level boundary. From 30 to 80 on the same level it is 80 - 30
    // = 50. From 80 of 100 to 30 on the next level it is 30 + (100 - 80) = 50.
    const before = gameLevel === shown.gameLevel ? -shown.gameExperience : shown.needExperience - shown.gameExperience
    const gain = gameExperience + before
    clock.frameLoop(1, this, this.updateExp, [target, gain / STEPS])
    mantle.playSound(`${sounds}/role_exp.mp3`, 1)
    txtAddExp.text = `经验值+${gain}`
    Object.assign(txtAddExp, { visible: true, alpha: 1, y: 431 })
    tween.to(txtAddExp, { y: 352 }, 1500, undefined, () =>
      tween.to(txtAddExp, { alpha: 0 }, 500, undefined, () => {
        txtAddExp.visible = false
      }),
    )
  }

  private updateExp(target: Standing, step: number): void {
    const { shown, emblem } = this
    const last = shown.gameLevel === target.gameLevel
    const end = last ? target.gameExperience : shown.needExperience
    // The cap keeps the ring from running past its end. What a step has left over at a full ring
    // is dropped, as the next ring starts at 0.
    shown.gameExperience = Math.min(shown.gameExperience + step, end)
    emblem.showExperience(shown.gameExperience, shown.needExperience)
    if (shown.gameExperience < end) return
    if (last) {
      clock.clear(this, this.updateExp)
      return
    }
    // The loop goes on with this new standing, so the next run fills the new ring, whose size
    // comes from the result.
    this.shown = { gameLevel: shown.gameLevel + 1, gameExperience: 0, needExperience: target.needExperience }
    this.levelUp(this.shown.gameLevel)
  }

  private levelUp(level: number): void {
    const { boxLv, txtLv } = this.emblem
    mantle.playSound(`${sounds}/role_level.mp3`, 1)
    // The badge folds to zero width first, so that the number changes while nobody can see it.
    tween.to(boxLv, { scaleX: 0 }, 300, undefined, () => {
      txtLv.text = `Lv${level}`
      txtLv.scale(0)
      tween.to(txtLv, { scaleX: 1, scaleY: 1 }, 500, ease.backOut)
      tween.to(boxLv, { scaleX: 1 }, 300)
    })
  }

  private clickBtnShare(): void {
    this.boxBtns.visible = false
    this.card.show(this.user)
  }
}

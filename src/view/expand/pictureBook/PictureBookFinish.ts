/*
 * Closes a book with a celebration and then offers its questions. setPageData resets the reader
 * that still lies below, draws the radar of abilities and starts celebrate, which runs on by
 * itself while the page is reported as prepared. The buttons and the radar are revealed by
 * celebrate step by step, so its order is what the child sees.
 */
import { played } from '../../../components/played'
import { closePages, openCovered, PAGE_CONFIG, viewOf } from '../../../core'
import { clock, stage } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { drawRadar } from '../../common/drawRadar'
import type { AbilityScore, BookParams } from './book'
import { PictureBookFinishUI } from './layouts/PictureBookFinishUI'
import type { PictureBookPage } from './PictureBookPage'

const COMPLETE_2 = 'pages/expand/pictureBook/pictureBookFinish/animation/eff_book_complete2.sk'
declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PICTURE_BOOK_FINISH: BookParams
  }
}

/** Frames until the dark hole has covered the stage. */
const COVERED = 50

/**
 * Text is cut to a whole number, so '7.5' counts as 7; unreadable text and a missing score count
 * as 0.
 */
const scoreOf = ({ score = 0 }: AbilityScore) => (typeof score === 'string' ? Number.parseInt(score, 10) || 0 : score)

/** Celebrates the end of a book, shows what it has trained, and leads to its questions. */
export class PictureBookFinish extends PictureBookFinishUI implements IUIPage {
  private readonly _abilityMax = 10

  setPageData(resp: ParamRespOpenUI, { data }: BookParams): void {
    viewOf<PictureBookPage>(PAGE_CONFIG.PICTURE_BOOK_PAGE)?.reset?.()
    this._lab_title.text = data.name
    // Abilities that are not a list give a radar without scores.
    const scores = Array.isArray(data.thinkAbility) ? data.thinkAbility : []
    drawRadar(
      this,
      scores.map((ability) => ({ id: ability.id, rate: scoreOf(ability) / this._abilityMax })),
    )
    this._bt_back.on('click', this, this.onBack)
    this._bt_play.on('click', this, () => openCovered(PAGE_CONFIG.PICTURE_BOOK_PLAY, { data }))
    this.celebrate()
    resp.pagePrepared()
  }

  override onPageClose(): void {
    this._ske.clear()
    this._ske_role.clear()
  }

  /**
   * Plays the figure, then the hole, then the figure again with a second animation; each step
   * waits for the one before it.
   */
  private async celebrate(): Promise<void> {
    const { _ske_role: role, _ske: hole } = this
    const [x, y] = [stage.width / 2, stage.height / 2]
    role.pos(x, y)
    await played(role, 'demo')
    await played(role, 'disappear')
    role.visible = false
    hole.visible = true
    // Set before the wait for the hole, so that the back button appears while the hole is still
    // playing.
    clock.frameOnce(COVERED, this, () => {
      this._box_back.visible = true
    })
    await played(hole, 'idle')
    hole.visible = false
    role.visible = true
    role.pos(x + 30, y + 50)
    role.url = COMPLETE_2
    await played(role, 'appear')
    await played(role, 'move')
    // Not waited for, since a loop has no end and the lines below would not be reached.
    role.play('loop', true)
    this._box_leida_out.visible = true
    this._box_bottom.visible = true
  }

  private onBack(): void {
    // The reader and the description below go too, so back leaves the book altogether.
    closePages(PAGE_CONFIG.PICTURE_BOOK_PAGE, PAGE_CONFIG.PICTURE_BOOK_DESC, PAGE_CONFIG.PICTURE_BOOK_FINISH)
  }
}

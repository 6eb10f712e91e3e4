import { Brio } from '../../../../bridge'
import { type Label, type Node, View } from '../../../../engine'
import { type IUIPage, mantle } from '../../../../framework'
import { EVENT_CALCULATE_ANSWER } from '../../constants'
import { fitScene } from '../fitScene'
import type { Sum } from './questions'

export const pictures = 'spiritBaby/arena/calculate_game/public/image'

/** Pictures by their names. */
export interface Signs {
  plus: string
  minus: string
  /** Where the screen shows it. */
  equals?: string
}

export const signOf = (signs: Signs, { minus }: Sum): string => `${pictures}/${minus ? signs.minus : signs.plus}.png`

/** A question of the calculation games: made when it opens, answered once. */
export class GameMode extends View implements IUIPage {
  declare readonly all: Node
  declare readonly titleLab: Label
  declare readonly soundBtn: Node
  declare readonly nextLeveBtn: Node
  readonly title: string = ''
  /** The number of the voice that reads the title. */
  readonly voice: number = 0

  setPageData(): void {
    fitScene(this.all)
    this.titleLab.text = this.title
    this.soundBtn.on('click', this, this.soundBtnClick)
    this.nextLeveBtn.once('click', this, this.checkAnswer)
    this.initGame()
    this.soundBtnClick()
  }

  soundBtnClick(): void {
    mantle.stopAllSound()
    mantle.playSound(`spiritBaby/arena/calculate_game/music/sound${this.voice}.wav`, 1)
  }

  checkAnswer(): void {
    this.nextLeveBtn.mouseEnabled = false
    Brio.eventBus.event(EVENT_CALCULATE_ANSWER, [this.isRight()])
  }

  // ---- what each kind adds

  initGame(): void {}

  protected isRight(): boolean {
    return false
  }
}

import { Brio } from '../../../../bridge'
import { type Label, type Node, stage, View } from '../../../../engine'
import { type IUIPage, mantle } from '../../../../framework'
import { EVENT_CALCULATE_ANSWER } from '../../constants'
import { fitScene } from '../fitScene'
import type { Sum } from './questions'

export const pictures = 'spiritBaby/arena/calculate_game/public/image'

/** Pictures by their names. */
export interface Signs {
  plus: string
  minus: string
  /** Only for screens that show it. */
  equals?: string
}

export const signOf = (signs: Signs, { minus }: Sum): string => `${pictures}/${minus ? signs.minus : signs.plus}.png`

/** The middle rows of a scene that stay in sight. With fewer the bar lies on the titles, and the keys on the cells. */
export const ROWS = 1000

/** Logs how large a scene is on the phone, for reports of cut edges. */
export function noteSize({ width, height, scaleX, scaleY }: Node): void {
  const logger = mantle.getLogger()
  logger.info('当前舞台分辨率{0}{1}', stage.width, stage.height)
  logger.info('当前all实际大小(尺寸x缩放系数){0}{1}', width * scaleX, height * scaleY)
}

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
    fitScene(this.all, ROWS)
    noteSize(this.all)
    this.titleLab.text = this.title
    this.soundBtn.on('click', this, this.soundBtnClick)
    this.nextLeveBtn.once('click', this, this.checkAnswer)
    this.initGame()
    this.soundBtnClick()
  }

  /** Stops the voice that reads the task, but not the sound of the verdict. */
  override onPageClose(): void {
    mantle.stopSound(this.task)
  }

  private get task(): string {
    return `spiritBaby/arena/calculate_game/music/sound${this.voice}.wav`
  }

  soundBtnClick(): void {
    mantle.stopAllSound()
    mantle.playSound(this.task, 1)
  }

  checkAnswer(): void {
    this.nextLeveBtn.mouseEnabled = false
    const right = this.isRight()
    mantle.getLogger().info('answer is {0}', right)
    Brio.eventBus.event(EVENT_CALCULATE_ANSWER, right)
  }

  // ---- what each kind adds

  initGame(): void {}

  protected isRight(): boolean {
    return false
  }
}

import { View } from '../../../engine'

export interface CardInfo<Data> {
  data: Data
  clickHandler(data: Data): void
}

/** A card that hands its data on when it is tapped. */
export class AchievementCard extends View {
  protected info?: CardInfo<unknown>

  constructor() {
    super()
    this.on('click', this, () => this.info?.clickHandler(this.info.data))
  }

  setData(info: CardInfo<unknown>): void {
    this.info = info
  }
}

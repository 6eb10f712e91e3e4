import { classes, Script, SkeletonTemplate, Timeline } from '..'
import { GalleryUI } from './GalleryUI'

class Pulse extends Script {
  private readonly beat = new Timeline()

  override onEnable(): void {
    this.beat.to(this.owner, { alpha: 0.4 }, 600).to(this.owner, { alpha: 1 }, 600).play(true)
  }

  override onDisable(): void {
    this.beat.stop()
  }
}
classes.register('gallery/Pulse', Pulse)

/** Every component of the engine on one screen, for whoever works on them. */
export class Gallery extends GalleryUI {
  private readonly template = new SkeletonTemplate()

  constructor() {
    super()
    this.glowing.glow = { color: '#ffd800', blur: 12 }
    this.html.text = '<div style="font-size:24px;color:#56ab3f">超过<span style="color:#ff5a5a">90%</span>的同学</div>'
    this.ground.rect(0, 0, 330, 180, '#ffffff', 24).alpha = 0.6
    this.pie.circle(80, 80, 80, '#fff6e2').pie(80, 80, 74, -90, 150, '#ff9d4d').line([80, 80, 80, 10], '#5b3a1e', 4)
    this.press.on('click', this, () => {
      this.taps.text = Number(this.taps.text) + 1
    })
    this.slider.changeHandler = (value) => {
      this.progress.value = value / 10
    }
    this.piece.on('press', this.piece, this.piece.startDrag)
    this.rows.renderHandler = ({ name }, index) => {
      name.text = `第${index + 1}课`
    }
    this.rows.array = Array.from({ length: 200 }, (_, i) => i)
    this.template.on('complete', this, this.showFigure)
    this.template.load('pages/login/animation/login_number.sk')
  }

  override destroy(withChildren = true): void {
    this.template.destroy()
    super.destroy(withChildren)
  }

  private showFigure(): void {
    const player = this.template.buildPlayer()
    player.scale(0.35)
    this.figure.addChild(player)
    player.play('stand', true)
  }
}

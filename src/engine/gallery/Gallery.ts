/*
 * Brings the laid-out screen to life: the constructor hooks handlers and data onto the nodes that
 * the layout names. The slider drives the bar, the digits, the pie and the sector that masks a
 * picture, all through `show`. The skeleton figure arrives later, once its template has loaded,
 * and a click then moves it on to its next animation. The film button records the screen and lays
 * the result over the stage.
 */
import { classes, Drawing, type List, type Node, Script, SkeletonTemplate, Timeline, Video } from '..'
import { film } from './film'
import { GalleryUI } from './GalleryUI'

/**
 * Fades its owner from full to 0.3 and back, 600 ms each way, and stops when disabled.
 */
class Pulse extends Script {
  private readonly beat = new Timeline()

  override onEnable(): void {
    this.beat.to(this.owner, { alpha: 0.3 }, 600).to(this.owner, { alpha: 1 }, 600).play(true)
  }

  override onDisable(): void {
    this.beat.stop()
  }
}
// The layout asks for the script by this very string, so the two must change together.
classes.register('gallery/Pulse', Pulse)

const moves = ['stand', 'talk', 'jump', 'fly']

/** Every component of the engine on one screen, for developers. */
export class Gallery extends GalleryUI {
  private readonly template = new SkeletonTemplate()
  private readonly sector = new Drawing()
  private clicks = 0
  private video: Video | null = null

  constructor() {
    super()
    this.glowing.glow = { color: '#ffb300', blur: 10 }
    this.html.text =
      '<div style="font-size:24px;color:#56ab3f">超过<b style="color:#ff5a5a">90%</b>的同学，<u>真棒</u>！</div>'
    this.tabs.selectedIndex = 0
    this.press.on('click', this, () => {
      this.taps.text = `点了${++this.clicks}次`
    })
    this.film.on('click', this, () => this.play().catch(console.error))

    // Cells are reused for other rows, so the handler sets text and ground afresh from the index
    // and keeps nothing in the cell.
    this.rows.renderHandler = ({ title, ground }, index) => {
      title.text = `第${index + 1}课`
      ground.skin = `gallery/${index === this.rows.selectedIndex ? 'chosen' : 'row'}.png`
    }
    this.rows.array = Array.from({ length: 200 }, (_, i) => i)
    for (const row of this.panel.children as List[]) row.array = Array.from({ length: 30 }, (_, i) => i)

    this.masked.mask = this.sector
    this.slider.changeHandler = (value) => this.show(value)
    this.slider.value = 6

    for (const piece of this.pieces.children) {
      piece.on('press', this, this.take, [piece])
      // The place is read now, before any drag, and handed to each drop as the piece's home.
      piece.on('dragend', this, this.drop, [piece, piece.x, piece.y])
    }

    this.template.on('complete', this, this.showFigure)
    this.template.load('gallery/animation/pimmo.sk')
  }

  override destroy(withChildren = true): void {
    this.template.destroy()
    // The film's element hangs in the page, not below this node, so destroying the children
    // wouldn't take it away.
    this.video?.destroy()
    super.destroy(withChildren)
  }

  /** Shows the slider's value, a number from 0 to 10, on all that follows it. */
  private show(value: number): void {
    this.progress.value = value / 10
    this.digits.value = value * 10
    this.pie
      .clear()
      .circle(62, 62, 62, '#ead7b0')
      .pie(62, 62, 56, -90, value * 36 - 90, '#ff9d4d')
    // Angles start at -90, the top. A value of 6 ends at 6 * 36 - 90 = 126, which is 216 degrees
    // of the circle; 10 closes it.
    this.sector.clear().pie(60, 60, 60, -90, value * 36 - 90)
  }

  private take(piece: Node): void {
    piece.zOrder = 1
    piece.startDrag()
  }

  private drop(piece: Node, x: number, y: number): void {
    piece.zOrder = 0
    const { x: stageX, y: stageY } = piece.toStage(piece.width / 2, piece.height / 2)
    // The middle of the piece decides, not the finger or an edge.
    if (this.basket.contains(stageX, stageY)) piece.visible = false
    else piece.pos(x, y)
  }

  private showFigure(): void {
    const player = this.template.buildPlayer()
    player.pos(65, 160).scale(0.36)
    this.figure.addChild(player)
    let move = 0
    player.play(moves[0]!, true)
    // The first click gives `talk`, the fourth wraps round to `stand`.
    this.figure.on('click', this, () => player.play(moves[++move % moves.length]!, true))
  }

  /** Films this screen for a moment and shows it. */
  private async play(): Promise<void> {
    this.film.disabled = true
    const url = await film(1500)
    this.film.disabled = false
    // The gallery may have been destroyed while the film was being made; no video may go up then.
    if (this.destroyed) return
    const video = new Video(url, { autoPlay: true, done: () => video.destroy() })
    this.video = video
  }
}

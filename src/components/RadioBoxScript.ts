import { type Image, type Node, Script, type Touch } from '../engine'

/** The owner's children are buttons of which one looks chosen. The page itself acts on the choice. */
export class RadioBoxScript extends Script {
  selectedIdx = -1
  btSkin = ''
  btSelectSkin = ''
  /** Goes before ".png" in the picture "img" of the chosen button. */
  imgSelectSkinSuffix = ''

  override onEnable(): void {
    for (const child of this.owner.children) child.on('click', this, this.onTap)
    this.select(this.selectedIdx)
  }

  override onDisable(): void {
    for (const child of this.owner.children) child.off('click', this, this.onTap)
  }

  private onTap(touch: Touch): void {
    this.select(this.owner.getChildIndex(touch.currentTarget))
  }

  private select(index: number): void {
    if (index < 0) return
    this.owner.children.forEach((button, i) => {
      const chosen = i === index
      if (this.btSelectSkin) (button as Image).skin = chosen ? this.btSelectSkin : this.btSkin
      const image = button.getChildByName<Image & Node>('img')
      if (image) image.skin = this.picture(image.skin, chosen)
    })
  }

  private picture(skin: string, chosen: boolean): string {
    const marked = `${this.imgSelectSkinSuffix}.png`
    if (chosen) return skin.includes(marked) ? skin : skin.replace('.png', marked)
    return skin.replace(marked, '.png')
  }
}

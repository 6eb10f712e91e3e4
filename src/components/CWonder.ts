import { Language } from '../core/Language'
import { type Class, connection, Image, Label, loader, Node, Photo, type Picture } from '../engine'
import { mantle } from '../framework'

type Reference = Awaited<ReturnType<typeof mantle.loadImage>>

/** Pictures that the framework counts: pages share them, and each is freed with the last page that shows it. */
const counted = (Base: Class<Image>) =>
  class extends Base {
    private reference: Reference | null = null
    private request = 0

    override get skin(): string {
      return super.skin
    }
    override set skin(path: string | null) {
      // after a failure `skin` is empty, but the picture would still be fetched when the connection is back
      connection.offAllCaller(this, 'back')
      if ((path ?? '') === super.skin) return
      this.request++
      this.giveBack()
      super.skin = path
    }

    protected override async fetch(skin: string): Promise<Picture | null> {
      const request = this.request
      const reference = await mantle.loadImage(skin).catch(() => null)
      const texture = loader.get<Picture>(skin)
      if (request !== this.request || this.destroyed || !reference || !texture) {
        reference?.dispose()
        if (request === this.request && !this.destroyed) {
          this.skin = null
          this.missed(skin)
        }
        return null
      }
      this.reference = reference
      return texture
    }

    override destroy(withChildren = true): void {
      this.request++
      super.destroy(withChildren)
      this.giveBack()
    }

    private giveBack(): void {
      this.reference?.dispose()
      this.reference = null
    }
  }

export class CWonderImage extends counted(Image) {}

export class CWonderPhoto extends counted(Photo) {}

/** A label whose text may be shown in traditional characters. */
export class CWonderLabel extends Label {
  override get text(): string {
    return super.text
  }
  override set text(text: string) {
    super.text = Language.shown(text)
  }
}

export class CWonderText extends CWonderLabel {}

export class CWonderBox extends Node {}

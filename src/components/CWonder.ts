import { Language } from '../core/Language'
import { connection, Image, Label, loader, Node, type Picture } from '../engine'
import { mantle } from '../framework'

type Reference = Awaited<ReturnType<typeof mantle.loadImage>>

/** A picture that is counted by the framework, so that pages share it and it goes with the last one. */
export class CWonderImage extends Image {
  private reference: Reference | null = null
  private request = 0

  override get skin(): string {
    return super.skin
  }
  override set skin(path: string | null) {
    // one that has failed reads as none, and would come with the connection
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

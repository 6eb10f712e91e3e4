/*
 * Turns one record into pictures and text: the role picks the skeleton, the small portrait and the
 * colour of the base, the id picks the title. The first import binds no name and is there for its
 * side effect.
 */
import '../../components/VxSkeleton'
import type { Card } from './Card'
import { CardThinkingUI } from './layouts/CardThinkingUI'

const PICTURES = 'pages/homePage/image'

export interface ThinkingInfo {
  /** Also the number of the title's picture. */
  uniqueID?: string
  title?: string
  role?: string
  roleScale?: number
  desc?: string
}

/** One thinking ability of the home page, told by a friend. */
export class CardThinking extends CardThinkingUI implements Card<ThinkingInfo> {
  getSprite(): this {
    return this
  }

  async setData(_where: number, { uniqueID, role = 'rokko', roleScale = 1, desc }: ThinkingInfo): Promise<this> {
    // Scale 1 is set too when the record names none, so a card used before loses its old size.
    this._ske.scale(roleScale)
    this._ske.url = `pages/homePage/animation/main_${role}.sk`
    this._ske.play('stand', true)
    this._img_little_role.skin = `${PICTURES}/img_plane_${role}.png`
    this._label_desc.text = desc
    this._img_dizuo.skin = `${PICTURES}/img_dizuo_${role === 'rokko' ? 'yellow' : 'blue'}.png`
    this._img_title.skin = `${PICTURES}/img_siwei_${uniqueID}.png`
    return this
  }

  clearData(): void {}
  getData(): void {}
}

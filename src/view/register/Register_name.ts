/*
 * Takes a nickname from the input field, which can be typed in or filled by clicking a picture.
 * The list's entries hold which picture is marked, and the renderer draws from them. Confirming
 * checks the text and passes it on to the birthday page together with the sex received on opening.
 */
import '../../components/VxSkeleton'
import { openPage, PAGE_CONFIG, PERSON_NAME, ViewUtil } from '../../core'
import type { Image, Node, Touch } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { Register_nameUI } from './layouts/Register_nameUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    /** The sex that was chosen. */
    REGISTER_NAME: number
  }
}

/** Chinese characters, letters and digits. */
const RULE = /^[\u4e00-\u9fa5A-Za-z0-9]{2,20}$/

/**
 * PERSON_NAME needs a name, and the resources an image and a sound, for each of these.
 */
const PICTURES = 9
const SHORT = 2000

interface Preset {
  picture: number
  selected: boolean
}

/** The child's nickname, typed or taken from a picture. */
export class Register_name extends Register_nameUI implements IUIPage {
  data_sex = -1

  setPageData(_resp: ParamRespOpenUI, sex: unknown): void {
    this.data_sex = sex as number
    this._bt_back.on('click', this, this.onBack)
    this._bt_sure.on('click', this, this.onContinue)
    this.talk(this.ske_person, 'talk_4')
    this.person_list.renderHandler = this.updatePersonItem
    this.person_list.mouseHandler = (touch, index) => this.onEventList(touch, index)
    this.setPersonListData()
  }

  setPersonListData(): void {
    // Pictures count from 1 and list rows from 0: row 0 shows img_p1.png and plays p1.mp3.
    this.person_list.array = Array.from({ length: PICTURES }, (_, i): Preset => ({ picture: i + 1, selected: false }))
  }

  private get presets(): Preset[] {
    return this.person_list.array as Preset[]
  }

  readonly updatePersonItem = (cell: Node, index: number): void => {
    const { picture, selected } = this.presets[index]!
    cell.getChildByName<Image>('di')!.skin = `pages/register/image/img_p${picture}.png`
    cell.getChildByName('bg')!.visible = selected
  }

  onEventList({ type }: Touch, index: number): void {
    if (type !== 'click') return
    this.presets.forEach((preset, i) => {
      // At most one picture stays marked; a click on the marked one removes its mark.
      preset.selected = i === index && !preset.selected
    })
    // The entries were changed in place, so the list has to be told to draw them again.
    this.person_list.refresh()
    mantle.stopAllSound()
    mantle.playSound(`pages/register/sound/p${index + 1}.mp3`)
    this._input_name.text = PERSON_NAME[index]
  }

  personEnd(): void {
    this.ske_person.play('idle', true)
  }

  /** A tip asks for the name when the field is empty. */
  protected get typed(): string {
    const { text } = this._input_name
    if (!text) ViewUtil.tips({ content: '您的宝贝叫什么名字！', showTime: SHORT })
    return text
  }

  onContinue(): void {
    // Read once, because each read of an empty field shows the tip.
    const name = this.typed
    if (!name) return
    // An empty name has already returned, so the spoken hint is for text that breaks the rule,
    // such as a single letter or a name with a space.
    if (!RULE.test(name)) {
      ViewUtil.tips({ content: '请重新输入一下！', showTime: SHORT })
      this.talk(this.ske_person, 'talk_5')
      return
    }
    this.personEnd()
    mantle.stopAllSound()
    openPage(this.here(PAGE_CONFIG.REGISTER_DATE), { name, sex: this.data_sex })
  }
}

/*
 * Asks for boy or girl and keeps the answer until the user confirms, when it goes to the name
 * page. A choice can be changed freely: each click moves the mark, quiets the other figure and
 * lets the chosen one speak.
 */
import '../../components/VxSkeleton'
import { openPage, PAGE_CONFIG, ViewUtil } from '../../core'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { Register_sexUI } from './layouts/Register_sexUI'

const BOY = 1

/** Boy or girl. */
export class Register_sex extends Register_sexUI implements IUIPage {
  /**
   * -1 means that nothing is chosen yet; otherwise 1 for a boy and 2 for a girl.
   */
  sex_num = -1

  setPageData(_resp: ParamRespOpenUI): void {
    this._bt_back.on('click', this, this.onBack)
    this._bt_sure.on('click', this, this.onContinue)
    this.btn_nan.on('click', this, () => this.onSelectSex(1))
    this.btn_nv.on('click', this, () => this.onSelectSex(2))
    this.talk(this._ske_person, 'talk_3')
  }

  onSelectSex(sex: number): void {
    this.sex_num = sex
    // Has to come before talk(), or it would cut off the new speech as well as the old.
    mantle.stopAllSound()
    this.showChoice(sex)
    const [chosen, other] = sex === BOY ? [this._ske_boy, this._ske_girl] : [this._ske_girl, this._ske_boy]
    other.play('idle', true)
    this.talk(chosen, 'talk')
  }

  protected showChoice(sex: number): void {
    this.btn_nan.getChildByName('bg')!.visible = sex === BOY
    this.btn_nv.getChildByName('bg')!.visible = sex !== BOY
  }

  onContinue(): void {
    // hasChoice() shows the tip itself, so nothing more is needed here.
    if (!this.hasChoice()) return
    mantle.stopAllSound()
    openPage(this.here(PAGE_CONFIG.REGISTER_NAME), this.sex_num)
  }

  /** A tip asks for the choice when there is none. */
  protected hasChoice(): boolean {
    if (this.sex_num === -1) ViewUtil.tips({ content: '您的宝贝是男孩还是女孩呢', showTime: 2000 })
    return this.sex_num !== -1
  }
}

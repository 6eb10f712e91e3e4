/*
 * Shows a popup with the rewards it is given and tells the caller when it has been closed. The
 * title, button label and notice replace the layout's own only when they are passed in. The reward
 * icons are built in code, since their number varies, and the box then grows into view.
 */
import { closePage } from '../../../core'
import { ease, Image, Label, Node, tween } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { setNoticeWords } from '../../common/noticeWords'
import { callBack, type PageCallback } from '../../common/pageCallback'
import { REWORD_TYPE } from '../constants'
import { SpiritRewordUI } from './layouts/SpiritRewordUI'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    SPIRIT_BABY_REWORD: Param
  }
}

interface Param extends PageCallback {
  title?: string
  btnLabel?: string
  /** Parts between "|"; "text-#FF8400" is drawn in that colour. */
  noticeWord?: string
  rewords?: { type: REWORD_TYPE; count: number }[]
}

const dir = 'spiritBaby/taskSystem/taskReword/image'
/**
 * Every reward type that is passed in needs an entry here, or its icon gets an undefined skin.
 */
const REWORD_IMAGE_SKIN = {
  [REWORD_TYPE.EXPERIENCE]: `${dir}/img_jingyan.png`,
  [REWORD_TYPE.GOLD]: `${dir}/img_gold.png`,
}
const SIZE = 90
/**
 * From the left edge of one icon to that of the next: 90 for the icon and 40 for the gap.
 */
const PITCH = 130

/** What a task has earned. */
export class SpiritReword extends SpiritRewordUI implements IUIPage {
  constructor() {
    super()
    // Starts at nothing, so that the tween in `setPageData` can grow it to full size.
    this._box_container.scale(0)
  }

  setPageData(_resp: ParamRespOpenUI, param: Param): void {
    this._bt_ok.once('click', this, async () => {
      // The callback runs only after the page has closed, so a page that it opens doesn't meet
      // this one.
      await closePage(this)
      callBack(param, undefined)
    })
    if (param.title) this._lab_title.text = param.title
    if (param.btnLabel) this._lab_ok.text = param.btnLabel
    if (param.noticeWord) setNoticeWords(this._box_labels, param.noticeWord)
    this.showRewords(param.rewords ?? [])
    tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, 300, ease.backOut)
  }

  private showRewords(rewords: readonly { type: REWORD_TYPE; count: number }[]): void {
    if (!rewords.length) {
      // The popup still opens without rewards, just with an empty row.
      console.warn('SpiritReword-没有奖品啊')
      return
    }
    for (const [i, { type, count }] of rewords.entries()) {
      const icon = Object.assign(new Image(), { skin: REWORD_IMAGE_SKIN[type], width: SIZE, height: SIZE })
      const text = Object.assign(new Label(count), {
        fontSize: 20,
        color: '#8a4a24',
        width: SIZE,
        align: 'center',
        y: 100,
      })
      const one = Object.assign(new Node(), { x: i * PITCH, width: SIZE, height: 120 })
      one.addChild(icon)
      one.addChild(text)
      this._box_reword.addChild(one)
    }
    // The last icon has no gap after it: three rewards give 3 * 130 - 40 = 350, which is where the
    // third one ends (260 + 90). The layout centres the row by this width.
    this._box_reword.width = rewords.length * PITCH - (PITCH - SIZE)
  }
}

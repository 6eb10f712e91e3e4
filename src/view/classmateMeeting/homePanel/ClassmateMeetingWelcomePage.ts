/*
 * Greets a child with its class name, on screen and as a chain of spoken clips. The class name is
 * split at its space to fill two labels and a queue of clips, and the end of one clip starts the
 * next. The button records the greeting with the server; REFRESH_CLASS_HOME is raised only if that
 * succeeds, while the page closes either way unless it is already destroyed.
 */
import { Brio } from '../../../bridge'
import { closePage, load, PROTO, send } from '../../../core'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { onMusicEnd } from '../../common/onMusicEnd'
import { sounds } from '../people'
import { ClassmateMeetingWelcomePageUI } from './layouts/ClassmateMeetingWelcomePageUI'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    CLASSMATE_MEETING_WELLCOME_PAGE: Greeting
  }
}

interface Greeting {
  indexData: { className: string }
}

export const REFRESH_CLASS_HOME = 'refresh_classHome'
const WELCOMED = 2

const classes: Record<string, string> = {
  大象班: 'class_daxiang',
  松鼠班: 'class_songshu',
  企鹅班: 'class_qier',
  兔兔班: 'class_tutu',
  小鹿班: 'class_xiaolu',
  小马班: 'class_xiaoma',
  小熊班: 'class_xiaoxiong',
  小羊班: 'class_xiaoyang',
  鸭鸭班: 'class_yaya',
  蜜蜂班: 'class_mifeng',
}

/** The clips that read a class aloud, such as "第112期 企鹅班". */
export function voicesOf(className: string): string[] {
  const [term = '', name = ''] = className.split(' ')
  // Leading zeros are skipped, so "第012期" gives "12". Without a digit, as in "试听", number is
  // undefined and the term isn't read.
  const number = /[1-9]\d*/.exec(term)?.[0]
  const voice = classes[name]
  // Spreading the string gives one clip per digit: "105" becomes "1", "0", "5". A class that isn't
  // in the table loses both its name and "ban".
  return ['welcome_0', ...(number ? [...number, 'qi'] : []), ...(voice ? [voice, 'ban'] : [])]
}

/** Greets a child on the first visit to its class. */
export class ClassmateMeetingWelcomePage extends ClassmateMeetingWelcomePageUI implements IUIPage {
  private welcome_sounds: string[] = []

  setPageData(resp: ParamRespOpenUI, params: Greeting): void {
    const { className } = params.indexData
    const [term = '', name = ''] = className.split(' ')
    this.lab_class.text = name
    this.lab_qi.text = `(${term})`
    this.btn_ok.on('click', this, this.onCloseSelf)
    this.welcome_sounds = voicesOf(className)
    onMusicEnd(this, this.nextSound)
    resp.pagePrepared()
    this.nextSound()
  }

  private nextSound(): void {
    // Taking the clip off the queue ends the chain: once it is empty, nothing is played.
    const clip = this.welcome_sounds.shift()
    if (clip) mantle.playMusic(`${sounds}/welcome/${clip}.mp3`, 1)
  }

  /** Where the server fails to record the greeting, the next visit begins with it again. */
  private async onCloseSelf(): Promise<void> {
    const told = send(PROTO.RECORD_EVENT_LOG, { eventType: WELCOMED })
    const noted = await load(this, told, { failed: '请求用户信息失败' })
    if (this.destroyed) return
    mantle.stopMusic()
    if (noted) Brio.eventBus.event(REFRESH_CLASS_HOME)
    closePage(this)
  }
}

/*
 * Shows the certificate while a stamp animation plays, then lets the guide speak and leaves the
 * page. The certificate's data is requested alongside and fills the labels whenever it arrives.
 * The way out depends on the layer the page was opened in: over the shop the registration's pages
 * close, elsewhere the course list opens. Opening and closing are both announced on the event bus.
 */
import '../../components/VxSkeleton'
import { Brio } from '../../bridge'
import { closePages, load, PAGE_CONFIG, PROTO, send, switchPage } from '../../core'
import { type BrioParamRespData, E_UI_TYPE, type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { offerAgain } from '../common/offerAgain'
import { Register_endUI } from './layouts/Register_endUI'

interface Certificate {
  realName: string
  sex: number
  birthday: string
  mobile: string
  userCode: string
  wechatBind: boolean
}

/** The registration's pages in the order in which they close. */
const registration = ['REGISTER_END', 'REGISTER_SEX', 'REGISTER_DATE', 'REGISTER_HOME', 'REGISTER_NAME'] as const

/** The child is enrolled: the certificate gets its stamp, and the lessons open. */
export class Register_end extends Register_endUI implements IUIPage {
  /** Another page can put its own way out here. */
  onOpenHomeUi = async (): Promise<void> => {
    this.ske_person.play('idle', true)
    const { type } = this.mParamRespOpenUI!
    // the shop below shows again
    if (type === E_UI_TYPE.LAYER_2) {
      // Each page is closed with this page's own layer type, the one the earlier steps passed on
      // through here().
      closePages(...registration.map((key) => this.here(PAGE_CONFIG[key])))
      return
    }
    const left = await switchPage({ type }, PAGE_CONFIG.COURSE_LIST)
    // When the switch fails, the same function is handed over for another attempt; as an arrow
    // function it keeps its this.
    if (!left) offerAgain(this.boxAgain, this.onOpenHomeUi, undefined, this)
  }

  setPageData(resp: ParamRespOpenUI): void {
    this._ske_gai_new.play('idle')
    mantle.playSound('pages/register/sound/gaizhang.wav', 1)
    this.ske_person.play('idle', true)
    this._ske_gai_new.addStopEvent(this, () => {
      this.ske_person.play('talk_8')
      // The field is read only once the stamp has stopped, so a way out put there before that
      // moment is the one used.
      this.ske_person.addStopEvent(this, this.onOpenHomeUi)
    })
    // Not awaited: the stamp and the page's readiness don't depend on the reply.
    this.requestCertificate()
    resp.pagePrepared()
    Brio.eventBus.event('REGISTER_END_START')
  }

  override onPageClose(): void {
    super.onPageClose()
    Brio.eventBus.event('REGISTER_END')
  }

  private async requestCertificate(): Promise<void> {
    const reply = await load(this, send<Certificate | null>(PROTO.STUDENTCERTIFICATE))
    if (reply) this.onInitdata(reply.protoData)
  }

  onInitdata({ data }: BrioParamRespData<Certificate | null>): void {
    // Without data the labels stay as they are.
    if (!data) return
    this.lable_name.text = data.realName
    this.showSex(data.sex)
    this.lable_bir.text = data.birthday
    this.label_mobile.text = data.mobile
    this.lable_userId.text = data.userCode
    this.label_wechatBind.text = data.wechatBind ? '绑定' : '未绑定'
  }

  protected showSex(sex: number): void {
    // Any value other than 1 is shown as a girl; the selection page gives 1 or 2.
    const boy = sex === 1
    this.lable_sex.text = boy ? '男' : '女'
    this._nan.visible = boy
    this._nv.visible = !boy
  }
}

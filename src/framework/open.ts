import { clock } from '../engine/common'
import { CSDKError, E_SDK_ERROR_TYPE } from './CSDKError'
import type { CUIPage } from './CUIPage'
import { formatString } from './formatString'
import { getEngine, getLogger, slots } from './slots'
import type { PageView, ParamCloseUI, ParamReqOpenUI } from './ui'

/** Taps that follow each other faster are one tap. */
const DOUBLE_TAP = 1000
const last = { tag: '', time: 0 }

function refuseDoubleTap({ model, page }: ParamReqOpenUI): void {
  const tag = `${model}-${page}`
  const time = Math.round(clock.now)
  if (tag === last.tag && time - last.time < DOUBLE_TAP) throw new CSDKError('请不要快速连点同一个UI打开')
  Object.assign(last, { tag, time })
}

async function open(req: ParamReqOpenUI): Promise<void> {
  const pages = slots.pages!
  const { model, page, type } = req
  const allowed = pages.reqOpenUI(req)
  // registered by now; the page may close, and open anew, before this open comes to its end
  const record = pages.getPage(model, page, type)
  await allowed
  const result = await pages.openUI(req, record)
  const view = result.pageView
  if (!view) return
  try {
    if (!view.setPageData) {
      const text = formatString('该页面没有继承IUIPage, 请修改:{0}', page)
      throw new CSDKError(text, E_SDK_ERROR_TYPE.THROW, req)
    }
    req.params ??= {}
    view.setPageData(result, req.params)
  } catch (error) {
    // nobody else would take the cover away
    if (req.playTrans) pages.hideTransAnima()
    throw error
  }
}

async function withoutTouch(page: string, act: () => Promise<void>): Promise<void> {
  getEngine().screenTouchable(false, page)
  try {
    await act()
  } finally {
    getEngine().screenTouchable(true, page)
  }
}

/** Resolves once the page is open and has its data. */
export const openUI = (req: ParamReqOpenUI): Promise<void> =>
  withoutTouch(req.page, async () => {
    refuseDoubleTap(req)
    await open(req)
  })

/** For pages that come back by themselves: no finger taps twice here. */
export const reopenUI = (req: ParamReqOpenUI): Promise<void> => withoutTouch(req.page, () => open(req))

/** Closes one page and opens another, under the transition cover. */
export async function switchUI(closeParam: ParamCloseUI, openParam: ParamReqOpenUI): Promise<void> {
  const pages = slots.pages!
  const view = getPage(closeParam)?.mPageNode
  if (view?.mParamRespOpenUI) view.mouseEnabled = false
  await new Promise<void>((covered) => pages.showTransAnima(covered))
  await pages.closeUI(closeParam).catch((error) => getLogger().warn('{0}', error))
  try {
    await openUI({ ...openParam, playTrans: false })
  } catch (error) {
    pages.hideTransAnima()
    throw error
  }
}

/** An open page; its view is there once it is built. The caller says what the page offers. */
export const getPage = <View = PageView>({ model, page, type }: ParamCloseUI): CUIPage<View> | undefined =>
  slots.pages?.getPage(String(model), String(page), type) as CUIPage<View> | undefined

/*
 * Ties the framework to the life of the phone shell: it listens for the shell's requests to hide,
 * show, refresh, open and shut down, and answers them. A shutdown saves the state, destroys the
 * framework and then answers past the message manager. The next start runs initData, which begins
 * to listen and then restores that state, holding back music and ready messages until the last
 * page is done.
 */
import { Brio } from '../bridge'
import { destroy } from './destroy'
import { E_ERROR_CODE, message } from './message'
import { openUI } from './open'
import { getPreDefine } from './preDefined'
import { loadStates, RECOVERY_FAILED, saveStates } from './savedState'
import { getEngine, getLogger, sendMessageSyn, slots } from './slots'

const log = (error: unknown) => getLogger().error('{0}', error)

/** Answers also when something fails on the way: the shell waits for the answer. */
async function shutDown(param?: { returnToMain?: number | string }): Promise<void> {
  const messageName = message.NT2H5_SHUTDOWN_UI
  try {
    // Has to come before saving: pages closed here are no longer part of the state. Number lets 1
    // and '1' both count.
    if (Number(param?.returnToMain) === 1) await slots.pages!.closeAllUI({ shutdownUI: true })
    getEngine().screenTouchable(false, messageName)
    // Turns a failed save into false instead of an exception, so that touch is given back and the
    // framework is destroyed all the same.
    const saved = await saveStates().then(
      () => true,
      () => false,
    )
    getEngine().screenTouchable(true)
    await destroy()
    if (saved) getLogger().debug('广播事件到原生:{0}', messageName)
    else getLogger().warn('保存UI状态失败')
  } catch {
    getLogger().warn('销毁失败，执行默认操作')
  }
  // straight to the shell: the message manager is gone, and would tell this very handler
  Brio.callNative(message.H52NT_SHOUDOWN_UI_SUC)
}

interface ParamOpenView {
  module: string
  page: string
  param?: unknown
}

async function openView({ module, page, param }: ParamOpenView): Promise<void> {
  const request = getPreDefine({ model: module, page })
  if (!request) return getLogger().warn('H5拉起没有预定义的H5页面{0}:{1}, 拉起失败', module, page)
  getLogger().info('H5收到原生要求打开H5页面{0}:{1}', module, page)
  try {
    await openUI(request)
    sendMessageSyn({ messageName: message.H52NT_OPEN_VIEW_SUCCESS, data: { module, page } })
  } catch (error) {
    // Sends the shell's own param back with the failure, so that it can tell which request is
    // meant.
    slots.messages!.send(message.H52NT_FAILED, {
      code: E_ERROR_CODE.OPEN_UI_FAILED,
      msg: (error as Error | undefined)?.message,
      action: message.NT2H5_OPEN_VIEW,
      param,
    })
  }
}

function listen(): void {
  const messages = slots.messages!
  // The message manager gets no promise to wait for, so a rejection is caught and logged here.
  const on = <Data>(name: string, act: (data: Data) => Promise<unknown>) =>
    messages.regist<Data>(name, (data) => void act(data).catch(log))
  // Replies once the work is done. If it fails, the error is logged and no reply goes out.
  const answer = (name: string, act: () => Promise<unknown>, reply: string) =>
    on(name, async () => {
      await act()
      messages.send(reply)
    })

  // Registered with `on`, like openView below, because both send their answers themselves.
  on(message.NT2H5_SHUTDOWN_UI, shutDown)
  answer(message.NT2H5_HIDE_UI, () => getEngine().setEngineRenderState(false), message.H52NT_HIDE_UI_SUCCESS)
  answer(message.NT2H5_SHOW_UI, () => getEngine().setEngineRenderState(true), message.H52NT_SHOW_UI_SUCCESS)
  on(message.NT2H5_OPEN_VIEW, openView)
  answer(message.NT2H5_FLUSH_TOP_UI, () => slots.pages!.flushTopPage(), message.H52NT_FLUSH_TOP_UI_SUCCESS)
  answer(message.NT2H5_RETURN_TO_MAIN, () => slots.pages!.closeAllUI(), message.H52NT_RETURN_TO_MAIN_SUCCESS)
}

/** Follows the shell from now on, and brings back what its last shutdown had saved. */
export async function initData(result: { recover: boolean }): Promise<void> {
  listen()
  const messages = slots.messages!
  // each page that comes back says that it is ready, and the shell is to hear it once, after the last
  messages.addBlockMessage(message.H52NT_PAGE_PREPARED)
  // Failure becomes a value here, so the block on the ready message is lifted in either case.
  const failure = await slots.sounds!.holdMusic(loadStates()).then(
    () => undefined,
    (error: Error) => error,
  )
  messages.removeBlockMessage(message.H52NT_PAGE_PREPARED)
  result.recover = !failure
  if (!failure) getLogger().sdk('还原上次页面状态')
  else if (failure.message === RECOVERY_FAILED)
    getLogger().sdk('还原UI失败, 请在上面找Log找到问题页面, SDK主动打开云层')
  else return getLogger().sdk('使用新的页面状态')
  messages.send(message.H52NT_PAGE_PREPARED)
  // Not awaited, so a slow or failing answer does not hold up the start.
  if (!failure) getEngine().setCourseResult().catch(log)
}

import { isRefused, isTurnedAway, popUp, refusalOf, userId, ViewUtil } from '../../core'
import { mantle } from '../../framework'
import { RESEND } from './Resend'

let asking: Promise<boolean> | undefined

/** Results that fail together share the question. */
function wantsAgain(inVain: boolean): Promise<boolean> {
  asking ??= new Promise<boolean>((answer) => {
    popUp(RESEND, { inVain, answer }).catch(() => answer(false))
  }).finally(() => {
    asking = undefined
  })
  return asking
}

async function sendOut<Saved>(send: () => Promise<Saved>, failed: string, isMine: () => boolean): Promise<Saved> {
  for (let inVain = false; ; inVain = true) {
    try {
      return await send()
    } catch (error) {
      console.warn(error)
      const why = refusalOf(error) || (isRefused(error) && failed)
      if (why) {
        ViewUtil.tips({ content: why })
        // the server has heard nothing: whoever keeps the result can send it later
        return Promise.reject(isTurnedAway(error) ? error : undefined)
      }
    }
    if (!isMine() || !(await wantsAgain(inVain))) break
  }
  return Promise.reject()
}

/**
 * Sends what a child has done and must not lose. As long as no answer comes, a dialog offers to send it again or to go
 * without. Rejects when the child went without, or when the server refused, which the child has heard then.
 * Once the phone has closed all pages the result still goes its way, but whoever asked hears no more, and opens nothing.
 * Nor does he once another child has logged in, who sends nobody's results but her own.
 */
export function deliver<Saved>(send: () => Promise<Saved>, failed = '提交失败了'): Promise<Saved> {
  const [era, child] = [mantle.era(), userId()]
  const isMine = () => userId() === child
  const isHeard = () => mantle.era() === era && isMine()
  return new Promise((resolve, reject) => {
    sendOut(send, failed, isMine).then(
      (saved) => isHeard() && resolve(saved),
      (error) => isHeard() && reject(error),
    )
  })
}

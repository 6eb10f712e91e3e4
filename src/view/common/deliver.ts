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
        // a gateway has turned it away: a caller that keeps the result can send it after the next login
        return Promise.reject(isTurnedAway(error) ? error : undefined)
      }
    }
    if (!isMine() || !(await wantsAgain(inVain))) break
  }
  return Promise.reject()
}

/**
 * Sends what a child has done and must not lose. As long as no answer comes, a dialog offers to send it again or to give
 * it up. Rejects when the child gives it up, or when the server refuses, after telling the child.
 * Once the phone has closed all pages the result is still sent, but the promise never settles: the caller opens nothing.
 * Nor does it once another child has logged in, who isn't asked to send it again.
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

import { isRefused, popUp, refusalOf, ViewUtil } from '../../core'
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

/**
 * Sends what a child has done and must not lose. As long as no answer comes, a dialog offers to send it again or to go
 * without. Rejects when the child went without, or when the server refused, which the child has heard then.
 */
export async function deliver<Answer>(send: () => Promise<Answer>, failed = '提交失败了'): Promise<Answer> {
  for (let inVain = false; ; inVain = true) {
    try {
      return await send()
    } catch (error) {
      console.warn(error)
      const why = refusalOf(error) || (isRefused(error) && failed)
      if (why) {
        ViewUtil.tips({ content: why })
        break
      }
    }
    if (!(await wantsAgain(inVain))) break
  }
  return Promise.reject()
}

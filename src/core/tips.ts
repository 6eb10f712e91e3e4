import { mantle } from '../framework'
import { viewOf } from './openPages'
import { PAGE_CONFIG } from './PageConfig'
import { logged } from './promises'

export interface TipParam {
  content: string
  showTime?: number
}

/** Tip and toast stay open while they show one text after another. */
export interface Runner {
  run(param: TipParam): void
}

let opening: Promise<void> | undefined

/** One sentence that goes by itself. The newest takes the place of the one before. */
export function tips(param?: TipParam): Promise<void> {
  if (!param?.content) {
    console.warn('tips 不能为空')
    return logged(Promise.reject())
  }
  const page = PAGE_CONFIG.TIPS
  if (!opening) {
    const view = viewOf<Runner>(page)
    if (view) {
      view.run?.(param)
      return Promise.resolve()
    }
  }
  // the newest text wins, whoever asked for the page
  page.params = param
  opening ??= logged(open())
  return opening
}

async function open(): Promise<void> {
  const page = PAGE_CONFIG.TIPS
  try {
    await mantle.openUI(page)
    viewOf<Runner>(page)?.run?.(page.params as TipParam)
  } catch {
    logged(mantle.closeUI(page))
    return Promise.reject()
  } finally {
    opening = undefined
  }
}

import { mantle } from '../../framework'
import { logged } from '../promises'
import { viewOf } from './isOpen'
import { PAGE_CONFIG } from './PageConfig'

export interface TipParam {
  content: string
  showTime?: number
}

export interface ToastParam extends TipParam {
  callback?: () => void
}

interface Runner<Param> {
  run(param: Param): void
}

/** Shows one text after another on a page that stays open. The newest takes the place of the one before. */
function messages<Param extends TipParam>(key: 'TIPS' | 'TOAST'): (param: Param) => Promise<void> {
  let opening: Promise<void> | undefined
  let newest: Param
  const show = (): void => {
    const view = viewOf<Runner<Param>>(PAGE_CONFIG[key])
    if (view?.run) view.run(newest)
    else if (view) mantle.getLogger().warn(`${key}没有run函数`)
  }
  const open = async (): Promise<void> => {
    const page = PAGE_CONFIG[key]
    try {
      await mantle.openUnguarded(Object.assign(page, { params: newest }))
      show()
    } catch {
      logged(mantle.closeUI(page))
      return Promise.reject()
    } finally {
      opening = undefined
    }
  }
  return async (param) => {
    newest = param
    if (!opening && viewOf(PAGE_CONFIG[key])) show()
    else {
      opening ??= logged(open())
      await opening
    }
  }
}

const showTip = messages<TipParam>('TIPS')

/** One sentence in the middle that goes by itself. */
export function tips(param?: TipParam): Promise<void> {
  if (param?.content) return logged(showTip(param))
  console.warn('tips 不能为空')
  return logged(Promise.reject())
}

const showToast = messages<ToastParam>('TOAST')

/** One sentence that slides in from the top edge. */
export const toast = (param: ToastParam): Promise<void> => logged(showToast(param))

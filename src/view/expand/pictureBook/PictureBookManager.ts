import { LOCAL_PATH_ABSLUTE, ViewUtil, viewOf } from '../../../core'
import type { ParamReqOpenUI } from '../../../framework'

const ROOT = LOCAL_PATH_ABSLUTE.PIRCTURE_BOOK

export interface BookDownload {
  url: string
  resourceCode: string
  name: string
  desc: string
  md5: string
  /** `callback` runs on this page when the book is there, if the page is still open. */
  callPage?: ParamReqOpenUI
  callback?: (result: object) => void
}

/** Downloads the packages of picture books, and shows the progress. */
export class PictureBookManager {
  private static one?: PictureBookManager

  private constructor() {}

  static get instacnce(): PictureBookManager {
    PictureBookManager.one ??= new PictureBookManager()
    return PictureBookManager.one
  }

  downLoad({ url, resourceCode, name, desc, md5, callPage, callback }: BookDownload): void {
    // the code names a folder on the phone: it must not lead out of the root
    if (!resourceCode || /[/\\]|\.\./.test(resourceCode)) {
      ViewUtil.tips({ content: '绘本页加载绘本资源出错' })
      return
    }
    const pack = { url, fullPath: `${ROOT}/pictureBook_${resourceCode}`, unzipPath: ROOT, name, md5 }
    ViewUtil.downLoad({
      type: 'pictureBook',
      path: ROOT,
      param: [pack],
      mParam: [{ courseName: name, courseDesc: desc }],
      callback: (result) => {
        const page = callPage && viewOf(callPage)
        if (page) callback?.call(page, result)
      },
    })
  }
}

import { anywhere, load, PROTO, request, ViewUtil } from '../../core'

/** A group of picture books. */
export interface BookCategory {
  id: number
  subCategoryName: string
  /** Only these are offered. */
  ifShow: boolean
}

/** Where the child was when it last left the picture books. */
export interface ReadingRecord {
  lastSubCategoryId?: number
  /** Place of the book at the left of the carousel. */
  lastViewId?: number
}

/** What the picture books' home is opened with, from wherever the child comes. */
export interface BookHomeData {
  recordData: ReadingRecord
  categoryListData: BookCategory[]
}

/** Asks for what the page needs before it opens. Gives undefined when that can't be had, after telling the child. */
export async function requestBookHome(): Promise<BookHomeData | undefined> {
  ViewUtil.showLoading()
  const recordData = (await request<ReadingRecord>(PROTO.PICUREBOOK_READ_RECORD).catch(() => null)) ?? {}
  const categoryListData = await load(anywhere, request<BookCategory[]>(PROTO.PICTURE_BOOK_CATEGORY_LIST), {
    failed: '获取绘本分类失败，请重试',
    missing: '获取绘本分类数据异常',
  })
  ViewUtil.hideLoading()
  return categoryListData && { recordData, categoryListData }
}

import { askPhone, ViewUtil } from '../../core'

/** Puts a text on the phone's clipboard, and tells whether it is there. */
export async function copyText(value: string): Promise<void> {
  const { code } = await askPhone<{ code: number }>('clipboard', { type: 1, value })
  ViewUtil.tips({ content: `复制${code === 1 ? '成功' : '失败'}` })
}

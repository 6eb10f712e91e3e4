/*
 * Passes the user's name and id to the shell, both undefined without user data; a code other than
 * 1 brings a tip.
 */
import { askPhone, E_TYPE_DATA, GlobalDataCenter, ViewUtil } from '../../core'

/** The shell shows the chat. */
export async function openCustomerService(): Promise<void> {
  const { userName, userId } = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA) ?? {}
  const { code } = await askPhone<{ code: number }>('customer', { userName, userId })
  if (code !== 1) ViewUtil.tips({ content: '打开客服失败' })
}

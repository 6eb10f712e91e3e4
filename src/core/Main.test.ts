import { expect, test, vi } from 'vitest'
import { Main } from './Main'
import { Quibo } from './Quibo'

test('a start that fails says so, and offers another one', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(Quibo, 'init').mockRejectedValue(new Error('初始化页面配置失败'))
  new Main(() => Promise.reject('no pet'))
  await expect.poll(() => document.querySelector('button')?.textContent).toContain('再试一次')
})

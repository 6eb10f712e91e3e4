import { answer } from './messages'

const ACCOUNT = 'shell_wechat'

/** The parent has one WeChat account, and always agrees. */
answer<{ type?: string }>('wechat', ({ type = 'login' }, reply) => {
  const accessCode = localStorage.getItem(ACCOUNT) ?? `wx${crypto.randomUUID().slice(0, 8)}`
  localStorage.setItem(ACCOUNT, accessCode)
  reply({ type, code: 0, accessCode, appTypeCode: '3' })
})

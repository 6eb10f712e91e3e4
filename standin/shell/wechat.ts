import { answer } from './messages'

const ACCOUNT = 'shell_wechat'

/** Whoever sits here has one WeChat account, and always agrees. */
answer('wechat', (_, reply) => {
  const accessCode = localStorage.getItem(ACCOUNT) ?? `wx${crypto.randomUUID().slice(0, 8)}`
  localStorage.setItem(ACCOUNT, accessCode)
  reply({ type: 'login', code: 0, accessCode })
})

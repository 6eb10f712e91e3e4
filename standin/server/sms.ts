/*
 * Texts a random six-digit code to a phone number and keeps it in memory until `checkCode` is
 * given the same one.
 */
import { randomInt } from 'node:crypto'
import { answerAll, refuse } from './answers'

const codes = new Map<string, string>()

/** Every code works once. */
export const checkCode = (phone: string, code = ''): void => {
  if (!codes.has(phone) || codes.get(phone) !== code) throw refuse(11008, '验证码错误')
  codes.delete(phone)
}

answerAll<{ phone: string }>('/member/v1/common/sendSms', ({ phone }) => {
  if (!/^1[3-9]\d{9}$/.test(phone)) throw refuse(11007, '手机号格式不正确')
  // Padding keeps six digits: 42 becomes 000042.
  const code = String(randomInt(1e6)).padStart(6, '0')
  // A second request replaces the phone's earlier code.
  codes.set(phone, code)
  if (!process.env.VITEST) console.log(`[server] SMS to ${phone}: ${code}`)
  return code
})

import { isRecord } from './isRecord'

const secrets = [
  'Authorization',
  'authorization',
  'loginToken',
  'refreshToken',
  'token',
  'qexa_ol_home_token',
  'smsCode',
  'accessCode',
  'password',
  // they tell which family it is
  'mobile',
  'phone',
  'phoneDecrypt',
  'birthday',
  'userName',
  'nickName',
  'nickname',
  'wechatName',
  'realName',
  'parentName',
  'personName',
  'addressee',
  'address',
  'fullAddress',
]
const mayHoldSecret = new RegExp(secrets.join('|'))

/**
 * A copy for the log, without logins, codes, passwords, and the family's names, birthdays, phone numbers and addresses.
 * Looks into lists, plain records and JSON texts; any other object stays as it is.
 */
export const mask = <T>(value: T): T => copy(value, new Map()) as T

function copy(value: unknown, done: Map<unknown, unknown>): unknown {
  if (typeof value === 'string') return maskText(value)
  if (done.has(value)) return done.get(value)
  if (Array.isArray(value)) {
    const list: unknown[] = []
    done.set(value, list)
    for (const item of value) list.push(copy(item, done))
    return list
  }
  if (!isRecord(value)) return value
  const record: Record<string, unknown> = {}
  done.set(value, record)
  for (const [name, field] of Object.entries(value)) record[name] = secrets.includes(name) ? '***' : copy(field, done)
  return record
}

function maskText(text: string): string {
  if (!mayHoldSecret.test(text)) return text
  try {
    return JSON.stringify(mask(JSON.parse(text)))
  } catch {
    return text
  }
}

/*
 * Checks how log lines are filled, stamped and delivered, with the clock replaced by a fixed time.
 * Console lines are read from spies, native ones from the messages that the phone received.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { norvane } from '../bridge'
import { mantle } from '.'
import { connect, Phone } from './fixture'

const on = { LOG_DEBUG: true, LOG_INFO: true, LOG_SDK: true, LOG_WARN: true }
const at = (ms: number) => vi.spyOn(Date, 'now').mockReturnValue(1e12 + ms)

beforeEach(() => at(0))

// In the second case the first param brings in a new {1}, which the second param then fills as the
// first one found; '$&' stays plain text. In the third, the eleventh param is ignored.
test.each([
  ['{0}{0}', ['a'], 'a{0}'],
  ['{0} {1}', ['{1}', '$&'], '$& {1}'],
  ['{9}{10}', [0, 1, 2, 3, 4, 5, 6, 7, 8, 9.5, 'no'], '9.5{10}'],
  ['{0}{1}', [0], '0{1}'],
])('%s filled with %j', (text, params, filled) => expect(mantle.formatString(text, ...params)).toBe(filled))

test('the console shows time, tag and filled text', () => {
  const info = vi.spyOn(console, 'info').mockImplementation(() => {})
  const debug = vi.spyOn(console, 'debug').mockImplementation(() => {})
  const logger = new mantle.CConsoleLogger()
  Object.assign(norvane, on)
  logger.info('{0}')
  at(43 * 60000 + 7)
  logger.sdk('{0}!', 'a')
  // One hour, two minutes, three seconds and 4 ms, counted from the time at which the logger was
  // made. Milliseconds are not padded.
  at(3723004)
  logger.info({ a: 1 }, 2)
  // The switch counts at the moment of the call, also for a logger made before.
  norvane.LOG_DEBUG = false
  logger.debug('never')
  expect(info.mock.calls).toEqual([
    ['^^ [00:00:00.0]', '{0}'],
    ['^^ SDK LOG ', '^^ [00:43:00.7]', 'a!'],
    ['^^ [01:02:03.4]', { a: 1 }, 2],
  ])
  expect(debug).not.toHaveBeenCalled()
})

test('a phone gets every line; an error brings its place along', async () => {
  const phone = new Phone()
  await connect(phone)
  Object.assign(norvane, on, { LOG_DEBUG: false })
  phone.sent = []
  const logger = new mantle.CNativeLogger()
  logger.sdk({ a: 1 }, 2)
  logger.error('{0}', 'b')
  const time = '^^ [00:00:00.0]'
  expect(phone.sent).toMatchObject([
    { action: 'action_log', msgid: '', data: { tag: '^^ SDK LOG ', time, message: { a: 1 }, type: 3 } },
    { data: { time, message: 'b', type: 2 } },
    { data: { time, message: expect.stringContaining('loggers.test'), type: 2 } },
  ])
  // Needs its own check, as toMatchObject ignores additional properties.
  expect(phone.sent[1]!.data).not.toHaveProperty('tag')
})

/*
 * Answers the app's wish to share with the result chosen in the shell.
 */
import { choice } from './choice'
import { answer } from './messages'

const results = { succeeds: '', fails: '分享失败', 'is refused': '没有分享权限', 'is cancelled': '已取消分享' }
const names = Object.keys(results) as (keyof typeof results)[]

const result = choice('Sharing', ['succeeds', 'fails', 'is refused', 'is cancelled'])

// Codes count from 1 in the order of `results`: 'is refused' has index 2 and gives 3.
answer<{ type: number }>('share', ({ type }, reply) =>
  reply({ type, code: names.indexOf(result()) + 1, msg: results[result()] }),
)

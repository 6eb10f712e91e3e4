import { answer } from './answers'

let last = 0

/** Where the shell may put a file. The stand-ins for pictures and sounds have one at every address. */
answer<{ name: string }>('/attach/v1/attach/getSign', ({ name }) => ({
  id: ++last,
  ossDomain: '/attachments/',
  path: `user/${name}`,
}))

answer('/attach/v1/attach/notify', () => null)

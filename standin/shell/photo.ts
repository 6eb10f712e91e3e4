import { choice } from './choice'
import { answer } from './messages'

const album = choice('Photo', ['is chosen', 'is not chosen'])

/** The stand-ins have a picture at every address. */
answer('image', (_, reply) =>
  reply(album() === 'is chosen' ? { code: 1, path: `/orra/quibo/photo/img_${Date.now()}.png` } : { code: 2 }),
)

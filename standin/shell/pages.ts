import { answer } from './messages'

/** The shell has no pages of its own: all open in the app. */
answer('requestOpenView', (request, reply) => reply({ ...request, returnCode: 0, type: 'H5' }))

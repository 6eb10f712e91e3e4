/*
 * Answers the app's first questions: whether a shell is there, and what device and screen size it
 * runs on.
 */
import { answer } from './messages'

const DEVICE = 'shell_device'

function device(): string {
  // Stored on first use, so the device keeps its id after a reload.
  const id = localStorage.getItem(DEVICE) ?? crypto.randomUUID()
  localStorage.setItem(DEVICE, id)
  return id
}

answer('H5_status', (_, reply) => reply({}))

answer('initH5', (_, reply) => {
  const { clientWidth, clientHeight } = document.querySelector('main') ?? document.documentElement
  reply({
    version: '1.3.2',
    platform: 'win',
    release: 'dev',
    appWidth: clientWidth,
    appHeight: clientHeight,
    device: device(),
    device_type: 'PcStudent',
    performance: 2,
  })
})

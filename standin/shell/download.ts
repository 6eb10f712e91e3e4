/*
 * Plays a download without loading anything: it reports a start, steady progress and then the
 * outcome chosen in the bar. A successful one is entered in the storage under its path. One
 * counter, `current`, decides which run may still speak.
 */
import type { DownloadResult } from '../../src/core/phone/Downloader'
import { ACTION_BACK } from '../../src/core/vocabulary'
import { choice } from './choice'
import { answer, tell } from './messages'
import { pause } from './pause'
import { fill } from './storage'

interface Request {
  /** "cancel" ends the download that runs. */
  type: string
  path?: string
}

const SIZE = 48 * 1024 ** 2

const outcome = choice('Downloads', ['succeed', 'break off', 'cannot be unpacked', 'are damaged'])
const failures = {
  'break off': [ACTION_BACK.ERROR_DOWNLOAD, '网络中断，请检查网络后重试'],
  'cannot be unpacked': [ACTION_BACK.ERROR_UPZIP, '资源解压失败'],
  'are damaged': [ACTION_BACK.ERROR_MD5, '资源校验失败'],
} as const

let current = 0

/** The app has cancelled the download, or was closed. */
export const stopDownload = (): void => {
  // The running download finds its number outdated after its next pause and ends without a further
  // message.
  current++
}

async function download({ type, path }: Request): Promise<void> {
  // Starting a download also silences the one before it.
  const own = ++current
  const say = (action: ACTION_BACK, more?: Partial<DownloadResult>) =>
    tell('downloadResult', { type, action, ...more } satisfies DownloadResult)
  say(ACTION_BACK.START)
  // Read once, so a change in the bar affects only the next download.
  const wanted = outcome()
  // A broken connection stops at 60 percent; the other failures show up after the full 100.
  const last = wanted === 'break off' ? 60 : 100
  for (let progress = 0; progress <= last; progress += 4) {
    await pause(80)
    if (own !== current) return
    say(ACTION_BACK.PROGRESS, { progress, speed: SIZE / 2, memory: SIZE })
  }
  await pause(400)
  if (own !== current) return
  if (wanted !== 'succeed') {
    const [action, msg] = failures[wanted]
    return say(action, { msg })
  }
  if (path) fill(path, SIZE)
  say(ACTION_BACK.COMPLETE)
}

answer<Request>('download', (request) => (request.type === 'cancel' ? stopDownload() : download(request)))

/*
 * Answers the app's messages inside the page, so that the bridge works without a shell.
 * `handleH5Msg` looks the action up in `answers` and hands the result to the bridge's
 * `onNativeCall` before it returns, so the bridge must have registered the callback by then. A
 * download is different: it goes on over many frames and sends a series of messages. Stored data
 * lies in the engine's storage for "disk" and in `memory` for other types.
 */
import { clock, platform, storage } from '../engine/common'
import type { DefaultNative } from './DefaultNative'
import { debug } from './debug'

/** What the camera of a plain browser gives. */
const SAMPLE_IMAGE = 'common/image/img_user_pic.png'

type Request = Record<string, unknown>

/** Stands in for the shell in a plain browser, with one fixed answer for each action. */
export class SimuNativeHandler {
  /** JSON texts: what a caller does to its record afterwards changes nothing here. */
  private readonly memory = new Map<unknown, string>()

  private readonly answers: Readonly<Record<string, (data: Request) => object | undefined>> = {
    initH5: () => ({
      version: '0.0.1',
      platform: 'H5',
      release: 'dev',
      appWidth: platform.clientWidth,
      appHeight: platform.clientHeight,
      device: `SimuNative_${Math.floor(Math.random() * 99_999_999_999)}`,
      device_type: 'PcStudent',
    }),
    // The request's own fields come last, so a `type` in it replaces "H5".
    requestOpenView: (data) => ({ returnCode: 0, type: 'H5', ...data }),
    setLocalData: ({ type, key, value }) => {
      // On disk a text is kept as it is, and `getLocalData` parses what it reads: the text "5"
      // comes back as the number 5, while "abc" isn't JSON and comes back as a text.
      if (type === 'disk') storage.set(String(key), typeof value === 'object' ? JSON.stringify(value) : String(value))
      else this.memory.set(key, JSON.stringify(value))
      return { returnCode: 0, key }
    },
    getLocalData: ({ type, key }) => {
      // A missing key and a stored `null` look the same to the caller: both give 300.
      const value = parsed(type === 'disk' ? storage.get(String(key)) : this.memory.get(key)) ?? null
      return { returnCode: value === null ? 300 : 0, value }
    },
    rmLocalData: ({ type, key }) => {
      // Takes one key or a list of keys.
      for (const one of [key].flat()) {
        if (type === 'disk') storage.remove(String(one))
        else this.memory.delete(one)
      }
      return { returnCode: 0, key }
    },
    share: ({ type }) => ({ type, code: 1, msg: 'share complete' }),
    storage: ({ type }) => {
      if (type === 1) return { type, code: 1, value: [65_765, 76_576_576], msg: 'share complete' }
      if (type === 2) return { type, code: 1, msg: 'share complete' }
      return { type, code: 1, used: 34_655_678_994, total: 64_655_678_994, msg: 'share complete' }
    },
    hello: ({ classify }) => {
      if (classify === 1) return { classify, value: 2, msg: 'share complete' }
      if (classify === 2) return { classify, value: 1, msg: 'share complete' }
      return undefined
    },
    clipboard: () => ({ code: 1, value: 1, msg: 'share complete' }),
    image: () => ({ type: 1, code: 1, path: SAMPLE_IMAGE, msg: 'share complete' }),
    // a plain browser has nowhere to upload to
    upload: () => ({ returnCode: 1 }),
  }

  constructor(private readonly bridge: DefaultNative) {}

  handleH5Msg(action: string, data: object | undefined, msgid: string): void {
    debug('SimuNativeHandler.handleH5Msg:', action, data, msgid)
    // The ending "Result" lets the answer through while the app is still starting.
    const reply = (data?: object) => this.bridge.onNativeCall({ action: `${action}Result`, msgid, data })
    // Looks at own names only, so an action called "toString" finds no answer. An unknown action
    // gets no reply at all.
    if (action === 'download') this.download(data as Request, reply)
    else if (Object.hasOwn(this.answers, action)) reply(this.answers[action]!({ ...data }))
  }

  /** One hundred frames long. The end of one download ends all others too. */
  private download({ type }: Request, reply: (data: object) => void): void {
    if (type === 'cancel') {
      clock.clearAll(this)
      return
    }
    const tell = (action: number, more?: object) => reply({ type: 'course', action, ...more })
    // The bridge forgets a callback after its first message, so the caller itself hears only this
    // one. The course after it reaches those who listen for "downloadResult" on the event bus.
    tell(1)
    let progress = 0
    clock.frameLoop(1, this, () => {
      if (progress < 100) {
        // Sends the value before raising it: 0 to 99, one for each frame.
        tell(2, { progress: progress++, speed: 700_000 + Math.random() * 200_000, memory: 235_678_987 })
        return
      }
      // Must come before `once`: afterwards it would also remove the timer for the last message.
      clock.clearAll(this)
      clock.once(10, this, () => tell(3))
    })
  }
}

/**
 * No text gives `null`; a text that isn't JSON is returned unchanged.
 */
function parsed(text: string | null | undefined): unknown {
  try {
    return JSON.parse(text ?? 'null')
  } catch {
    return text
  }
}

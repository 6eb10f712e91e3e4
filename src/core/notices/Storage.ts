import { askPhone } from '../promises'
import { CODE } from '../vocabulary'

enum TYPE {
  GET_CACHE = 1,
  CLEAR_CACHE = 2,
  GET_STORAGE = 3,
}

interface Reply {
  type: TYPE
  code: CODE
  msg?: string
}

async function send<Answer extends Reply>(data: object): Promise<Answer> {
  const reply = await askPhone<Answer>('storage', data)
  return reply?.code === CODE.SUCCESS ? reply : Promise.reject(reply)
}

/** Sizes in the shell's storage. A failure rejects with the shell's whole reply. */
export class Storage {
  static readonly instance = new Storage()

  /** Bytes of each folder, in the same order, as `value`. */
  getMemory(paths: readonly string[]) {
    return send<Reply & { value: number[] }>({ type: TYPE.GET_CACHE, path: paths })
  }

  clearMemory(paths: readonly string[], day = 0) {
    return send<Reply>({ type: TYPE.CLEAR_CACHE, path: paths, day })
  }

  /** Bytes of the whole device. */
  getStorage() {
    return send<Reply & { used: number; total: number }>({ type: TYPE.GET_STORAGE })
  }
}

import { loader, type NativeRuntime, nativeRuntime, type Capture as Picture } from '../engine/common'
import { CUtils } from './CUtils'
import { ask, inTime } from './promises'

const FOLDER = '/capture'
/** How long the phone may take for a picture. */
const PATIENCE = 10_000

enum MATE_TYPE {
  /** The folder is there afterwards. */
  TYPE_CREATE_FORDER = 1,
}

/** What the child is told where there is no picture to share. */
export const CAPTURE_FAILED = '截图失败，无法进行分享'

/** Shared where there is nothing better to show, by an address that others can open. */
export const stockPicture = (): string => new URL(loader.url('common/image/img_login_bg.png'), location.href).href

/** Stands for every capture where nothing can be saved. */
const { VITE_SAMPLE_CAPTURE } = import.meta.env as Record<string, string | undefined>

/** Saves pictures where the shell can share them. */
export class Capture {
  private static readonly one = new Capture()

  static getInstance(): Capture {
    return Capture.one
  }

  /** The path of a picture of the whole screen. */
  capture(): Promise<string> {
    return this.save((runtime) => runtime.grabScreen())
  }

  /** The path of a picture that a page has drawn. */
  captureForImage(data: Uint8Array, width: number, height: number): Promise<string> {
    return this.save(async () => ({ data, width, height }))
  }

  private async save(take: (runtime: NativeRuntime) => Promise<Picture>): Promise<string> {
    if (!CUtils.getIsAndroid() && !CUtils.getIsIos()) return VITE_SAMPLE_CAPTURE ?? stockPicture()
    const path = await inTime(PATIENCE, this.write(take))
    if (!path) throw new Error('手机没有及时给出图片')
    return path
  }

  private async write(take: (runtime: NativeRuntime) => Promise<Picture>): Promise<string> {
    // two that the phone answers at once still have names of their own
    const name = `capture_${Date.now()}.jpg`
    const folder = { type: MATE_TYPE.TYPE_CREATE_FORDER, param: { dir: FOLDER } }
    const reply = await ask<{ code: number; param?: { fullPath: string } }>('mate', folder)
    if (reply.code !== 1 || !reply.param) throw reply
    const path = reply.param.fullPath + name
    const runtime = nativeRuntime()
    if (!runtime) throw { type: 1, code: 2, msg: '没有原生运行环境，无法保存图片' }
    await runtime.writeJpeg(await take(runtime), path)
    return path
  }
}

import { loader, type NativeRuntime, nativeRuntime, type Capture as Picture, stage } from '../../engine'
import { E_UI_TYPE } from '../../framework'
import { CUtils } from '../CUtils'
import { askPhone, inTime } from '../promises'

const FOLDER = '/capture'
/** How long the phone may take for a picture. */
const PATIENCE = 10_000

enum MATE_TYPE {
  /** The folder is there afterwards. */
  TYPE_CREATE_FORDER = 1,
}

/** What the child is told where there is no picture to share. */
export const CAPTURE_FAILED = '截图失败，无法进行分享'

const { VITE_SAMPLE_CAPTURE } = import.meta.env as Record<string, string | undefined>

/** The address of a picture that is shared where there is no better one, or none can be saved. Others can open it. */
export const stockPicture = (): string => VITE_SAMPLE_CAPTURE || new URL(loader.url('home.jpg'), location.href).href

/** Saves pictures where the shell can share them. */
export class Capture {
  private static readonly one = new Capture()

  static getInstance(): Capture {
    return Capture.one
  }

  /** The path of a picture of the whole screen, without tips and covers: a tip may come at any time. */
  async capture(): Promise<string> {
    const above = stage.getChildAt(E_UI_TYPE.STATIC_TOP)
    above.alpha = 0
    try {
      return await this.save((runtime) => runtime.grabScreen())
    } finally {
      above.alpha = 1
    }
  }

  /** The path of a picture that a page has drawn. */
  captureForImage(data: Uint8Array, width: number, height: number): Promise<string> {
    return this.save(async () => ({ data, width, height }))
  }

  private async save(take: (runtime: NativeRuntime) => Promise<Picture>): Promise<string> {
    if (!CUtils.getIsAndroid() && !CUtils.getIsIos()) return stockPicture()
    const path = await inTime(PATIENCE, this.write(take))
    if (!path) throw new Error('手机没有及时给出图片')
    return path
  }

  private async write(take: (runtime: NativeRuntime) => Promise<Picture>): Promise<string> {
    // named before the phone is asked, which may answer two requests at the same moment
    const name = `capture_${Date.now()}.jpg`
    const folder = { type: MATE_TYPE.TYPE_CREATE_FORDER, param: { dir: FOLDER } }
    const reply = await askPhone<{ code: number; param?: { fullPath: string } }>('mate', folder)
    if (reply.code !== 1 || !reply.param) throw reply
    const path = reply.param.fullPath + name
    const runtime = nativeRuntime()
    if (!runtime) throw { type: 1, code: 2, msg: '没有原生运行环境，无法保存图片' }
    await runtime.writeJpeg(await take(runtime), path)
    return path
  }
}

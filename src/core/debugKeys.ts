import { stage } from '../engine'
import { type IHostEngine, mantle } from '../framework'

const MB = 1024 ** 2

/**
 * For developers: S shuts the script UI down, T tells of the textures, D frees the image that `Orra.DEL_RES` names.
 * Nothing switches them on yet.
 */
export function listenForDebugKeys(engine: IHostEngine): void {
  const Orra = { DEL_RES: '' }
  Object.assign(globalThis, { Orra })
  const keys: Record<string, () => void> = {
    s: () => mantle.sendMessageSyn({ messageName: mantle.message.NT2H5_SHUTDOWN_UI, data: { returnToMain: 1 } }),
    t: () => {
      const textures = engine.captureUsingTextures()
      const ram = textures.list.reduce((sum, { ram, count }) => sum + ram * count, 0)
      const size = Math.floor((ram / MB) * 100) / 100
      mantle.getLogger().info(`纹理内存占用: ${size}  MB,\n${JSON.stringify(textures, null, 2)}`)
    },
    d: () => {
      if (!Orra.DEL_RES) return mantle.getLogger().warn('请先设置Orra.DEL_RES的值')
      engine.unloadImageSyn(Orra.DEL_RES)
      Orra.DEL_RES = ''
    },
  }
  stage.on('key', engine, (key: string) => keys[key.toLowerCase()]?.())
}

import { norvane } from '../bridge'
import { getEngine, getLogger, slots } from './slots'

/** Closes all pages and frees what the framework holds. */
export async function destroy(): Promise<void> {
  const { release } = slots
  if (!release) return
  if (norvane.ORRA_VERSION_MAJOR === norvane.E_ORRA_VERSION_MAJOR.V1 && norvane.ENV_OS === norvane.E_OS.IOS)
    return getLogger().sdk('iOS Orra1.0 不释放资源, 特殊处理')
  getLogger().sdk('释放SDK占用资源')
  slots.release = undefined
  release.dispose({ shutdownUI: true })
  getEngine().dispose()
  // the browser's own timer: the app's clock stands still while the shell hides the page
  await new Promise((resolve) => setTimeout(resolve, 10))
  getEngine().clearResUnused(true)
}

import { start, views } from '../../core/fixture'
import { quibo } from '../../core/quiboApi'
import { type Class, clock, loader, type Node, stage, type View } from '../../engine'
import { startStage, tap } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { registerClasses } from '../../registrations'
import { Global } from './Global'
import { PageConfig, type PageKey } from './PageConfig'
import { SpiritBaby } from './SpiritBaby'

/** The pet's module on a new framework, for a child whom the server has never seen. */
export async function startPet(): Promise<void> {
  registerClasses()
  await startStage()
  stage.destroyChildren()
  await start()
  await loader.load(SpiritBaby.instance.pageConfigResUrl)
  await quibo.init(SpiritBaby.instance)
  Global.belongTo(crypto.randomUUID())
}

/** Puts a page on the stage, as the app does. */
export async function open<P extends View>(key: PageKey, Made: Class<P>, params?: object): Promise<P> {
  const page = new Made()
  page.size(stage.width, stage.height)
  stage.addChild(page)
  views[PageConfig[key].page] = page
  PageConfig[key].params = params
  await mantle.openUI(PageConfig[key])
  await clock.advance(50)
  return page
}

/** Taps a node where it is seen. */
export function touch(node: Node): void {
  const { x, y } = node.toStage(node.width / 2, node.height / 2)
  tap(x, y)
}

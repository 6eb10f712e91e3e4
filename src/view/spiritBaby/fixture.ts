import { expect, type MockInstance, vi } from 'vitest'
import { start, views } from '../../core/fixture'
import { quibo } from '../../core/quiboApi'
import { type Class, clock, loader, type Node, stage, type View } from '../../engine'
import { startStage, tap } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { registerClasses } from '../../registrations'
import { Global, type TaskInfo } from './Global'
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
  const entry = PageConfig[key]
  views[entry.page] = page
  entry.params = params
  await mantle.openUI(entry)
  await clock.advance(50)
  return page
}

/** Taps a node where it is seen. */
export function touch(node: Node): void {
  const { x, y } = node.toStage(node.width / 2, node.height / 2)
  tap(x, y)
}

/** Lets time pass until it is so. */
export const comes = (what: () => unknown, expected: unknown): Promise<void> =>
  expect
    .poll(async () => {
      await clock.advance(500)
      return what()
    })
    .toEqual(expected)

/** What the server says instead, by path. An error refuses. */
export function serverSays(replies: Record<string, unknown>): MockInstance<typeof mantle.reqProto> {
  const { reqProto } = mantle
  return vi.spyOn(mantle, 'reqProto').mockImplementation((async (request) => {
    if (!(request.proto in replies)) return reqProto(request)
    const data = await replies[request.proto]
    if (data instanceof Error) throw data
    return { proto: request.proto, protoData: { code: 200, data } }
  }) as typeof reqProto)
}

/** A pet as the server tells of it, with its tasks. */
export const petAt = (level: number, tasks: Partial<TaskInfo>[] = [], more: object = {}) => ({
  spriteInfo: {
    spriteId: 7,
    level,
    experience: level * 100 - 50,
    ifFinish: false,
    spriteLevel: { level, minExperience: level * 100 - 100, maxExperience: level * 100 },
    ...more,
  },
  taskInfoList: tasks.map((task, i) => ({ isFinish: false, isShow: i === 0, equipments: '', ...task })),
  userAssets: { golds: 5, spriteSeedCount: 0 },
  finishMsg: '',
  dailyRounds: 0,
})

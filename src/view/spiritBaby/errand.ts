import { switchPage, TRY_AGAIN } from '../../core'
import { oneOf } from '../../core/random'
import { E_UI_TYPE } from '../../framework'
import { drawGame } from './arena/drawGame'
import { Global, type TaskInfo } from './Global'
import { PageConfig } from './PageConfig'
import { askForTasks } from './tasks'

const ids = (text?: string) => (text ?? '').split(',')

/** One of the items that serve the task, when the child has none of them. */
export function missingItem(task?: TaskInfo): number | undefined {
  if (!task || task.isFinish || ids(task.equipmentCounts).some((count) => Number(count) > 0)) return undefined
  return Number(oneOf(ids(task.equipments)))
}

/** Where a grown pet is given the item; the seedling's own items have no such scene. */
export const careScene = (item: number) => (item >= 13 ? PageConfig.CLEAN : item >= 4 ? PageConfig.EATMODE : undefined)

/** Opens the arena. The child can win `item` there, which the pet lacks; without it the games can't be played. */
export async function enterArena(item?: number): Promise<void> {
  if (item) Global.saveGetItemId = item
  Global.saveRamdomIndex = item ? drawGame() : -1
  Global.IsGetItem = !item
  await switchPage({ type: E_UI_TYPE.LAYER_2 }, PageConfig.NEW_PKMAIN)
}

export async function goToArena(): Promise<void> {
  const panel = await askForTasks(TRY_AGAIN)
  if (panel) await enterArena(missingItem(panel.taskInfoList?.[0]))
}

import { load, switchPage, TRY_AGAIN, thisUser, userId } from '../../core'
import type { ParamCloseUI } from '../../framework'
import { Global } from './Global'
import { PageConfig } from './PageConfig'
import { enterSprite } from './requests'

/** Opens the scene that suits the pet on the server: the garden, or for a grown pet its world. Tells whether it did. */
export async function openPet(from: ParamCloseUI, world = PageConfig.MAINSPRITE): Promise<boolean> {
  const reply = await load(thisUser(), enterSprite(), { failed: TRY_AGAIN })
  if (!reply) return false
  Global.belongTo(userId())
  Global.enter(reply)
  const { level = 0, ifFinish } = Global.spriteInfo
  const isGrown = level > 4 && (level < 8 || !ifFinish)
  return isGrown ? switchPage(from, world) : switchPage(from, PageConfig.TBONE, reply)
}

/*
 * Lets the child wash the pet: an item leads to a move, and the first task to a mood, a voice and
 * a pulsing button. The task is read from Global whenever it is needed, so nothing here has to be
 * kept up to date. What the pet says at a tap depends on the animation that is playing just then.
 */
import { played } from '../../../components/played'
import type { Node } from '../../../engine'
import { mantle, type ParamRespOpenUI } from '../../../framework'
import { BreathingAui } from '../BreathingAui'
import { EQUIPMENT_TYPE, TASKID_TYPE } from '../constants'
import { Global } from '../Global'
import { cleanModeUI } from './layouts/cleanModeUI'

const sounds = 'spiritBaby/tb_sprite/tbOne/sound'
const GIGGLE = 'spiritBaby/tb_sprite/tbOne/animation/gegege.mp3'

/** What the pet does under each item, and what the item is called. */
const PEIYANG_ANI: Record<string, readonly [move: string, word: string]> = {
  13: ['shuaya', '刷牙'],
  14: ['xizao', '沐浴露'],
  15: ['xitou', '洗发水'],
}

/** The bathroom: the child washes the grown pet. */
export class cleanMode extends cleanModeUI {
  override setPageData(resp: ParamRespOpenUI, params?: object): void {
    super.setPageData(resp, params)
    this.upRect.on('click', this, this.onSpriteRectClick)
    this.refresh()
    mantle.playMusic('spiritBaby/tb_sprite/sound/04_clean_bgm.mp3', 0)
    resp.pagePrepared()
  }

  override get items(): Node[] {
    return this.box_fruit.children
  }

  protected override missing(item: string): { word: string; voice: string } {
    // Item 13 gives '刷牙道具', to be set into the sentence about the missing item.
    return { word: `${PEIYANG_ANI[item]![1]}道具`, voice: item }
  }

  protected override stopPulse(button: Node): void {
    button.getScript(BreathingAui)?.stopAui()
  }

  protected override async act(item: string): Promise<void> {
    // The level is read once, so both moves belong to the same one even if an answer raises it
    // meanwhile: 6_xizao, then 6_chi_happy.
    const { ske_jingling: pet, level } = this
    await played(pet, `${level}_${PEIYANG_ANI[item]![0]}`)
    await played(pet, `${level}_chi_happy`)
  }

  /** The voice of what the pet needs washed now. */
  private get complaint(): 'sound_shuaya' | 'sound_xizao' | undefined {
    const [task] = Global.taskInfoList
    if (task?.taskId === TASKID_TYPE.SHUAYA) return 'sound_shuaya'
    return task?.taskId === TASKID_TYPE.XITOU || task?.taskId === TASKID_TYPE.XIZAO ? 'sound_xizao' : undefined
  }

  protected override updateStatus(): void {
    const { complaint, ske_jingling: pet, level } = this
    pet.visible = true
    // `complaint` doesn't look at isFinish, so a finished task is sorted out here. A complaint
    // implies a first task, hence the `!`.
    if (!complaint || Global.taskInfoList[0]!.isFinish) {
      pet.play(`${level}_idle2`, true)
      return
    }
    this.speak(`${sounds}/${complaint}.mp3`)
    pet.play(`${level}_${complaint === 'sound_shuaya' ? 'zangya' : 'zang'}_idle`, true)
  }

  protected override makeWay(): void {
    this.ske_jingling.visible = false
  }

  protected override btnQipao(kind: number): void {
    // A kind that belongs to no button here gives undefined, and nothing pulses.
    const button = {
      [EQUIPMENT_TYPE.XIZAO]: this.btn_muyulu,
      [EQUIPMENT_TYPE.SHUAYA]: this.btn_shuaya,
      [EQUIPMENT_TYPE.XITOU]: this.btn_xitoushui,
    }[kind]
    button?.getScript(BreathingAui)?.onClickPlay()
  }

  onSpriteRectClick(): void {
    const { complaint } = this
    const move = String(this.ske_jingling.curAniName)
    // Asked first, because '_idle2' contains '_idle' as well. In other moves, such as 6_xizao, the
    // voice with '_now' is used.
    if (move.includes('_idle2')) this.speak(GIGGLE)
    else if (complaint) this.speak(`${sounds}/${complaint}${move.includes('_idle') ? '' : '_now'}.mp3`)
  }

  override onBack(): void {
    // Leads back to the world and, unlike PetScene, doesn't call closePet, as the child stays with
    // its pet.
    this.toWorld()
  }
}

/*
 * Lets the child feed the pet: a tapped item flies from its plate to the pet, which eats or drinks
 * it and is happy afterwards. `CareScene` decides whether an item may be used and tells the
 * server; this class fills in the items, the animations and the pet's waiting state through
 * overrides. Tabs and boxes of items belong together by position, so the children of
 * `_box_selelct` and `_box_item` must keep the same order.
 */
import { played } from '../../../components/played'
import { clock, ease, type Image, type Node, tween } from '../../../engine'
import { mantle, type ParamRespOpenUI } from '../../../framework'
import { BreathingAui } from '../BreathingAui'
import { TASKID_TYPE } from '../constants'
import { Global } from '../Global'
import { EatModeUI } from './layouts/EatModeUI'

const sounds = 'spiritBaby/tb_sprite/tbOne/sound'
const tabs = 'spiritBaby/tb_sprite/public/image/jsjm_tap'
const FLY_MS = 1000
/**
 * Items with a lower id are eaten, the others drunk: 9 plays `_chi5`, 10 plays `_chi_drink`.
 */
const FIRST_DRINK = 10
const hungry: readonly number[] = [TASKID_TYPE.SHUIGUO, TASKID_TYPE.SHUCAI, TASKID_TYPE.YINLIAO]

/** What the pet holds while it eats. */
const PEIYANG_ANI: Record<string, string> = {
  4: 'apple',
  5: 'taozi',
  6: 'lizi',
  7: 'xihongshi',
  8: 'huanggua',
  9: 'huluobo',
  10: 'milk',
  11: 'chengzhi',
  12: 'kele',
}
/** Kinds of food, by the name of the box that holds them. */
const TALK_U_TYPE: Record<string, string> = { 4: '水果', 5: '蔬菜', 6: '饮料' }

/** The table: the child feeds the grown pet. */
export class EatMode extends EatModeUI {
  override setPageData(resp: ParamRespOpenUI, params?: object): void {
    super.setPageData(resp, params)
    this.upRect.on('click', this, this.onSpriteRectClick)
    for (const [i, tab] of this._box_selelct.children.entries()) tab.on('click', this, this.onClickSelect, [i])
    // Not awaited: the page is reported as prepared while tasks and counts are still on their way.
    this.refresh()
    mantle.playMusic('spiritBaby/tb_sprite/sound/01_elfmap_day_bgm.mp3', 0)
    resp.pagePrepared()
  }

  /**
   * Takes in the items of hidden boxes too, so their counts and clicks work before their tab is
   * chosen.
   */
  override get items(): Node[] {
    return this._box_item.children.flatMap(({ children }) => children)
  }

  /**
   * The item must lie in one of the boxes, or the search throws. An item in box '5' gives the word
   * 蔬菜道具 and the voice '5'.
   */
  protected override missing(item: string): { word: string; voice: string } {
    const group = this._box_item.children.find((box) => box.getChildByName(item))!.name
    return { word: `${TALK_U_TYPE[group]}道具`, voice: group }
  }

  onClickSelect(position: number): void {
    for (const [i, tab] of this._box_selelct.children.entries()) {
      ;(tab as Image).skin = `${tabs}_${i === position ? 'xuanzhong' : 'weixuanzhong'}.png`
      this._box_item.getChildAt(i).visible = i === position
    }
  }

  /** A group's tab pulses until one of its items is tapped. */
  private pulseOf(group: number): BreathingAui | null | undefined {
    // Without such a tab there is no script either, and the callers then do nothing.
    return this._box_selelct.children[group]?.getScript(BreathingAui)
  }

  protected override stopPulse(button: Node): void {
    this.pulseOf(this._box_item.children.indexOf(button.parent!))?.stopAui()
  }

  protected override btnQipao(kind: number): void {
    // Kinds start at 4 and tabs at 0, so kind 6 means the third tab.
    this.pulseOf(kind - 4)?.onClickPlay()
  }

  protected override async act(item: string, button: Node): Promise<void> {
    // The pet takes the food in hand after the flight, or it would be seen twice.
    await this.fly(button)
    const { ske_jingling: pet, level } = this
    pet.changeSkin(PEIYANG_ANI[item]!)
    // The child can tap the pet during the flight and make it speak; that voice ends before the
    // meal.
    mantle.stopAllSound()
    await played(pet, `${level}${Number(item) < FIRST_DRINK ? '_chi5' : '_chi_drink'}`)
    await played(pet, `${level}_chi_happy2`)
  }

  /** The food goes from its plate to the pet. */
  private async fly(button: Node): Promise<void> {
    const { img_fly: food } = this
    food.skin = (button.getChildByName('img') as Image).skin
    food.visible = true
    // The food's resting place is the goal, so it is read before the food is moved to the plate. A
    // second flight in between would read a wrong goal; `busy` in `CareScene` prevents that.
    const { x, y } = food
    const at = this.fromStageOf(button)
    food.pos(at.x, at.y)
    await new Promise<void>((arrived) => tween.to(food, { x, y }, FLY_MS, ease.linear, arrived))
    // The food stays for 10 more frames while the pet already begins to eat.
    clock.frameOnce(10, food, () => {
      food.visible = false
    })
  }

  private fromStageOf(button: Node): { x: number; y: number } {
    const at = button.toStage()
    return this.fromStage(at.x, at.y)
  }

  protected override updateStatus(): void {
    // Just the first task counts. An empty list, as `forgetTasks` leaves it, makes the pet idle.
    const [task] = Global.taskInfoList
    if (!task || task.isFinish || !hungry.includes(task.taskId)) {
      this.ske_jingling.play(`${this.level}_idle`, true)
      return
    }
    this.speak(`${sounds}/sound_e.mp3`)
    this.ske_jingling.play(`${this.level}_chi_hungry`, true)
  }

  protected override makeWay(): void {
    this.ske_jingling.play('zhuozi', true)
    // The base class starts the level's animation right after this and shows it itself only when
    // the growth has ended.
    this._menu.ske_level.visible = true
  }

  onSpriteRectClick(): void {
    // The running animation tells the mood: `6_idle` plays sound_e_now.mp3, `6_chi_hungry` plays
    // sound_e.mp3.
    this.speak(`${sounds}/sound_e${String(this.ske_jingling.curAniName).includes('_idle') ? '_now' : ''}.mp3`)
  }

  override onBack(): void {
    this.toWorld()
  }
}

/*
 * Drives one place on the map, either a lesson or a reward box. setMapData or setRewardMapData
 * gives it state and look, and taps are judged by that state. An open lesson sends
 * SPIRIT_MOVE_START, and its course is opened later, in moveComplete. A box that is ready asks the
 * server for the reward, then runs the seed's timer and the opening of the lid side by side and
 * ends with UPDATE_MAP.
 */
import { Brio } from '../../../bridge'
import { played } from '../../../components/played'
import type { VxSkeleton } from '../../../components/VxSkeleton'
import { load, openCourse, TRY_AGAIN, ViewUtil } from '../../../core'
import { classes, clock, type Image, Script, tween } from '../../../engine'
import { mantle } from '../../../framework'
import { PLAY_SHOW_SEED, SPIRIT_MOVE_START, UPDATE_MAP } from '../constants'
import { pageOf } from './AdvanceTestManager'
import { type GrowLevel, type GrowMap, getChapters, getReward, REWARD, STATUS, startLevel } from './growMap'

const pictures = 'spiritBaby/advanceTest/image/map_public'
const rewardBoxSpineURL = 'spiritBaby/advanceTest/animation/bx_hdzz.sk'
const MAX_HEARTS = 3
/** The seed leaves the box before the lid has come to rest. */
const SEED_MS = 900

/** Says something in place of what was said before. */
export function tell(content: string, voice?: string): void {
  mantle.stopAllSound()
  ViewUtil.tips({ content })
  if (voice) mantle.playSound(`spiritBaby/advanceTest/sound/${voice}.mp3`, 1)
}

/** A place on the path: a lesson, or the box behind each pair of them. */
export class map_item extends Script {
  declare owner: Image
  isBox = false
  private isLock = false
  private rewardState?: REWARD
  /**
   * Goes to getReward when the box is opened; -1 until setRewardMapData gives an id.
   */
  private levelId = -1
  /**
   * Has to be an object out of mapData.levels: moveComplete looks it up there with indexOf, which
   * compares identity.
   */
  private levelData?: GrowLevel
  private mapData?: GrowMap

  private get boxSk(): VxSkeleton {
    return this.owner.getChildByName('vx')!
  }

  get cnids(): number | undefined {
    return this.levelData?.olCnId
  }
  get level(): number | undefined {
    return this.levelData?.level
  }
  get isBoxOpened(): boolean {
    return this.rewardState === REWARD.OPENED
  }

  override async onClick(): Promise<void> {
    if (this.isBox) await this.boxClick()
    else this.levelClick()
  }

  /** Without a level the place is locked. */
  setMapData(level?: GrowLevel, map?: GrowMap): void {
    this.levelData = level
    this.mapData = map
    this.boxSk.visible = false
    this.isLock = !level || level.status === STATUS.LOCK
    this.showLock(this.isLock)
    this.setStar(level?.bestMark ?? 0)
  }

  setRewardMapData(state: REWARD, id = -1): void {
    // A repeated state changes nothing, which keeps a running animation from starting over.
    if (state === this.rewardState) return
    this.rewardState = state
    this.levelId = id
    const { boxSk } = this
    boxSk.url = rewardBoxSpineURL
    boxSk.visible = true
    tween.clear(boxSk)
    if (state === REWARD.OPENED) boxSk.play('bx_idle_open', false)
    else boxSk.play('bx_idle', true)
    this.showLock(state === REWARD.NONE)
    this.setStar(0)
  }

  private showLock(locked: boolean): void {
    this.owner.skin = `${pictures}/${locked ? 'img_lock' : 'img_unlock_1'}.png`
  }

  /**
   * With 2 hearts the first two are full and the third is empty; with 0 all three are made
   * transparent instead of shown empty.
   */
  private setStar(hearts: number): void {
    for (let i = 1; i <= MAX_HEARTS; i++) {
      const heart = this.owner.getChildByName<Image>(`heart${i}`)!
      heart.skin = `${pictures}/${i <= hearts ? 'img_heart' : 'img_heart2'}.png`
      heart.alpha = hearts ? 1 : 0
    }
  }

  private levelClick(): void {
    const path = this.owner.parent!
    const index = path.getChildIndex(this.owner)
    if (!this.isLock) {
      Brio.eventBus.event(SPIRIT_MOVE_START, index)
      return
    }
    // A locked lesson explains itself by the box before it: index 3 looks at index 2. Behind
    // another lesson, which has no rewardState, or at index 0 the general message is given.
    const before = path.children[index - 1]?.getScript(map_item)
    if (before?.rewardState === REWARD.READY) tell('小朋友先把前面的宝箱开启吧！')
    else if (before?.rewardState === REWARD.OPENED) tell('小朋友，需要有获取种子的任务才能解锁该关卡哦!')
    else tell('这个关卡还没有解锁哦!', 'levelUnlock')
  }

  /** The pet has arrived: the lesson starts. */
  async moveComplete(): Promise<void> {
    const { levelData, mapData } = this
    if (!levelData || !mapData) return
    // Each request needs the one before: starting the level yields the resourceCode and
    // courseVersion by which the chapters are fetched. If load gives nothing, the method stops and
    // no course opens.
    const started = await load(this, startLevel({ id: levelData.id }), { failed: TRY_AGAIN })
    if (!started) return
    const { resourceCode, courseVersion } = started.chapterInfo
    const reply = getChapters({ resourceCode, courseVersion })
    const chapters = await load(this, reply, { failed: TRY_AGAIN, missing: '请求数据出错' })
    if (!chapters) {
      console.error('请求数据出错', resourceCode)
      return
    }
    const course = {
      levelId: levelData.id,
      courseType: 31,
      studyType: 10000,
      startPage: 0,
      endPage: 2,
      courseName: '正在下载中',
      courseDesc: '请耐心等待',
    }
    // The level's index and its map travel along as text in recoverData.
    await openCourse(chapters, [course], {
      callPage: pageOf(mapData.mapCode),
      callbackName: 'levelPlayEnd',
      recoverData: JSON.stringify({ index: mapData.levels!.indexOf(levelData), mapData }),
    })
  }

  private async boxClick(): Promise<void> {
    if (this.rewardState !== REWARD.READY) {
      if (this.isBoxOpened) tell('已经领取过了哦!')
      else tell('前面关卡全部3心才能开启哦!', 'needAllThreeHeart')
      return
    }
    // the garden comes next: no lesson begins, and the box opens once
    const path = this.owner.parent!
    // Blocks the whole path, not just this box; taps come back after a failed request or once the
    // seed has started.
    path.mouseEnabled = false
    // the answer holds nothing but its success
    const reply = getReward({ id: this.levelId }).then(() => true)
    if (!(await load(this, reply, { failed: TRY_AGAIN }))) {
      path.mouseEnabled = true
      // the reward may have been given, and only the answer lost
      Brio.eventBus.event(UPDATE_MAP)
      return
    }
    // Set before the wait below, so the seed starts 900 ms into the animation rather than after
    // it.
    clock.once(SEED_MS, this, () => {
      Brio.eventBus.event(PLAY_SHOW_SEED, this.owner)
      path.mouseEnabled = true
    })
    await played(this.boxSk, 'bx_open')
    Brio.eventBus.event(UPDATE_MAP)
  }
}

classes.register('view/spiritBaby/advanceTest/map_item', map_item)

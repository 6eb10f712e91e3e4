import { Brio } from '../../../bridge'
import { played } from '../../../components/played'
import { Answers, handBackCourseResult, isCovered, load, switchPage, TRY_AGAIN, VideoManager } from '../../../core'
import { classes, ease, type Node, Script, tween } from '../../../engine'
import { mantle, type ParamRespOpenUI } from '../../../framework'
import { deliver } from '../../common/deliver'
import { offerAgain } from '../../common/offerAgain'
import { PLAY_SHOW_SEED, SPIRIT_MOVE_COMPLETE, SPIRIT_MOVE_ONCE, SPIRIT_MOVE_START, UPDATE_MAP } from '../constants'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { AdvanceTestManager } from './AdvanceTestManager'
import { endLevel, type GrowMap, getMap, getVideos, REWARD, STATUS, unlockLevels } from './growMap'
import type { AdvanceTestMap1UI } from './layouts/AdvanceTestMapUI'
import { map_item, tell } from './map_item'

const STEP_MS = 800
const BOB = 100
const SEED_FLIGHT_MS = 400
/** How often the server is asked to unlock levels that are missing. */
const UNLOCKS = 3

/** Where the pet waits before the first place of the path. */
const birthPos = { x: 142, y: 718 }

/** The pet's moves by direction. */
const SPACTION = {
  left: 'spirit_fly_ce1',
  right: 'spirit_fly_ce2',
  down: 'spirit_idle_fly',
  up: 'spirit_idle_fly_b',
}

interface LessonEnd {
  courseResult?: { correctCount: number; startTime: unknown; endTime: unknown }
  recoverData?: string
}

/** The place of a level on the path, where a box follows each pair of lessons. */
const slotOf = (level: number) => level + Math.floor(level / 2)

/** Runs one map: levels, the walk to a lesson, its result, the boxes and the seed. */
export class MapScript extends Script {
  declare owner: AdvanceTestMap1UI
  private pageParam!: ParamRespOpenUI
  /** Where the pet stands; -1 before the path. */
  private currentIndex = -1
  private targetIndex = 0
  private moveComplete = true
  private hasPlayGame = false
  private nurseryUrl?: string
  private videosAsked?: Promise<void>
  /** The start video is to play by itself, unless the child goes on before its address is there. */
  private isVideoDue = false
  private isShown = false
  private readonly maps = new Answers()

  private get items(): map_item[] {
    return this.owner.itemBox.children.map((slot) => slot.getScript(map_item)!)
  }

  get hasLastBoxOpened(): boolean {
    return this.items.at(-1)!.isBoxOpened
  }

  setPageData(param: ParamRespOpenUI): void {
    this.pageParam = param
    const { btnBack, spiritSk } = this.owner
    btnBack.on('click', this, this.leave)
    for (const item of this.items) {
      if (item.isBox) item.setRewardMapData(REWARD.NONE)
      else item.setMapData()
    }
    spiritSk.visible = false
    spiritSk.play(SPACTION.down, true)
    const { isPreview } = { ...param.params } as { isPreview?: boolean }
    if (isPreview) this.preview()
    else this.begin()
  }

  override onDisable(): void {
    mantle.stopMusic()
  }

  private leave(): void {
    this.isVideoDue = false
    AdvanceTestManager.exit(this.pageParam)
  }

  /** While its pet still grows, a child may only look at the map. */
  private preview(): void {
    const { guideImg, spiritSk, previewBg, btnVideo } = this.owner
    guideImg.visible = false
    spiritSk.visible = true
    previewBg.visible = true
    btnVideo.visible = false
    previewBg.on('click', this, () => tell('小朋友，需要精灵满级后才能到这里来获取新的精灵种子哦！', 'preview'))
  }

  private begin(): void {
    const bus = Brio.eventBus
    bus.on(UPDATE_MAP, this, this.reqMapData)
    bus.on(SPIRIT_MOVE_START, this, this.SpiritMoveStart)
    bus.on(SPIRIT_MOVE_ONCE, this, this.spiritMoveOnce)
    bus.on(SPIRIT_MOVE_COMPLETE, this, this.spMoveComplete)
    bus.on(PLAY_SHOW_SEED, this, this.playSeedMove)
    this.videosAsked = this.reqVedioUrl()
    this.loadMap()
  }

  // ---- levels

  private async loadMap(): Promise<void> {
    // the app may have ended before the last result was handed in
    if (await handBackCourseResult(this.pageParam)) this.hasPlayGame = true
    await this.reqMapData()
  }

  async reqMapData(): Promise<void> {
    const map = await this.maps.latest(load(this, this.fetchMap()))
    if (map === null || offerAgain(this.owner, this.loadMap, map, this)) return
    if (this.isShown) this.updateMap(map)
    else this.updateView(map)
    this.isShown = true
  }

  private async fetchMap(): Promise<GrowMap | null> {
    // the loading cover of a request lies over the whole stage, so none is sent once the child has left the map
    for (let unlocks = UNLOCKS; !this.destroyed; unlocks--) {
      const map = await getMap()
      if (map?.levels?.length) return map
      if (!unlocks) throw new Error('The map has no levels')
      if (!this.destroyed) await unlockLevels()
    }
    return null
  }

  private updateView(map: GrowMap): void {
    const { txtMapName, btnNextMap, btnVideo } = this.owner
    txtMapName.text = map.mapName
    this.updateMap(map)
    this.initSpiritPos(map)
    btnNextMap.on('click', this, this.goNextMap)
    btnVideo.on('click', this, this.onVideoClick)
  }

  private updateMap(map: GrowMap): void {
    const levels = map.levels!
    const lessons = this.items.filter(({ isBox }) => !isBox)
    const boxes = this.items.filter(({ isBox }) => isBox)
    // another device may have opened the next map meanwhile, which begins with fewer levels
    for (const [i, lesson] of lessons.entries()) lesson.setMapData(levels[i], map)
    for (const [i, box] of boxes.entries()) {
      const second = levels[2 * i + 1]
      box.setRewardMapData(second?.rewardStatus ?? REWARD.NONE, second?.id)
    }
    this.initGuide(map)
    if (map.isGuideVideo && !this.hasPlayGame) this.startVideo()
  }

  private initSpiritPos(map: GrowMap): void {
    const { olCnId, level } = map.levels!.at(-1)!
    const { spiritSk, itemBox } = this.owner
    this.currentIndex = this.items.findIndex((item) => item.cnids === olCnId && item.level === level)
    const { x, y } = itemBox.children[this.currentIndex] ?? birthPos
    spiritSk.pos(x, y)
    spiritSk.visible = this.currentIndex !== -1
  }

  /** The arrow bobs over what comes next: the furthest open lesson, or a box that is ready. */
  private initGuide({ levels }: GrowMap): void {
    const { guideImg, itemBox } = this.owner
    const open = levels!.findLastIndex(({ status }) => status === STATUS.UNLOCK)
    const boxReady = levels!.length % 2 === 0 && levels!.at(-1)!.rewardStatus === REWARD.READY
    tween.clear(guideImg)
    guideImg.visible = open !== -1 || boxReady
    if (!guideImg.visible) return
    const { x, y } = itemBox.children[open === -1 ? slotOf(levels!.length - 1) + 1 : slotOf(open)]!
    guideImg.pos(x, y)
    this.bob(-BOB)
  }

  private bob(by: number): void {
    const { guideImg } = this.owner
    tween.to(guideImg, { y: guideImg.y + by }, STEP_MS, ease.bounceOut, () => this.bob(-by))
  }

  private async goNextMap(): Promise<void> {
    if (this.hasLastBoxOpened) return AdvanceTestManager.goNextMap(this.pageParam)
    tell('小朋友，需要通过所有关卡并开启宝箱才能进入下一关哦!', 'needPassAllLevel')
  }

  /** Takes the result of the lesson that was played; the app has been started again since. */
  async levelPlayEnd({ courseResult, recoverData }: LessonEnd): Promise<void> {
    const { index, mapData } = JSON.parse(recoverData!) as { index: number; mapData: GrowMap }
    const played = mapData.levels?.[index]
    if (!played || !courseResult) return
    const { correctCount, startTime, endTime } = courseResult
    const end = {
      ifRedo: false,
      bestMark: correctCount,
      startTime,
      endTime,
      id: played.id,
      level: played.level,
      status: correctCount === 3 ? 2 : 1,
    }
    await deliver(() => endLevel(end))
    Brio.eventBus.event(UPDATE_MAP)
  }

  // ---- video

  private async reqVedioUrl(failed?: string): Promise<void> {
    // the loading cover is only for a child who has tapped the button
    const videos = await load(this, getVideos({ loading: !!failed }), { failed })
    this.nurseryUrl ??= videos?.nurseryUrl
  }

  private async startVideo(): Promise<void> {
    this.isVideoDue = true
    await this.videosAsked
    if (!this.nurseryUrl) await this.reqVedioUrl()
    if (!this.isVideoDue || this.destroyed || isCovered(this.pageParam)) return
    this.isVideoDue = false
    this.openVideo()
  }

  private async onVideoClick(): Promise<void> {
    this.isVideoDue = false
    if (!this.nurseryUrl) await this.reqVedioUrl(TRY_AGAIN)
    if (!this.destroyed) this.openVideo()
  }

  private openVideo(): void {
    if (!this.moveComplete) {
      tell('还没有移动完毕哦!')
      return
    }
    if (!this.nurseryUrl) {
      mantle.getLogger().debug('请求播放原生视频的地址为空')
      return
    }
    mantle.stopAllSound()
    mantle.stopMusic()
    VideoManager.downLoadAndPlayVideo({
      resource: [{ url: this.nurseryUrl }],
      removeWhenEnd: true,
      courseName: '拼命下载中',
      courseDesc: '请耐心等待...',
    }).catch(console.error)
  }

  // ---- the walk, place by place

  SpiritMoveStart(index: number): void {
    this.isVideoDue = false
    this.owner.itemBox.mouseEnabled = false
    this.moveComplete = false
    this.targetIndex = index
    this.moveNext()
  }

  private moveNext(): void {
    const { currentIndex, targetIndex } = this
    const { spiritSk, itemBox } = this.owner
    if (currentIndex === targetIndex) {
      spiritSk.play(SPACTION.down, true)
      Brio.eventBus.event(SPIRIT_MOVE_COMPLETE)
      return
    }
    const next = currentIndex + Math.sign(targetIndex - currentIndex)
    const { x, y } = itemBox.children[next]!
    const way = x < spiritSk.x ? 'left' : x > spiritSk.x ? 'right' : y < spiritSk.y ? 'up' : 'down'
    spiritSk.play(SPACTION[way], true)
    tween.to(spiritSk, { x, y }, STEP_MS, ease.linear, () => Brio.eventBus.event(SPIRIT_MOVE_ONCE, next))
  }

  spiritMoveOnce(index: number): void {
    this.currentIndex = index
    this.moveNext()
  }

  async spMoveComplete(): Promise<void> {
    this.moveComplete = true
    this.owner.itemBox.mouseEnabled = true
    await this.items[this.targetIndex]!.moveComplete()
  }

  // ---- the seed

  /** The seed flies out of the box, and then waits in the garden. */
  private async playSeedMove(slot: Node): Promise<void> {
    const { container, seedVX, seedVXBg, itemBox } = this.owner
    container.mouseEnabled = false
    seedVXBg.visible = true
    seedVX.url = 'spiritBaby/advanceTest/animation/bx_hdzz.sk'
    seedVX.pos(slot.x, slot.y - 10)
    seedVX.play('tb_bianda', false)
    await new Promise<void>((done) => {
      tween.to(seedVX, { x: itemBox.width / 2, y: itemBox.height / 2 }, SEED_FLIGHT_MS, ease.linear, done)
    })
    for (const move of ['tb_chuxian', 'tb_idle', 'tb_xiaoshi']) await played(seedVX, move)
    for (const part of [seedVX, seedVXBg]) part.visible = false
    container.mouseEnabled = true
    Global.spriteDto = null
    await switchPage(this.pageParam, PageConfig.TBONE)
  }
}

classes.register('view/spiritBaby/advanceTest/MapScript', MapScript)

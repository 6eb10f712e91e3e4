/*
 * Runs a race from the run-up to the result. The page lays the lanes and sends the runners to the
 * start line, and from then on a frame loop updates them and scrolls the map after the child. A
 * countdown opens the race. The child's answers go from the subject panel to its runner, and each
 * runner's events make its lane grow. The first to finish starts a last countdown, after which the
 * ranks are set and the result is handed to the next page. The promise of that result is kept, so
 * that it is sent once at most.
 */
import { played } from '../../../components/played'
import { backTo, PAGE_CONFIG, PROTO, send, switchPage } from '../../../core'
import { clock, ease, type Image, type Node, stage, tween } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { deliver } from '../../common/deliver'
import { ClassmateMeetingUserDataManager as Manager, type MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { givesWay } from '../givesWay'
import { pictures, sounds } from '../people'
import { Lane } from './Lane'
import { ParkourGameUI } from './layouts/ParkourGameUI'
import { ANSWERED, ARRIVED, FINISHED, inOrder, ParkourRole } from './ParkourRole'
import type { RaceResult, Standing } from './RaceResult'
import { ANSWER } from './SubjectPanel'
import { SubjectLevel } from './topics'
import { blockBefore, FIRST_BLOCK, footOn, riseAt, START_BLOCK, SUMS } from './track'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PARKOUR_GAME: Race
  }
}

export interface Race {
  /** The child first. */
  dataList: MeetingClassUser[]
  /**
   * Counts from 0, while the server's passPoint for the same topic is one higher.
   */
  subjectIndex: number
  subjectTitle: string
}

const SETTLE_IN_MS = 600
const READY_TICKS = 3
const END_TICKS = 10
/** A sum is five blocks long. */
const SUM = 5
const LANES = 4

/** Four runners, thirty sums each: a right answer takes a runner on to the next. */
export class ParkourGame extends ParkourGameUI implements IUIPage {
  private race!: Race
  private lanes: Lane[] = []
  /** By lane; the child is the last, nearest to the front. */
  private roles: ParkourRole[] = []
  private isGameEnd = false
  private startTime = 0
  private ending = false
  /** The child's result, once it has answered everything. */
  private settled?: Promise<RaceResult>

  private get mine(): ParkourRole {
    return this.roles[LANES - 1]!
  }

  setPageData(resp: ParamRespOpenUI, race: Race): void {
    if (givesWay(this, resp)) return
    this.race = race
    this.layTrack()
    this.btnPause.on('click', this, this.onPause)
    this.btnLevel.on('click', this, this.leave)
    this.btnContinue.on('click', this, this.goOn)
    this.btnCloseBoxPause.on('click', this, this.goOn)
    this.boxEnd.on('click', this, this.showResultView)
    this.btnCloseTips.on('click', this, this.openResultPanel)
    this.btnBuy.on('click', this, this.gotoBuy)
    this.subject.on(ANSWER, this, this.onAnswer)
    mantle.playMusic(`${sounds}/class_pk_bg.mp3`)
    resp.pagePrepared()
    clock.once(SETTLE_IN_MS, this, this.moveToStartLine)
  }

  override onPageClose(): void {
    // The clock is shared with the other pages, so a pause must not outlast this one.
    clock.paused = false
    mantle.stopMusic()
  }

  // ---- before the start

  private layTrack(): void {
    // Keeps the ground's proportions at full stage height: 750 high gives 1333.5 wide. The pieces
    // are then laid side by side.
    const width = (889 / 500) * stage.height
    for (const [i, ground] of this.boxMapBg.children.entries()) ground.size(width, stage.height).pos(i * width, 0)
    const [me, ...others] = this.race.dataList
    const mine = new ParkourRole(me!)
    // Turns child, a, b, c into c, b, a, child, which the getter for the child's runner relies on.
    // The rest pattern has made a new array, so reversing it leaves the race's own list in order.
    this.roles = [...others.reverse().map((other) => new ParkourRole(other, mine)), mine]
    const places = [this.boxPath1, this.boxPath2, this.boxPath3, this.boxPath4]
    for (const [i, role] of this.roles.entries()) {
      const lane = new Lane(`${pictures}/block_${role === mine ? 2 : 1}.png`)
      lane.growTo(FIRST_BLOCK)
      places[i]!.addChild(lane)
      this.lanes.push(lane)
      const box = this.boxRoles.getChildAt(i)
      box.addChild(role)
      // The lane's index travels with the event, so one handler serves all the lanes.
      role.on(ANSWERED, this, this.onAnswered, [i])
      role.on(FINISHED, this, this.someoneFinished)
    }
    this.actionPanel.setRoles(this.roles)
  }

  private moveToStartLine(): void {
    this.startLine.visible = true
    // Listens before anyone is sent off. Only the child's arrival brings up the countdown, and
    // only once.
    this.mine.once(ARRIVED, this, this.showReady)
    for (const role of this.roles) role.runTo(START_BLOCK)
    clock.frameLoop(1, this, this.update)
  }

  private showReady(): void {
    this.boxReady.visible = true
    for (const role of this.roles) role.body.play('ready', false)
    // The callback plays a sound besides naming the picture, which works because it is called once
    // for each number. Zero stands for the go.
    this.count(this.imgReady, READY_TICKS, (number) => {
      mantle.playSound(`${sounds}/${number ? 'time_second' : 'time_go'}.mp3`, 1)
      return `count_num_${number || 'go'}`
    })
    // Three numbers and the go last a second each, so the race starts after 4000 ms.
    clock.once((READY_TICKS + 1) * 1000, this, this.gameStart)
  }

  /** Shows a number a second, down to 1, or to 0 where that has a picture. */
  private count(image: Image, from: number, pictureOf: (number: number) => string | undefined): void {
    const tick = (number: number) => {
      const picture = pictureOf(number)
      // A number without a picture hides the image and ends the count. The final countdown ends
      // that way at 0, while the one before the start shows its 0 and stops there.
      image.visible = !!picture
      if (!picture) return
      image.skin = `${pictures}/${picture}.png`
      popIn(image)
      if (number) clock.once(1000, this, tick, [number - 1])
    }
    tick(from)
  }

  private gameStart(): void {
    this.boxReady.visible = false
    this.startTime = clock.now
    this.subject.start()
    this.showSubject()
    for (const role of this.roles) role.gameStart()
  }

  // ---- the race

  private update(): void {
    // After the end the runners are no longer updated, but the map and the action panel still are.
    if (!this.isGameEnd) for (const role of this.roles) role.update()
    this.scroll()
    this.actionPanel.update()
  }

  /** The map scrolls once the child has reached the middle. It sinks from the start, since the track rises. */
  private scroll(): void {
    const { boxMap, boxMapBg, mine } = this
    // How far the child is past the middle of the stage. At 900 on a stage 1334 wide it is 233,
    // and before the middle it is 0.
    const ahead = Math.max(0, mine.parent!.x + mine.x - stage.width / 2)
    const rise = riseAt(mine.x)
    // An unchanged rise is taken to mean that the child hasn't moved, which spares the rest of the
    // work.
    if (boxMap.y === rise) return
    boxMap.pos(-ahead, rise)
    // The ground moves at half the speed and starts over after two pieces. With pieces 1000 wide,
    // 4200 ahead gives -2100, and the remainder is -100.
    boxMapBg.x = (-ahead / 2) % (2 * this.boxMapBg.getChildAt(0).width)
    // The screen's left edge lies at this distance on the map. Taking off the box's own position
    // turns it into the lane's coordinates.
    for (const [i, lane] of this.lanes.entries()) lane.forget(ahead - this.boxRoles.getChildAt(i).x)
    this.updateGate()
  }

  private updateGate(): void {
    const sumEnd = footOn(blockBefore(this.mine.solved) + SUM)
    // Answers are accepted only once the end of the current sum has come in from the right edge of
    // the stage.
    this.subject.canAnswer = this.mine.parent!.x + sumEnd + this.boxMap.x < stage.width
  }

  private showSubject(): void {
    const { solved } = this.mine
    // After the last sum no new one appears, and the child only has to run home.
    if (solved === SUMS) return
    const symbols = this.subject.generateSubject(this.race.subjectIndex, SubjectLevel.EASY)
    this.lanes.at(-1)!.showSum(symbols, blockBefore(solved) + 1)
    // The new sum lies further on, so the gate must be judged again now and not only at the next
    // scroll.
    this.updateGate()
  }

  private onAnswer(value: number, right: boolean): void {
    this.lanes.at(-1)!.showAnswer(value, right)
    if (right) {
      // The answer has to be counted first, because showSubject places the next sum by the number
      // of those solved.
      this.mine.answerRight()
      this.mine.playRightEffect()
      mantle.playSound(`${sounds}/right${this.mine.rightCount}.mp3`, 1)
      this.showSubject()
      return
    }
    this.mine.answerError()
    // Cuts off the sound of an earlier mistake, so that quick wrong answers don't overlap.
    mantle.stopSound(`${sounds}/wrong.mp3`)
    mantle.playSound(`${sounds}/wrong.mp3`, 1)
  }

  private onAnswered(lane: number): void {
    this.lanes[lane]!.growTo(blockBefore(this.roles[lane]!.solved))
  }

  /** Once the first runner is home, the others have ten seconds. */
  private someoneFinished(): void {
    // Later finishers must not start a second countdown.
    if (this.ending) return
    this.ending = true
    this.count(this.imgEndNum, END_TICKS, (number) => (number ? `endNum/${number}` : undefined))
    clock.once(END_TICKS * 1000, this, this.gameEnd)
  }

  // ---- the end

  private gameEnd(): void {
    this.isGameEnd = true
    // Written into the users' data, where the result page and the podium card look up each
    // runner's place.
    for (const [place, { data }] of inOrder(this.roles).entries()) data.clientGameTempRank = place + 1
    for (const role of this.roles) role.gameEnd()
    const won = !!this.mine.data.isFinished
    // Sends nothing if the child hasn't finished, and nothing twice if a result is already under
    // way.
    if (won) this.settled ??= this.sendResultData()
    this.boxEnd.visible = true
    this.imgContinue.skin = `${pictures}/img_result_${won ? 'win' : 'lose'}_continue.png`
    this.playResult(won ? 'win' : 'lost')
  }

  private async playResult(move: string): Promise<void> {
    await played(this.skResult, move)
    this.skResult.play(`${move}_loop`, true)
    this.imgContinue.visible = true
  }

  /** A child keeps its time and its level when they can't be saved. */
  private async sendResultData(): Promise<RaceResult> {
    const { classId, id, gameLevel, gameExperience, needExperience } = this.mine.data
    // A child who leaves with everything solved may not be home yet, so the present moment counts
    // instead. 42,600 ms become 43 seconds.
    const grade = Math.round(((this.mine.finishTime ?? clock.now) - this.startTime) / 1000)
    const passPoint = this.race.subjectIndex + 1
    const rank = inOrder(this.roles).indexOf(this.mine) + 1
    const result = { classId, classUserId: id, grade, passPoint, rank }
    // A failure ends as undefined and not as an error, so the result page can still open.
    const saved = await deliver(() => send<Standing>(PROTO.SEND_PARKOUR_GAME_RESULT, result)).catch(() => undefined)
    // Only marks the next topic as earned; the match page opens it. Passing the topic at index 2
    // gives 3, which is the index of the one after it.
    if (saved && passPoint > Manager.passPoint) Manager.passPointNew = passPoint
    // Later entries win: a saved standing replaces the old one, and the time measured here stands
    // in any case.
    return { gameLevel, gameExperience, needExperience, ...saved?.respData, grade }
  }

  private showResultView(): void {
    // Taps count only once the first animation has played through and the prompt has appeared.
    if (!this.imgContinue.visible) return
    // Only a child who finished has a promised result. The others see the tips first and reach the
    // result page by closing them.
    if (this.settled) {
      this.openResultPanel()
      return
    }
    this.boxEnd.visible = false
    this.boxTips.visible = true
    this.boxTipsInner.ignoreOldTaps()
    popIn(this.boxTipsInner)
  }

  private async openResultPanel(): Promise<void> {
    const { subjectTitle, subjectIndex, dataList: roleDataList } = this.race
    // Waits for a sending that is still under way. Without one the value is undefined, which the
    // result page reads as not finished.
    const result = { subjectTitle, subjectIndex, resultData: await this.settled, roleDataList }
    await switchPage(PAGE_CONFIG.PARKOUR_GAME, PAGE_CONFIG.PARKOUR_GAME_RESULT_PANEL, result)
  }

  private gotoBuy(): void {
    switchPage(PAGE_CONFIG.PARKOUR_GAME, PAGE_CONFIG.MALL_HOME, { from: PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL })
  }

  // ---- a rest

  private onPause(): void {
    clock.paused = true
    this.boxPause.visible = true
  }

  private goOn(): void {
    clock.paused = false
    this.boxPause.visible = false
  }

  private leave(): void {
    this.goOn()
    // a child who has answered everything comes home by itself, and has won
    if (this.mine.solved === SUMS) this.settled ??= this.sendResultData()
    // Doesn't wait for the result, which goes on being sent after the page has been left.
    backTo(PAGE_CONFIG.PARKOUR_GAME, PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL)
  }
}

function popIn(node: Node): void {
  // The countdowns reuse one image, so a running tween is dropped before the node starts again
  // from half its size.
  tween.clear(node)
  node.scale(0.5)
  node.alpha = 0.5
  tween.to(node, { scaleX: 1, scaleY: 1, alpha: 1 }, 500, ease.backOut)
}

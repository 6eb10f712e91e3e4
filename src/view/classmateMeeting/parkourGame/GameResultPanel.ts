/*
 * Presents the outcome of a race and leads on from it. The page data puts the runners on their
 * places by rank and gives the child's own time, while the best time is requested separately and
 * filled in when it arrives. Two panels lie on the page as children: one shows the gain in
 * experience and leads back to the match page, the other is a card with the podium. A missing
 * result means that the child didn't finish, and each step here accepts that.
 */
import { backTo, load, PAGE_CONFIG, PROTO, Switch, send } from '../../../core'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { ClassmateMeetingUserDataManager, type MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { givesWay } from '../givesWay'
import { isMe } from '../people'
import { GameLevelPanel } from './GameLevelPanel'
import { GameSharePanel } from './GameSharePanel'
import { GameResultPanelUI } from './layouts/GameResultPanelUI'
import type { RaceResult } from './RaceResult'
import { CLOSED } from './ShareCard'

/**
 * Ties this page's key to the type of its data within the shared PageParams.
 */
declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PARKOUR_GAME_RESULT_PANEL: Result
  }
}

interface Result {
  subjectTitle: string
  subjectIndex: number
  /** Missing when the child hasn't finished. */
  resultData?: RaceResult
  roleDataList: MeetingClassUser[]
}

/** The prize-giving after a race. */
export class GameResultPanel extends GameResultPanelUI implements IUIPage {
  private readonly expPanel = this.addChild(new GameLevelPanel(() => this.backToMatch()))
  private readonly sharePanel = this.addChild(new GameSharePanel())

  setPageData(resp: ParamRespOpenUI, result: Result): void {
    if (givesWay(this, resp)) return
    this.btnContinue.on('click', this, () => this.expPanel.showOpen(result.resultData))
    this.btnShare.on('click', this, () => this.sharePanel.init(result.roleDataList))
    this.sharePanel.on(CLOSED, this, () => this.boxBtns.ignoreOldTaps())
    this.boxBtnShare.visible = !Switch.SWITCH_PROHIBIT_SHARE
    if (Switch.SWITCH_PROHIBIT_SHARE) this.boxBtnContinue.centerX = 0
    this.initRole(result.roleDataList)
    this.initResult(result)
    // Passes the shared user object itself, still with the standing from before the race. Opening
    // the panel with a result then updates that object.
    this.expPanel.init(ClassmateMeetingUserDataManager.myData)
    this.finishSK.play('stand', true)
    resp.pagePrepared()
  }

  private initRole(users: readonly MeetingClassUser[]): void {
    const figures = [this.role1, this.role2, this.role3, this.role4]
    const stamps = [this.imgUnFinished_1, this.imgUnFinished_2, this.imgUnFinished_3, this.imgUnFinished_4]
    for (const user of users) {
      // Ranks start at 1 and the arrays at 0, so rank 1 stands on role1. The race must have given
      // each user a rank from 1 to 4 by now.
      const place = user.clientGameTempRank! - 1
      const figure = figures[place]!
      figure.init(user)
      stamps[place]!.visible = !user.isFinished
      // There is a single light, which moves to the child's place. At index 0 it lies behind the
      // figure.
      if (isMe(user)) figure.parent!.addChildAt(this.lightForMine, 0)
    }
  }

  private initResult(result: Result): void {
    const { subjectTitle, resultData } = result
    this.txtSubject.text = subjectTitle
    this.txtCurrentScore.text = resultData ? `本次成绩：${resultData.grade}秒` : '未完成'
    this.updateBestGrade(result)
  }

  private async updateBestGrade({ subjectIndex, resultData }: Result): Promise<void> {
    // The topic at index 0 has the id 1 here. A child who didn't finish sends no grade at all,
    // since spreading undefined adds nothing.
    const race = {
      gameConfigId: subjectIndex + 1,
      userId: ClassmateMeetingUserDataManager.myData.id,
      ifSuccess: resultData ? 1 : 0,
      ...(resultData && { grade: resultData.grade }),
    }
    const reply = await load(this, send<number | null>(PROTO.GET_PARKOUR_GAME_BEST_GRADE, race))
    // Without a reply the text stays as it was. A reply with an empty value says that there is no
    // best time yet.
    if (reply) this.txtHistoryBestScore.text = `历史最好成绩：${reply.respData ? `${reply.respData}秒` : '无'}`
  }

  private backToMatch(): void {
    backTo(PAGE_CONFIG.PARKOUR_GAME_RESULT_PANEL, PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL)
  }
}

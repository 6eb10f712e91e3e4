/** What features import: the page table, the shared state and words, and the services that all of them call. */

export { Agreements } from './Agreements'
export { CUtils } from './CUtils'
export { DESIGN, stretch } from './design'
export { ChannelManager } from './family/ChannelManager'
export { E_TYPE_DATA, GlobalDataCenter, type Observer, type Records, thisUser, userId } from './family/GlobalDataCenter'
export type { ActivityRecord, DayTask, RewardItem, SuperReward } from './family/models/ActivityData'
export type { AssetsRecord } from './family/models/Assets'
export type { LoginRecord } from './family/models/LoginData'
export type { SettingRecord } from './family/models/SettingData'
export type { SignDay, UserRecord } from './family/models/UserData'
export { readRecord, writeRecord } from './family/records'
export { refreshAssets } from './family/refreshAssets'
export type { ChapterResource, Course, CourseInfo } from './lessons/CourseUpdater'
export { handBackCourseResult } from './lessons/courseResult'
export { type CallbackConfig, openCourse } from './lessons/openCourse'
export { Activity, type ActivityOpening } from './login/Activity'
export { AutoOpenPage } from './login/AutoOpenPage'
export { channelId, LOGIN_RESULT, MyLogin, saveLogin } from './login/MyLogin'
export { MySign, type SignState } from './login/MySign'
export { PATH_CLEAR_CACHE, TIME } from './notices/NoticeCountDown'
export { NoticeManager } from './notices/NoticeManager'
export { Storage } from './notices/Storage'
export { isCovered, isOpen, isWatched, viewOf } from './pages/isOpen'
export { backTo, closePage, closePages, openCovered, openPage, popUp, switchPage } from './pages/openPage'
export { PAGE_CONFIG, type PageEntry, type PageKey, type PageParams, type PageTable } from './pages/PageConfig'
export {
  type AlertParam,
  type DownloadParam,
  type ShareContent,
  type ShareParam,
  type TipParam,
  type ToastParam,
  type UnlockParam,
  ViewUtil,
} from './pages/ViewUtil'
export { allowMusic } from './phone/allowMusic'
export { BaseUpdater } from './phone/BaseUpdater'
export { CAPTURE_FAILED, Capture, stockPicture } from './phone/Capture'
export { Downloader, type DownloadResult } from './phone/Downloader'
export { EventTrackingManager } from './phone/EventTrackingManager'
export { Share, type ShareReply } from './phone/Share'
export { VideoManager, type VideoRequest } from './phone/VideoManager'
export { askPhone, inTime, logged, pause, picturesInTime } from './promises'
export { Quibo } from './Quibo'
export { Switch } from './Switch'
export { Answers } from './server/Answers'
export { ConfigNet, IServerType } from './server/ConfigNet'
export { PROTO } from './server/paths'
export {
  type Asking,
  agrees,
  anywhere,
  codeOf,
  demand,
  isRefused,
  isTurnedAway,
  load,
  reasonOr,
  refusalOf,
  refusalOr,
  request,
  requestList,
  send,
  TRY_AGAIN,
} from './server/request'
export { DAY, readTime } from './server/serverTime'
export { charactersOf, shorten } from './shorten'
export { TimeLeft } from './TimeLeft'
export * from './vocabulary'

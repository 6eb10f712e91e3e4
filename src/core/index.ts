/** What features import: the page table, the shared state and words, and the services that all of them call. */
export { Activity, type ActivityOpening } from './Activity'
export { Agreements } from './Agreements'
export { Answers } from './Answers'
export { AutoOpenPage } from './AutoOpenPage'
export { allowMusic } from './allowMusic'
export { BaseUpdater } from './BaseUpdater'
export { CAPTURE_FAILED, Capture, stockPicture } from './Capture'
export { ChannelManager } from './ChannelManager'
export { ConfigNet, IServerType } from './ConfigNet'
export type { ChapterResource, Course, CourseInfo } from './CourseUpdater'
export { CUtils } from './CUtils'
export { handBackCourseResult } from './courseResult'
export { Downloader, type DownloadResult } from './Downloader'
export { DESIGN, stretch } from './design'
export { EventTrackingManager } from './EventTrackingManager'
export { E_TYPE_DATA, GlobalDataCenter, type Observer, type Records, thisUser, userId } from './GlobalDataCenter'
export { channelId, LOGIN_RESULT, MyLogin, saveLogin } from './MyLogin'
export { MySign, type SignState } from './MySign'
export type { ActivityRecord, DayTask, RewardItem, SuperReward } from './models/ActivityData'
export type { AssetsRecord } from './models/Assets'
export type { LoginRecord } from './models/LoginData'
export type { SettingRecord } from './models/SettingData'
export type { SignDay, UserRecord } from './models/UserData'
export { PATH_CLEAR_CACHE, TIME } from './NoticeCountDown'
export { NoticeManager } from './NoticeManager'
export { type CallbackConfig, openCourse } from './openCourse'
export { backTo, closePage, closePages, openCovered, openPage, popUp, switchPage } from './openPage'
export { isCovered, isOpen, isWatched, viewOf } from './openPages'
export { PAGE_CONFIG, type PageEntry, type PageKey, type PageParams, type PageTable } from './PageConfig'
export { PROTO } from './paths'
export { askPhone, inTime, logged, pause, picturesInTime } from './promises'
export { Quibo } from './Quibo'
export { readRecord, writeRecord } from './records'
export { refreshAssets } from './refreshAssets'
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
} from './request'
export { Share, type ShareReply } from './Share'
export { Storage } from './Storage'
export { Switch } from './Switch'
export { DAY, readTime } from './serverTime'
export { charactersOf, shorten } from './shorten'
export { TimeLeft } from './TimeLeft'
export { VideoManager, type VideoRequest } from './VideoManager'
export {
  type AlertParam,
  type DownloadParam,
  type ShareContent,
  type ShareParam,
  type TipParam,
  type ToastParam,
  type UnlockParam,
  ViewUtil,
} from './ViewUtil'
export * from './vocabulary'

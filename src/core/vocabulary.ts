// Words shared with the server, the shell and the lesson packages: their values are fixed.

/** The kind of a lesson's section. */
export const COURSE_CODE = {
  SI_WEI_FENG_BAO: 'NORMAL_1',
  ZHI_YONG_TIAO_ZHAN: 'NORMAL_2',
  FAN_ZHUAN_JIANG_TAI: 'NORMAL_3',
  ZONG_JIE_LV_DONG: 'NORMAL_4',
  XUE_XI_BAO_GAO: 'NORMAL_5',
  ZHONG_JIE_QIANG_HUA: 'REVIEW_1',
  DUI_KANG_TIAO_ZHAN: 'REVIEW_2',
  SI_WEI_TUO_ZHAN: 'REVIEW_3',
} as const

export enum COURSE_TYPE {
  /** An ordinary lesson. */
  TYPE_1 = 31,
  /** Versus challenge. */
  TYPE_2 = 32,
  TYPE_3 = 2,
  /** Evaluation. */
  TYPE_EVA = 5,
}

export enum STUDY_TYPE {
  /** Thinking storm. */
  TYPE_1 = 1,
  /** Review of a lesson or of wrong questions. */
  TYPE_2 = 2,
  /** Flip platform. */
  TYPE_3 = 3,
  /** Summary rhythm. */
  TYPE_4 = 4,
  /** Study report. */
  TYPE_5 = 5,
  /** The three challenge levels. */
  TYPE_6 = 6,
  TYPE_7 = 7,
  TYPE_8 = 8,
  /** Summary reinforcement. */
  TYPE_11 = 11,
  /** Versus challenge. */
  TYPE_12 = 12,
  TYPE_13 = 13,
  TYPE_EVA = 10001,
}

export enum STUDY_STATUS {
  /** First study. */
  STATUS_1 = 1,
  /** Finished before. */
  STATUS_2 = 2,
}

export enum REVIEW_TYPE {
  /** Whole lessons. */
  TYPE_1 = 1,
  /** Wrong questions. */
  TYPE_2 = 2,
}

export enum RECOED_EVENT_TYPE {
  /** A review that the server demanded was closed through the parent gate. */
  TYPE_CLOSE_CONSTAINT = 1,
}

/** Folders in the shell's storage. */
export const LOCAL_PATH_ABSLUTE = {
  COURSE: '/course',
  VIDEO: '/video',
  PIRCTURE_BOOK: '/orra/quibo/pictureBook',
} as const

export const DEFAULT_SKIN = {
  COURSE_COVER: 'pages/courseList/image/img_default_cover.png',
  STAR: 'common/image/img_star.png',
  STAR_GRAY: 'common/image/img_star_gray.png',
} as const

export const DEFAULT_SOUND = {
  CLICK: 'common/sound/sound_btnClick.mp3',
} as const

export const DEFAUT_WORD = {
  COURSE_NAME: 'Zorbit爱思考',
  COURSE_DESC:
    '孩子的学习是问题解决的过程，同时建构孩子的数理思维的目的也是促进问题解决。可以说，解决问题是培养数理思维的目的，也是我们学习的目的。',
} as const

export enum SHARE_VIEW_TYPE {
  /** A popup in the middle. */
  TYPE_ALERT = 1,
  /** A strip at the bottom edge. */
  TYPE_BOTTOM = 2,
}

export enum SHARE_CHANNEL {
  WECHAT_FRIEND = 1,
  WECHAT_FRIEND_CIRCLE = 2,
  QQ_FRIEND = 3,
  MATE = 4,
}

export enum SHARE_RETURN_CODE {
  CODE_SUCCESS = 1,
  CODE_FAIL = 2,
  CODE_REJECT = 3,
  CODE_CANCLE = 4,
}

/** Store channels as the shell names them, with the ids that requests carry. */
export const CHANNELS: Readonly<Record<string, number>> = {
  IOS: 1,
  HUAWEI: 2,
  OPPO: 3,
  VIVO: 4,
  XIAOMI: 5,
  Lenovo: 6,
  KUPAI: 7,
  MEIZU: 8,
  YINGYONGBAO: 9,
  '360': 10,
  '9YOU': 11,
  GUANFANGBAN: 12,
}

/** Views that the shell draws itself. */
export const CONFIG_NATIVE_VIEW = {
  VIEW_ZONGJIELVDONG: 'zongjielvdong_complete_view',
  VIEW_ZHUANTICEPING_REPORT_RADAR: 'zhuanticeping_report_radar_view',
} as const

/** Replies to "storage" and "pay". */
export enum CODE {
  SUCCESS = 1,
  FAIL = 2,
}

/** How far a download is. */
export enum ACTION_BACK {
  START = 1,
  PROGRESS = 2,
  COMPLETE = 3,
  ERROR_DOWNLOAD = 4,
  ERROR_UPZIP = 5,
  ERROR_MD5 = 6,
}

/** Where the shell keeps which resource modules are installed. */
export const RES_CACHE_KEY = 'quibo_orra_res'

/** The app's own events on the bus; none carries anything. */
export const EVENT_NAME = {
  OPENNING_VIDEO_END: 'openningVideoEnd',
  FRESH_COURSE: 'freshCourse',
  FRESH_COURSELIST: 'freshCouseList',
  FRESH_WRONG_SUBJECT_LIST: 'freshWrongSubjectList',
  FRSH_PICTURE_BOOK_HOME: 'freshPictureBookHome',
  FREHS_ME_HOME: 'freshMeHome',
  BACK_GROUND: 'backGround',
  FRONT_GROUND: 'frontGround',
  SIGN: 'sign',
} as const

/** The shell has shown or taken away its cover between two pages. */
export const CROSS_RESULT = 'native_msg_crossResult'
/** What the shell plays has ended, or could not be played. */
export const MEDIA_RESULT = 'native_msg_mediaResult'

/** First year that the registration offers for a birthday. */
export const START_YEAR = 2000

/** Names that the registration offers. */
export const PERSON_NAME = [
  '小太阳',
  '小星星',
  '小月亮',
  '小云朵',
  '小熊猫',
  '小海豚',
  '小松鼠',
  '小刺猬',
  '小蜜蜂',
  '小火箭',
  '小苹果',
  '小柠檬',
] as const

export enum CONST_ORDERTYPE {
  /** Lessons and the like. */
  VIRTUAL = 1,
  /** Comes in a parcel. */
  ENTITY = 2,
}

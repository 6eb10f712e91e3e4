import type { Node } from '../../engine'

/** Which need an item meets. */
export enum EQUIPMENT_TYPE {
  SHAOSHUI = 1,
  SHACHONG,
  SHIFEI,
  SHUIGUO,
  SHUCAI,
  YINLIAO,
  XIZAO,
  SHUAYA,
  XITOU,
}

/** The pet's tasks. Each number is one above that of the need that the task is about. */
export enum TASKID_TYPE {
  SHAOSHUI = 2,
  SHACHONG,
  SHIFEI,
  SHUIGUO,
  SHUCAI,
  YINLIAO,
  XIZAO,
  SHUAYA,
  XITOU,
}

/** What the pet says of each task. */
export const TAKL_TYPE: Readonly<Record<number, string>> = {
  [TASKID_TYPE.SHAOSHUI]: '精灵叶子都发黄了，快给精灵浇水吧！',
  [TASKID_TYPE.SHACHONG]: '精灵周围有虫子，快使用杀虫剂除虫！',
  [TASKID_TYPE.SHIFEI]: '精灵需要施肥了，快给精灵施肥吧！',
  [TASKID_TYPE.SHUIGUO]: '精灵想吃水果了，给精灵喂食水果吧！',
  [TASKID_TYPE.SHUCAI]: '精灵想吃蔬菜了，给精灵喂食蔬菜吧！',
  [TASKID_TYPE.YINLIAO]: '精灵口渴了，给精灵喝个饮料吧！',
  [TASKID_TYPE.XIZAO]: '精灵身上好脏啊，给精灵洗个澡吧！',
  [TASKID_TYPE.SHUAYA]: '精灵嘴巴好脏啊，快给精灵刷牙吧！',
  [TASKID_TYPE.XITOU]: '精灵头发脏了，快给精灵洗头吧！',
}

/** What follows when a talk is confirmed: the lucky star, or a game in the arena. */
export enum TASK_UI_TYPE {
  LUNCKYSTART = 1,
  JINGJICHANG,
}

/** How a talk is closed: "好的", an arrow with a tap anywhere, "挑战". */
export enum TASK_BTN_TYPE {
  HAODE = 1,
  SANJIAO,
  TIAOZHAN,
}

export enum REWORD_TYPE {
  EXPERIENCE = 'experience',
  GOLD = 'gold',
}

export enum EQUIPMENTTYPE {
  FOOD = 1,
  CLEAN,
}

// Events on the app's bus. Those of sudoku stand with its boards.

/** The child has tapped the bubble that shows what the pet needs. */
export const EVENT_QIPAO = 'event_qipao'
/** The child has got items. */
export const UPDATEDAOJU = 'UPDATEDAOJU'
/** The menu's mascot hides while a talk shows it, and comes back afterwards. */
export const EVENT_PIMMOSHOW = 'EVENT_PIMMOSHOW'
export const EVENT_WATCH_UPDATE_LIST = 'EVENT_WATCH_UPDATE_LIST'
export const EVENT_WATCH_GAME_ANI_COMPLETE = 'EVENT_WATCH_GAME_ANI_COMPLETE'
export const EVENT_WATCH_GAME_JUDGE = 'EVENT_WATCH_GAME_JUDGE'
export const EVENT_WATCH_GAME_NEXT = 'EVENT_WATCH_GAME_NEXT'

// On the way to a new seed.

export const UPDATE_MAP = 'update_map'
/** The child has tapped a lesson. */
export const SPIRIT_MOVE_START = 'move_start'
export const SPIRIT_MOVE_ONCE = 'move_once'
export const SPIRIT_MOVE_COMPLETE = 'move_complete'
/** The seed leaves its box. */
export const PLAY_SHOW_SEED = 'play_show_seed'

// Calculation.

/** A question was answered. */
export const EVENT_CALCULATE_ANSWER = 'calculate_answer'
/** The verdict has been seen. */
export const EVENT_RESUME_TIMER = 'event_resume_timer'

declare module '../../bridge/eventBus' {
  interface BusEvents {
    /** The need's number. */
    [EVENT_QIPAO]: number
    [EVENT_PIMMOSHOW]: boolean
    /** Whether the answer was right, as in the next three. */
    [EVENT_WATCH_GAME_JUDGE]: boolean
    [EVENT_WATCH_GAME_NEXT]: boolean
    [EVENT_CALCULATE_ANSWER]: boolean
    [EVENT_RESUME_TIMER]: boolean
    /** The lesson's place on the path, as in the next. */
    [SPIRIT_MOVE_START]: number
    [SPIRIT_MOVE_ONCE]: number
    /** The box. */
    [PLAY_SHOW_SEED]: Node
  }
}

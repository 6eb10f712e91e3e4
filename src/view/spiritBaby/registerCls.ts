/*
 * Ties page names to their classes, so that pages of the pet and the arena can be looked up by
 * name. Loading the module runs the bare imports, which bring in what layouts mention only as a
 * string, such as the runtime win_runTime; nothing here uses them by a binding, so they look idle
 * but must stay. The pages themselves are handed over only when registerCls is called. A new page
 * needs both its import and an entry in the table.
 */
import { pages } from '../../core/pages/pageClasses'
import type { Class } from '../../engine'
import { AdvanceTestMap1UI, AdvanceTestMap2UI } from './advanceTest/layouts/AdvanceTestMapUI'
import { calculate } from './arena/calculate/calculate'
import { calculate_feedback_win } from './arena/calculate/calculate_feedback_win'
import { calculate_game_select } from './arena/calculate/calculate_game_select'
import { modes } from './arena/calculate/modes'
import { new_pkmain } from './arena/new_pkmain'
import { pk_main_help } from './arena/pk_main_help'
import { pk_settle } from './arena/pk_settle'
import { reset_tip } from './arena/sudoku/reset_tip'
import { sodu_game_close } from './arena/sudoku/sodu_game_close'
import { soduku_control } from './arena/sudoku/soduku_control'
import { sudo_feedback_win } from './arena/sudoku/sudo_feedback_win'
import { sudoku_game_select } from './arena/sudoku/sudoku_game_select'
import { difficult_select } from './arena/watch_game/difficult_select'
import { game_1 } from './arena/watch_game/game_1'
import { game_2 } from './arena/watch_game/game_2'
import { game_3 } from './arena/watch_game/game_3'
import { game_4 } from './arena/watch_game/game_4'
import { game_5 } from './arena/watch_game/game_5'
import { game_6 } from './arena/watch_game/game_6'
import { game_7 } from './arena/watch_game/game_7'
import { game_8 } from './arena/watch_game/game_8'
import { game_9 } from './arena/watch_game/game_9'
import { game_10 } from './arena/watch_game/game_10'
import { game_11 } from './arena/watch_game/game_11'
import { game_12 } from './arena/watch_game/game_12'
import { game_13 } from './arena/watch_game/game_13'
import { game_14 } from './arena/watch_game/game_14'
import { game_15 } from './arena/watch_game/game_15'
import { game_16 } from './arena/watch_game/game_16'
import { game_17 } from './arena/watch_game/game_17'
import { game_18 } from './arena/watch_game/game_18'
import { game_19 } from './arena/watch_game/game_19'
import { game_20 } from './arena/watch_game/game_20'
import { PictureBookPanel } from './taskSystem/PictureBookPanel'
import { pkGameClose } from './taskSystem/pkGameClose'
import { pkMainReward } from './taskSystem/pkMainReward'
import { SpiritLuckyStar } from './taskSystem/SpiritLuckyStar'
import { SpiritReword } from './taskSystem/SpiritReword'
import { SpiritTalk } from './taskSystem/SpiritTalk'
import { SpiritTaskPanel } from './taskSystem/SpiritTaskPanel'
import { SpirteGetItems } from './taskSystem/SpirteGetItems'
import { cleanMode } from './tbSprite/cleanMode'
import { EatMode } from './tbSprite/EatMode'
import { mainSprite } from './tbSprite/mainSprite'
import { tbOne } from './tbSprite/tbOne'
import { upgradeWay } from './tbSprite/upgradeWay'

// what layouts build by name
import '../mini_game'
import '../mini_game/win_runTime'
import './advanceTest/map_ani'
import './annularPro'
import './arena/sudoku/boards'
import './BreathingAui'
import './taskSystem/layouts/SpiritUpgradeUI'
import './tbSprite/MenuMode'

/** Pages of the pet and the arena by name. */
const ready: Record<string, Class> = {
  AdvanceTestMap1: AdvanceTestMap1UI,
  AdvanceTestMap2: AdvanceTestMap2UI,
  tbOne,
  mainSprite,
  cleanMode,
  EatMode,
  upgradeWay,
  SpiritTaskPanel,
  SpiritReword,
  SpiritTalk,
  SpiritLuckyStar,
  PictureBookPanel,
  new_pkmain,
  calculate,
  calculate_feedback_win,
  calculate_game_select,
  ...modes,
  difficult_select,
  pk_settle,
  SpirteGetItems,
  pk_main_help,
  pkMainReward,
  pkGameClose,
  sudoku_game_select,
  soduku_control,
  sudo_feedback_win,
  reset_tip,
  sodu_game_close,
  game_1,
  game_2,
  game_3,
  game_4,
  game_5,
  game_6,
  game_7,
  game_10,
  game_11,
  game_14,
  game_16,
  game_17,
  game_18,
  game_20,
  game_19,
  game_15,
  game_13,
  game_12,
  game_9,
  game_8,
}

/**
 * Loading this module is not enough: until this call, the table's names have not been passed on to
 * pages. Call it before a page of the pet or the arena is opened by its name.
 */
export function registerCls(): void {
  // The key is the name that counts, not the class's own: AdvanceTestMap1 stands for what is
  // imported as AdvanceTestMap1UI. Most entries are shorthand, so renaming such an import also
  // renames its page, and code that opens it by the old name would miss it. The entries of modes
  // are spread in among the others; should a name occur twice, the later entry wins and the class
  // before it is never registered.
  for (const [name, cls] of Object.entries(ready)) pages.register(name, cls)
}

/*
 * Names the pet's pages and holds the table through which other code opens them. The list of keys
 * is the source of the `PageKey` type, and the table starts with that list alone; its entries are
 * added to the same object later, so importers keep one reference and must read an entry at the
 * time of use. Two entries for pages of the app itself stand beside it, ready from the start.
 */
import type { PageEntry, PageParams, PageTable } from '../../core'
import { E_UI_TYPE, type ParamReqOpenUI } from '../../framework'

/**
 * Keeps the literal types, so `numbered('GAME_', 7, 8)` gives `GAME_7` and `GAME_8` as keys rather
 * than mere strings.
 */
const numbered = <Name extends string, Number extends number>(name: Name, ...numbers: Number[]) =>
  numbers.map((number) => `${name}${number}` as const)

const CONFIG_KEYS = [
  'SPIRIT_BABY_TASK_PANEL',
  'SPIRIT_BABY_REWORD',
  'MAINSPRITE',
  'TBONE',
  'CLEAN',
  'EATMODE',
  'SPIRITTALK',
  'SPIRITLUCKYSTAR',
  'PICTUREBOOKPANEL',
  'ADVANCE_TEST_MAP_1',
  'ADVANCE_TEST_MAP_2',
  'NEW_PKMAIN',
  'DIFFICULT_SELECT',
  'GAME_4',
  'GAME_5',
  'GAME_3',
  'GAME_2',
  'GAME_1',
  'GAME_6',
  'PK_SETTLE',
  'SPIRTEGETITEMS',
  'PK_MAIN_HELP',
  'PKMAINREWARD',
  'PKGAMECLOSE',
  ...numbered('GAME_', 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20),
  'CALCULATE',
  'GAMEMODE1_2',
  'GAMEMODE1_1',
  'GAMEMODE1_3',
  ...numbered('GAMEMODE2_', 1, 2, 3, 4),
  ...numbered('GAMEMODE3_', 1, 2, 3),
  ...numbered('GAMEMODE4_', 1, 2, 3, 4),
  ...numbered('GAMEMODE5_', 1, 2, 3),
  ...numbered('GAMEMODE6_', 1, 2, 3),
  ...numbered('GAMEMODE7_', 1, 2, 3),
  ...numbered('GAMEMODE8_', 1, 2),
  ...numbered('GAMEMODE9_', 1, 2),
  'SODUKU_CONTROL',
  'SODU_GAME_CLOSE',
  'SUDOKU_GAME_SELECT',
  'CALCULATE_GAME_SELECT',
  'UPGRADE_WAY',
] as const

export type PageKey = (typeof CONFIG_KEYS)[number]

/** The pet's own page table, filled when its module starts. */
type Table = PageTable<PageKey> & { CONFIG_KEYS: readonly PageKey[] }
/**
 * The cast promises entries that are not there yet: `PageConfig.TBONE` is undefined until the
 * table has been filled.
 */
export const PageConfig = { CONFIG_KEYS } as Partial<Table> as Table

// The app's own pages that lead here and back.

const expand = 'pages/expand/expandHome/image'
export const ExpandHomeConfig: ParamReqOpenUI = {
  model: 'expand',
  page: 'ExpandHome',
  type: E_UI_TYPE.LAYER_2,
  atlas: [`res/atlas/${expand}.atlas`],
  image: [0, 1, 2, 3, 4].map((number) => `${expand}/bg${number}.jpg`),
}

const books = 'pages/expand/pictureBook/pictureBookHome/image'
export const PictureBookHomeConfig: PageEntry<PageParams['PICTURE_BOOK_HOME']> = {
  model: 'expand.pictureBook',
  page: 'PictureBookHome',
  type: E_UI_TYPE.LAYER_2,
  atlas: [`res/atlas/${books}.atlas`],
  image: [`${books}/img_bg.jpg`, `${books}/img_sun.png`, `${books}/img_sun_half.png`],
}

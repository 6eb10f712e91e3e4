/*
 * Keeps the sudoku puzzles in one shared instance and picks a random one that fits a level.
 * `checkIsLoadConfig` has to come first: it downloads the list if need be and then announces the
 * start by an event, and the two getters draw from the lists it has filled. Both kinds of download
 * go through the private `load`, which either tries again or falls back on the puzzles already in
 * memory.
 */
import { Brio, readLocalData } from '../../../../bridge'
import { inTime } from '../../../../core'
import { oneOf } from '../../../../core/random'
import { loader } from '../../../../engine'
import { mantle } from '../../../../framework'
import { E_NEW_SUDOKU_TYPE, EVENT_START_GAME } from './constants'
import { type PuzzleRecord, readStandard, readVariant, type sudoNode } from './puzzles'

const { OLDSUDO } = E_NEW_SUDOKU_TYPE

const sudoConfigUrlObj: Record<string, string> = {
  sawtooth: 'config/sawtooth.json',
  killer: 'config/killer.json',
  necklace: 'config/necklace.json',
  inequality: 'config/inequality.json',
  diagonal: 'config/diagonal.json',
  oddeven: 'config/oddeven.json',
  [OLDSUDO]: 'config/oldSudo.json',
}

const RETRIES = 2
/** How long a level waits for new puzzles where older ones are there. */
const PATIENCE = 5000

/**
 * The default covers a variant that has no list yet, so the caller gets null and not an error.
 */
const draw = (puzzles: sudoNode[] = [], type: number, rank: number): sudoNode | null => {
  const fitting = puzzles.filter((it) => it.type === type && it.rank === rank)
  return fitting.length ? oneOf(fitting) : null
}

/** All sudoku puzzles, for the whole run of the app. */
export class CSudoInfo {
  private static instance?: CSudoInfo
  static getInstance(): CSudoInfo {
    CSudoInfo.instance ??= new CSudoInfo()
    return CSudoInfo.instance
  }

  /** By variant. */
  mSoduku: Record<string, sudoNode[]> = {}
  mOldSoduku: sudoNode[] = []
  private latest = {}

  getConfigUrl(variant: string): string | undefined {
    return sudoConfigUrlObj[variant]
  }

  /** Tells by `EVENT_START_GAME` once the puzzles are there; rejects when they can't be had. Only the latest check counts. */
  async checkIsLoadConfig(variant: string, standard: boolean): Promise<void> {
    // A fresh object is this call's mark. If another call starts during the awaits below, `latest`
    // holds a different object and this call ends without the event, though the puzzles it loaded
    // are kept.
    const check = {}
    this.latest = check
    const key = standard ? OLDSUDO : variant
    const value = this.getConfigUrl(key)
    if (!value) throw new Error(`no sudoku puzzles for ${variant}`)
    const stored = await readLocalData(key)
    // Standard puzzles are loaded on each check; a variant only when the saved path differs or its
    // list isn't in memory, as after a restart.
    if (standard || stored !== value || !this.mSoduku[key]) {
      // Not awaited: a failed save is only logged and doesn't hold up the level.
      mantle.saveJsonDataToHardDisk({ key, value }).catch(console.error)
      await (standard ? this.loadOldConfig() : this.loadConfig(value, variant))
    }
    if (check === this.latest) Brio.eventBus.event(EVENT_START_GAME)
  }

  async loadOldConfig(): Promise<void> {
    const records = await this.load(sudoConfigUrlObj[OLDSUDO]!, this.mOldSoduku.length > 0)
    if (records) this.mOldSoduku = records.map(readStandard)
  }

  async loadConfig(url: string, variant: string): Promise<void> {
    const records = await this.load(url, !!this.mSoduku[variant])
    if (records) this.mSoduku[variant] = records.map((record) => readVariant(variant, record))
  }

  getSudoFun(variant: string, rank: number, size: number): sudoNode | null {
    // The size is compared with the puzzle's `type` field.
    const puzzle = draw(this.mSoduku[variant], size, rank)
    const log = mantle.getLogger()
    if (puzzle) {
      log.info('当前关卡数独类型为{0}，困难等级为{1}，阶为{2}的关卡,编号为{3}', variant, rank, size, puzzle.id)
    } else log.warn('不存在数独类型为{0}，困难等级为{1}，阶为{2}的关卡', variant, rank, size)
    return puzzle
  }

  getOldSudoFun(sizeCode: number, rank: number): sudoNode | null {
    const puzzle = draw(this.mOldSoduku, sizeCode, rank)
    if (!puzzle) mantle.getLogger().warn('不存在旧版数独类型，困难等级为{0}，阶为{1}的关卡', rank, sizeCode)
    return puzzle
  }

  /** Null when the new puzzles don't come, and those of an earlier load have to do. */
  private async load(url: string, hasOlder: boolean): Promise<PuzzleRecord[] | null> {
    // Without older puzzles an empty answer is asked for again, three tries in all. With older
    // ones the first empty or late answer ends the loop.
    for (let tries = 0; tries <= RETRIES; tries++) {
      const loading = loader.load<PuzzleRecord[]>(url, { fresh: true })
      // Also runs for a download that finishes after the wait below was given up.
      loading.then(() => loader.clear(url))
      const records = await (hasOlder ? inTime(PATIENCE, loading) : loading)
      if (records) return records
      if (hasOlder) {
        mantle.getLogger().warn('数独配置下载失败，使用旧的配置')
        return null
      }
    }
    throw new Error(`no sudoku puzzles under ${url}`)
  }
}

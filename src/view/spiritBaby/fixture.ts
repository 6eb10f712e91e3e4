import { vi } from 'vitest'
import { engine } from '../../core/fixture'
import { prepare } from '../../core/pageFixture'
import { quibo } from '../../core/quiboApi'
import { type Image, type Label, loader, type Node } from '../../engine'
import { tap } from '../../engine/display/testing'
import { Global, type TaskInfo } from './Global'
import { SpiritBaby } from './SpiritBaby'

/** Starts the pet's module, for a child whom the server has never seen. */
export async function startPet(): Promise<void> {
  await prepare()
  await loader.load(SpiritBaby.instance.pageConfigResUrl)
  await quibo.init(SpiritBaby.instance)
  Global.belongTo(crypto.randomUUID())
}

/** Taps "back". The next page opens or fails only when the test says so. */
export function leaveSlowly({ btnBreak }: { btnBreak: Node }): { load: () => void; fail: () => void } {
  let [load, fail] = [() => {}, () => {}]
  const pictures = new Promise<void>((resolve, reject) => {
    load = resolve
    fail = () => reject(new Error('expected here'))
  })
  vi.spyOn(engine, 'loadPictures').mockReturnValueOnce(pictures)
  tap(btnBreak)
  return { load, fail }
}

/** A pet as the server tells of it, with its tasks. */
export const petAt = (level: number, tasks: Partial<TaskInfo>[] = [], more: object = {}) => ({
  spriteInfo: {
    spriteId: 7,
    level,
    experience: level * 100 - 50,
    ifFinish: false,
    spriteLevel: { level, minExperience: level * 100 - 100, maxExperience: level * 100 },
    ...more,
  },
  taskInfoList: tasks.map((task, i) => ({ isFinish: false, isShow: i === 0, equipments: '', ...task })),
  userAssets: { golds: 5, spriteSeedCount: 0 },
  finishMsg: '',
  dailyRounds: 0,
})

const signs: Record<string, string> = {
  img_xinxin: '♥',
  xin: '♥',
  img_heart: '♥',
  img_xinxi_h: '♡',
  kongxin: '♡',
  img_heart2: '♡',
  level_light: '★',
  lock: 'locked',
  img_lock: 'locked',
  level_lock: 'locked',
  pk_pic_1: '1st',
  pk_pic_2: '2nd',
  pk_pic_3: '3rd',
}

/** What a level, a card or a row of the ranking tells: hearts, lock, medals and texts, as far as they are seen. */
export function look(part: Node): string {
  const { visible, alpha, children, skin, text } = part as Image & Label
  if (!visible || !alpha) return ''
  const picture = /(\w+)\.png$/.exec(skin ?? '')?.[1] ?? ''
  return [signs[picture], text, ...children.map(look)].join('')
}

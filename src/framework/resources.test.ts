/*
 * Checks, by the engine's record of loads and frees, when shared files and atlases are given up,
 * and how two texture snapshots are compared. Each test gets a fresh engine, and all log levels
 * write into one list.
 */
import { beforeEach, expect, test } from 'vitest'
import { norvane } from '../bridge'
import { mantle } from '.'
import { Engine } from './fixture'
import { slots } from './slots'

const { CAtlasManager, CTempletManager } = mantle
const lines: unknown[] = []
let engine: Engine

beforeEach(() => {
  const write = (line: unknown) => lines.push(line)
  slots.logger = { debug: write, info: write, warn: write, error: write, sdk: write }
  engine = new Engine()
  slots.engine = engine
  lines.length = 0
})

test('a shared file is freed with its last reference, also when its manager was disposed before', async () => {
  const map = new CTempletManager()
  expect(map.get('a.sk', false)).toBeUndefined()
  const one = map.get('a.sk')!
  const two = map.get('a.sk', false)!
  expect([one.obj === two.obj, map.size]).toEqual([true, 1])
  engine.broken.add('a.sk')
  await expect(one.obj.setData('a.sk').load()).rejects.toThrow('no a.sk')
  engine.broken.clear()
  // The failed load left no promise behind, so this one asks the engine again; the second finds
  // the file loaded.
  expect([await one.obj.load(), await one.obj.load()]).toEqual(['a.sk', 'a.sk'])
  one.dispose()
  // Disposing the same reference twice must count once, or `two` would lose the file.
  one.dispose()
  map.dispose()
  expect([map.get('a.sk'), engine.done.at(-1)]).toEqual([undefined, 'load a.sk'])
  two.dispose()
  expect(engine.done).toEqual(['load a.sk', 'load a.sk', 'free a.sk'])
})

test('an atlas offers its slices while it is loaded', async () => {
  const atlases = new CAtlasManager()
  const atlas = atlases.get('x')!
  expect(atlases.getImageInAtlas('x/a.png')).toBeUndefined()
  await atlas.obj.setData('x').load()
  const slice = atlases.getImageInAtlas('x/a.png')!
  norvane.IS_CHECK_PAGE_TEXUTRE_LEAK = true
  // Only this use is counted by address, as the check is on, but both raise the total to 2. Once
  // `slice` goes, 1 is left, which the forced unload reports along with b.png.
  atlases.getImageInAtlas('x/b.png')
  norvane.IS_CHECK_PAGE_TEXUTRE_LEAK = false
  expect(atlas.obj.getUserCount()).toBe(2)
  slice.dispose()
  atlas.dispose()
  expect(lines).toEqual(['图集x还被占用[1], 强制卸载, 请检查页面是否释放', 'x/b.png还有1个引用'])
  expect([engine.done.at(-1), atlases.getImageInAtlas('x/a.png')]).toEqual(['free x', undefined])
})

test('two snapshots tell which textures stayed', () => {
  const texture = (url: string, count: number) => ({ url, width: 1, height: 1, ram: 10, count })
  const shots = [
    [texture('same', 1), texture('more', 1), texture('gone', 1)],
    [texture('same', 1), texture('more', 4), texture('new', 2)],
  ]
  // `start` takes the first list and `end` the second. 'more' grew by 4 - 1 = 3 uses, so its ram
  // is 3 * 10 = 30; 'same' is in neither result.
  const tool = new mantle.debug.CCaptureTexture(() => ({ list: shots.shift()! })).start().end()
  expect(tool.diff()).toEqual({
    more: [{ ...texture('more', 3), ram: 30 }, texture('new', 2)],
    less: [texture('gone', 1)],
  })
})

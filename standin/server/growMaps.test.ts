/*
 * Plays through both maps over HTTP as one child with a random login, and checks that hearts,
 * boxes and map changes open levels in the right order. The steps share that child's state, so
 * their order matters.
 */
import { expect, test } from 'vitest'

const Authorization = `login-${crypto.randomUUID()}`
const ask = async (path: string, data = {}) => {
  const init = { method: 'POST', headers: { Authorization }, body: JSON.stringify(data) }
  return (await (await fetch(`/business/v1/park/gameGrow/${path}`, init)).json()).data
}
/** As the app does it: a map that has no lessons yet is unlocked first. */
const progress = async (): Promise<{ mapCode: string; levels: { id: number; status: number }[] }> => {
  const map = await ask('getGameGrowProgress')
  if (map) return map
  await ask('homework/unLockGrowUserLevel/true')
  return ask('getGameGrowProgress')
}

test('a lesson stays open until all its hearts are won, and after the last map the first one has new lessons', async () => {
  expect(await ask('getGameGrowHome')).toBeNull()
  const { levels } = await progress()
  const [first] = levels
  // Status 1 is short of a pass, so the level keeps its heart but opens nothing.
  await ask('homework/playEnd', { id: first!.id, bestMark: 1, status: 1 })
  expect((await progress()).levels[0]).toMatchObject({ status: 1, bestMark: 1 })
  const seen: string[] = []
  for (let map = 0; map < 2; map++) {
    expect(await ask('homework/nextMap')).toBe(false)
    for (let level = 1; level <= 8; level++) {
      const { id } = (await progress()).levels.at(-1)!
      await ask('homework/playEnd', { id, bestMark: 3, status: 2 })
      // An even level opens the next one only through its box; without this call the loop would go
      // on replaying the same level.
      if (level % 2 === 0) await ask('homework/getReward', { id })
    }
    expect(await ask('homework/nextMap')).toBe(true)
    seen.push((await progress()).mapCode)
  }
  expect([seen, await ask('getGameGrowHome')]).toEqual([['2', '1'], { mapCode: '1' }])
  const again = (await progress()).levels
  expect(again.map(({ status }) => status)).toEqual([0])
  // The map code is 1 again, but the map counter has reached 2, so the ids begin at 301 instead of
  // 101.
  expect(again[0]!.id).not.toBe(first!.id)
})

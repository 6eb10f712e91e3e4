import { expect, test } from 'vitest'
import { sortOut } from './real'

const atlas = (...names: string[]) => ({
  frames: Object.fromEntries(names.map((name) => [name, {}])),
  meta: { prefix: 'a/' },
})

test("an operator's file counts by the name that the app asks for, whatever the lists of other releases say", () => {
  const files = {
    'version.json': { 'x/a.atlas': 'x/a-2.atlas', 'a/bg.jpg': 'a/bg-2.jpg', 'a/gone.png': 'a/gone-2.png' },
    'fileconfig.json': { 'x/a.atlas': ['a/old.png'] },
    'x/a-1.atlas': atlas('old.png', 'both.png'),
    'x/a-2.atlas': atlas('new.png', 'both.png'),
    'a/bg-2.jpg': '',
    'a/single.png': '',
  }
  const { versions, atlases, has } = sortOut(new Set(Object.keys(files)), (file) => files[file as keyof typeof files])
  expect(versions).toEqual({ 'x/a.atlas': 'x/a-2.atlas', 'a/bg.jpg': 'a/bg-2.jpg' })
  // of two the app takes the last one
  expect(Object.entries(atlases)).toEqual([
    ['x/a-1.atlas', ['a/old.png', 'a/both.png']],
    ['x/a.atlas', ['a/new.png', 'a/both.png']],
  ])
  const asked = ['x/a.atlas', 'a/bg.jpg', 'a/single.png', 'a/new.png', 'a/gone.png', 'a/drawn.png']
  expect(asked.filter(has)).toEqual(['x/a.atlas', 'a/bg.jpg', 'a/single.png', 'a/new.png'])
})

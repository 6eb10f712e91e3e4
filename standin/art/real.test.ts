/*
 * Checks sortOut on a made-up set of files: which versions, atlas pictures and paths count, and
 * that an unreadable atlas throws an error with its path. The helper sort hands over the file
 * names, a reader and three asked atlases, so nothing is read from disk.
 */
import { expect, test } from 'vitest'
import { sortOut } from './real'

const atlas = (...names: string[]) => ({
  frames: Object.fromEntries(names.map((name) => [name, {}])),
  meta: { image: 'sheet.png', prefix: 'a/' },
})

/**
 * Strings are handed over as they stand, so a test can pass broken JSON. Other values become JSON
 * behind a byte order mark, which sortOut has to strip before it parses.
 */
const sort = (files: Record<string, unknown>) =>
  sortOut(
    new Set(Object.keys(files)),
    (file) => (typeof files[file] === 'string' ? files[file] : `\uFEFF${JSON.stringify(files[file])}`),
    ['x/a.atlas', 'x/b.atlas', 'y/b.atlas'],
  )

test("an operator's file counts by the name that the app asks for, whatever lies beside it", () => {
  const { versions, atlases, has } = sort({
    'version.json': {
      'x/a.atlas': 'x/a-2.atlas',
      'a/bg.jpg': 'a/bg-2.jpg',
      'a/gone.png': 'a/gone-2.png',
      'a/far.mp3': 'a/far-2.mp3',
    },
    'fileconfig.json': { 'x/a.atlas': ['a/old.png'] },
    // none of these counts: files of the last release, of a Mac and of the older pet
    'x/a-1.atlas': atlas('old.png'),
    'x/._a.atlas': 'Mac OS X',
    'bin/x/a.atlas': atlas('old.png'),
    'x/a-2.atlas': atlas('new.png'),
    'x/sheet.png': '',
    // its sheet is missing
    'y/b.atlas': atlas('lost.png'),
    'a/bg-2.jpg': '',
    'a/single.png': '',
  })
  // sounds may lie on the server alone
  expect(versions).toEqual({ 'x/a.atlas': 'x/a-2.atlas', 'a/bg.jpg': 'a/bg-2.jpg', 'a/far.mp3': 'a/far-2.mp3' })
  // The content comes from x/a-2.atlas but is listed under x/a.atlas, and the prefix turns new.png
  // into a/new.png.
  expect(atlases).toEqual({ 'x/a.atlas': ['a/new.png'] })
  const there = ['x/a.atlas', 'a/bg.jpg', 'a/single.png', 'a/new.png']
  expect([...there, 'y/b.atlas', 'a/lost.png', 'a/gone.png', 'a/old.png', 'a/drawn.png'].filter(has)).toEqual(there)
})

test('a file that was copied in part is named', () => {
  expect(() => sort({ 'x/b.atlas': '{"frames":{"one' })).toThrow("public/x/b.atlas can't be read")
})

/*
 * Runs atlasOf on three mocked squares, with and without a real file for the first.
 */
import { expect, test, vi } from 'vitest'
import { atlasOf } from './atlas'

vi.mock('./kit', () => ({ BLEED: 1, picture: () => undefined, prefixIds: () => '' }))
vi.mock('./catalogue', () => {
  const square = { width: 10, height: 10, svg: '' }
  return { picturesIn: () => ({ 'a.png': square, 'b.png': square, 'c.png': square }) }
})

test('a sheet that the operator has painted over still fits when one of its pictures gets a file of its own', () => {
  const framesWith = (file?: string) =>
    atlasOf('x', { versions: {}, atlases: {}, has: (path) => path === file }).atlas.frames
  // The squares lie at (0,0), (12,0) and (0,12); packing without a.png would move b.png to (0,0)
  // and break the equality.
  const { 'a.png': first, ...others } = framesWith()
  expect(first).toBeDefined()
  expect(framesWith('x/a.png')).toEqual(others)
})

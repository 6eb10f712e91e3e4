import { expect, test } from 'vitest'
import { loader } from './loader'

test('the file names of a release come past the cache, which may hold those of the last one', async () => {
  loader.basePath = '/'
  await loader.enableVersions('version.json')
  const asked = performance.getEntriesByType('resource').map(({ name }) => new URL(name))
  const times = asked.filter(({ pathname }) => pathname === '/version.json').map(({ search }) => search)
  expect(times).toEqual([expect.stringMatching(/^\?t=\d+$/)])
})

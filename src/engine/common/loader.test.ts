/*
 * Loads a version list, then reads in the browser's own record of fetches that it was asked for
 * once, with a time in the query.
 */
import { expect, test } from 'vitest'
import { loader } from './loader'

test('the list of file names is fetched past the cache, which may hold that of an older release', async () => {
  loader.basePath = '/'
  await loader.enableVersions('version.json')
  const asked = performance.getEntriesByType('resource').map(({ name }) => new URL(name))
  const times = asked.filter(({ pathname }) => pathname === '/version.json').map(({ search }) => search)
  expect(times).toEqual([expect.stringMatching(/^\?t=\d+$/)])
})

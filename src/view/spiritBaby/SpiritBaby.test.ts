/*
 * Checks the pet's module from its start to the page a child lands on, with the server's replies
 * set by each test. Every test begins with a started module, and the pages opened are read from
 * `built`. The later tests cover a failed start and the choice of servers.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { E_TYPE_DATA, GlobalDataCenter, IServerType, PAGE_CONFIG } from '../../core'
import { built, serverSays } from '../../core/fixture'
import { pages } from '../../core/pages/pageClasses'
import { loader } from '../../engine'
import { ConfigNet_SpiritBaby, PROTO_SPIRITBABY } from './ConfigNet_SpiritBaby'
import { petAt, startPet } from './fixture'
import { Global } from './Global'
import { PageConfig } from './PageConfig'
import { SpiritBaby } from './SpiritBaby'

const pet = SpiritBaby.instance

beforeEach(async () => {
  await startPet()
  await pet.init()
})

const login = (userId: number) => GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId })

// A key whose page has no registered class would show up here as undefined.
test('the module brings all its pages', () => {
  const classes = PageConfig.CONFIG_KEYS.map((key) => pages.get(PageConfig[key].page))
  expect(classes).not.toContain(undefined)
})

// Levels 4 and 5 stand on either side of the change from seedling to grown pet. The last row shows
// that `ifFinish` outweighs the level: level 8 alone leads to `mainSprite`, but a finished pet to
// `tbOne`.
test.each([
  ['no pet yet', {}, 'tbOne'],
  ['a seedling', petAt(4), 'tbOne'],
  ['a grown pet', petAt(5), 'mainSprite'],
  ['a pet of the last level', petAt(8), 'mainSprite'],
  ['a pet that has flown', petAt(8, [], { ifFinish: true }), 'tbOne'],
])('%s', async (_, reply, page) => {
  await login(1)
  serverSays({ [PROTO_SPIRITBABY.ENTERSPRITE]: reply })
  pet.openSpiritBabyMainView()
  await vi.waitFor(() => expect(built).toEqual([page]))
  if (page === 'tbOne') expect(PageConfig.TBONE.params).toBe(Global.spriteDto)
})

// The item id 13 belongs to child 1. After the login of child 2 it must be back at -1, and the
// pet's data empty, though the server's reply names no pet.
test('the next child finds nothing of the one before', async () => {
  await login(1)
  serverSays({ [PROTO_SPIRITBABY.ENTERSPRITE]: petAt(6) })
  pet.openSpiritBabyMainView()
  await vi.waitFor(() => expect(built).toEqual(['mainSprite']))
  Global.saveGetItemId = 13
  await login(2)
  serverSays({ [PROTO_SPIRITBABY.ENTERSPRITE]: {} })
  pet.openSpiritBabyMainView()
  await vi.waitFor(() => expect(built).toEqual(['mainSprite', 'tbOne']))
  expect([Global.spriteInfo, Global.saveGetItemId]).toEqual([{}, -1])
})

// Uses an instance of its own, so the shared one stays started. `init` rejects before it sets
// `inited`, and entering then shows the tip instead of sending a request.
test('a module that could not start asks nothing of the server', async () => {
  const broken = Object.assign(new SpiritBaby(), { pageConfigResUrl: 'config/none.json' })
  const { alert } = window
  window.alert = () => {}
  vi.spyOn(console, 'error').mockImplementation(() => {})
  loader.put('config/none.json', { TBONE: { model: '', page: 'tbOne', type: 2 } }, 'json')
  await expect(broken.init()).rejects.toBeTruthy()
  window.alert = alert
  const sent = vi.spyOn(Brio, 'requestDataByPath')
  broken.openSpiritBabyMainView()
  await vi.waitFor(() => expect(built).toEqual(['Tips']))
  expect(PAGE_CONFIG.TIPS.params).toEqual({ content: '提醒：初始化精灵资源失败,无法使用精灵宝宝功能' })
  expect(sent).not.toHaveBeenCalled()
})

test("the pet's servers are of the same environment as the app's", async () => {
  Brio.nativeInfo.release = 'prod'
  await pet.init()
  expect(ConfigNet_SpiritBaby.getInstance().env).toBe('prod')
})

test("the pet has servers of its own where the build names them, else it asks the app's", async () => {
  onTestFinished(() => void vi.unstubAllEnvs())
  for (const name of ['PROD', 'PRE_SERVER_NORVANE', 'UAT']) vi.stubEnv(`VITE_PET_HOST_${name}`, `${name}/`)
  // The hosts are read while the module loads, so the stubs above would come too late for the copy
  // already imported. A random query makes the import a new module that reads them afresh.
  const built: typeof import('./ConfigNet_SpiritBaby') = await import(
    /* @vite-ignore */ `./ConfigNet_SpiritBaby?${crypto.randomUUID()}`
  )
  const net = built.ConfigNet_SpiritBaby.getInstance()
  // `dev` has no stub and `gray` no row in the table, so both end up undefined. The stubs end in a
  // slash that the expected hosts lack.
  const hosts = ['prod', 'pre', 'uat', 'dev', 'gray'].map((env) => {
    net.setEnv(env)
    return net.getDomain(IServerType.SERVER_NORVANE)
  })
  expect(hosts).toEqual(['PROD', 'PRE_SERVER_NORVANE', 'UAT', undefined, undefined])
})

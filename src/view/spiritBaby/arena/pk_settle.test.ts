/*
 * Plays the end of a game from `settle` to the page that follows, once for each score. A score
 * above 0 must lead to the item page, any other back to the map, which is then told to reload its
 * levels.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { isOpen } from '../../../core'
import { serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, tapSoon } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { mantle } from '../../../framework'
import { PROTO_SPIRITBABY as P } from '../ConfigNet_SpiritBaby'
import { EVENT_WATCH_UPDATE_LIST } from '../constants'
import { startPet } from '../fixture'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { pk_settle } from './pk_settle'
import { settle } from './settle'

const SHAMPOO = 15

beforeEach(startPet)

// Scores up to 20 appear in one step, higher ones in twenty: 45.2 climbs by 2 a frame and ends on
// the rounded 45. A score of 0.4 would round to 0, so it is raised to 1.
test.each([
  [-3, ''],
  [0, ''],
  [0.4, '1分'],
  [20, '20分'],
  [45.2, '45分'],
  [46.666666666666664, '47分'],
])(
  'a game with a score of %d tells how it went, and leads to what was won or back to the map',
  async (score, shown) => {
    const won = score > 0
    const reloaded = vi.fn()
    Brio.eventBus.on(EVENT_WATCH_UPDATE_LIST, null, reloaded)
    Global.saveGetItemId = SHAMPOO
    views.pk_settle = pk_settle
    await mantle.openUI({ ...PageConfig.CALCULATE })
    const asked = serverSays({ [P.SAVEGAMEBEHAVIOR]: null })
    settle({ score, lives: 2, cross: 7, seconds: 100 })
    await opened('pk_settle')
    const result = { score, status: 1, bestMark: 2, equipmentId: won ? SHAMPOO : undefined }
    expect(asked).toHaveBeenLastCalledWith(P.SAVEGAMEBEHAVIOR, result)
    const { labFen, imgAgain, labCount, labTime, btnGet } = pageOf(pk_settle)
    // Gives the score time to finish counting up.
    await clock.advance(500)
    expect([labFen.visible, imgAgain.visible]).toEqual([won, !won])
    if (won) expect(labFen.text).toBe(shown)
    expect([labCount.text, labTime.text]).toEqual(['通过:7题', '用时:100秒'])
    await tapSoon(() => btnGet)
    const open = () => [PageConfig.PK_SETTLE, PageConfig.SPIRTEGETITEMS, PageConfig.CALCULATE].map(isOpen)
    // After a win the game stays open beneath the item page; otherwise all three are closed.
    await comes(open, [false, won, won])
    expect(reloaded).toHaveBeenCalledTimes(won ? 0 : 1)
  },
)

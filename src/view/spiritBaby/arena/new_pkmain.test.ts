/*
 * Opens the arena page with a faked server and checks what a child sees and hears there: why a
 * closed card refuses a tap, how the ranking is drawn, and that the help opens and closes. Each
 * test sets the drawn card or the server's answers before showing the page, as the page reads both
 * while it opens.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { isOpen } from '../../../core'
import { serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, show, tapSoon } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { tap } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { Toast } from '../../common/Toast'
import { PROTO_SPIRITBABY as P } from '../ConfigNet_SpiritBaby'
import { look, startPet } from '../fixture'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { new_pkmain } from './new_pkmain'
import { pk_main_help } from './pk_main_help'

/**
 * With `ifSendRewards` already true, `loadHome` stops before it asks for a reward, so no reward
 * page covers the arena.
 */
const home = { totalScore: 0, ifAchieveRewards: true, ifSendRewards: true }

beforeEach(async () => {
  await startPet()
  serverSays({ [P.GAMEHOME]: home })
})

// Index -1 means that no card is open. Index 0 opens sudoku, so the other cards stay gray and give
// the other message.
test.each([
  // the arena says it once more as it opens
  [-1, 'btnSodoku', '现在还没有挑战任务哦', 'no_renwu', 2],
  [0, 'btnObserve', '试试别的游戏吧!', 'shishibeideyouxi', 1],
  [0, 'btnMemory', '试试别的游戏吧!', 'shishibeideyouxi', 1],
] as const)(
  'while card %i is open, a tap on %s tells why that one stays closed, also aloud',
  async (errand, card, content, voice, times) => {
    const sounds = vi.spyOn(mantle, 'playSound')
    Object.assign(Global, { saveRamdomIndex: errand, saveBackBool: false })
    views.Toast = Toast
    const page = await show(new_pkmain, PageConfig.NEW_PKMAIN)
    await clock.advance(100)
    tap(page[card])
    await comes(() => pageOf(Toast)._label.text, content)
    expect(sounds.mock.calls.filter(([path]) => path?.includes(voice))).toHaveLength(times)
  },
)

/**
 * The name also serves as `userId`, so 朵朵 in the list counts as the current child.
 */
const rank = (rankingNum: number, userName: string, totalScore: number) => ({
  rankingNum,
  userId: userName,
  userName,
  totalScore,
})

// Place 100 is the last that counts, and a child without points isn't ranked even there.
test.each([
  [100, 5, '已上榜'],
  [101, 5, '未上榜'],
  [100, 0, '未上榜'],
])(
  'the ranking shows the best children, and whether place %i with %i points counts',
  async (rankingNum, totalScore, status) => {
    const currentUser = rank(rankingNum, '朵朵', totalScore)
    // Place 2 is left out on purpose: the medal has to follow `rankingNum`, not the row, so the
    // second row shows the third medal.
    const userList = [rank(1, '乐乐', 90), rank(3, '安安', 80), rank(4, '朵朵', 46.6)]
    serverSays({ [P.GETGAMERANK]: { currentUser, userList } })
    const page = await show(new_pkmain, PageConfig.NEW_PKMAIN)
    await comes(() => look(page.box_paihangban_me), `${rankingNum}朵朵${totalScore}${status}每周一分数清零`)
    expect(page._list.cells.map(look)).toEqual(['1st乐乐90', '3rd安安80', '4朵朵47'])
    const [blue, gold] = ['#4582C6', '#ffd80b']
    expect(page._list.cells.map(({ username }) => username.color)).toEqual([blue, blue, gold])
  },
)

test('the help is read and closed', async () => {
  Global.saveRamdomIndex = 0
  views.pk_main_help = pk_main_help
  const page = await show(new_pkmain, PageConfig.NEW_PKMAIN)
  tap(page.btn_help)
  await opened('pk_main_help')
  await tapSoon(() => pageOf(pk_main_help).btnBreak)
  await comes(() => isOpen(PageConfig.PK_MAIN_HELP), false)
})

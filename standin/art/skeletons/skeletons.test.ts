/*
 * Gathers the path of every skeleton that the registered layouts, two page configs and the table
 * `played` name, together with the moves asked of each, then loads each file with its sheet and
 * compares. `asked` must finish collecting before the checks start, since they run over its map.
 * Problems that the checks find go into one shared list instead of stopping at the first, so a
 * single run names them all.
 */
import { expect, test } from 'vitest'
import { findMove, findSkin, readSkeleton } from '../../../src/engine/common/skeletonData'
import { type Element, type Layouts, ui } from '../../../src/engine/display/layout'
import '../../../src/registrations'
import '../../../src/view/spiritBaby/registerCls'

/** By file, the moves that pages put together while they run. */
const played: Record<string, string> = {
  'pages/launch/animation/app_qidong': 'bg idle1 idle2 idle3',
  'pages/login/animation/login_rokko': 'stand fly_up',
  'pages/homePage/animation/main_yn': 'stand click',
  'pages/course/filp_platform/animation/eff_luyin': 'luyin_stop luyin_play luyin_music',
  'pages/register/animation/selka': 'idle talk_1 talk_8',
  'pages/sign/animation/date_rokko': 'stand walk',
  'pages/classmateMeeting/animation/pk_girl': 'stand ready run jump1 jump2 stop finish',
  'pages/classmateMeeting/animation/class_boy': 'df_stand1 df_stand4 PK_stand1 walk huanhu kuqi',
  'pages/classmateMeeting/animation/eff_fight_finish': 'win win_loop lost lost_loop',
  'pages/classmateMeeting/animation/eff_answer_right': 'good great perfect amazing',
  'pages/expand/sleepStory/sleepStoryPage/animation/rk_talk': 'appear talk stand disappear',
  'pages/expand/pictureBook/pictureBookFinish/animation/eff_book_complete2': 'appear move loop',
  'spiritBaby/tb_sprite/tbOne/animation/tumbo': 'bozhong4 daiji01_1 daiji01_4 jiaohu01_1 jiaohu02_4',
  'spiritBaby/tb_sprite/tbOne/animation/tumbo_1': 'idle_sad1 idle_sad4 jiaoshui1 shachong2 shifei4',
  'spiritBaby/tb_sprite/tbOne/animation/tumbo_shengji': 'shengji_01 shengji_02 shengji_03 shengji_04',
  'spiritBaby/tb_sprite/10Spine/tumbo_2': 'biaoxian02 biaoxian03 biaoxian04',
  'spiritBaby/tb_sprite/eat/animation/tumbo_chi':
    'zhuozi 5_idle 6_chi_hungry 7_chi5 5_chi_drink 6_chi_happy2 7_idle2 5_zang_idle 6_zangya_idle 7_xizao 5_xitou 6_shuaya 7_chi_happy',
  'spiritBaby/tb_sprite/eat/animation/tumbo_shengji02':
    '5ji_idle 7ji_idle manji_idle fly_5j fly_7j shengji_05 shengji_06 manji_bianshen manji_likai',
  'spiritBaby/tb_sprite/public/animation/pimmo': 'chuxian_idle cc_idle cc_idle3 chuxian_task chuxian_talk2',
  'spiritBaby/tb_sprite/public/animation/eff_spirit_update': 'level2 level8',
  'spiritBaby/arena/animation/eff_dup_choose': 'chooce_1 chooce_2 chooce_3',
  'spiritBaby/advanceTest/animation/jingling': 'spirit_fly_ce1 spirit_fly_ce2 spirit_idle_fly spirit_idle_fly_b',
  'spiritBaby/advanceTest/animation/bx_hdzz': 'bx_idle bx_idle_open bx_open tb_bianda tb_chuxian tb_idle tb_xiaoshi',
  'spiritBaby/arena/watch_game/page/animation/01': 'lu1 lu2 lu3 lu4 lu6 xiong1 xiong2 xiong4',
  'spiritBaby/arena/watch_game/page/animation/tobtob': 'daiji tiao yaotou',
  'spiritBaby/arena/watch_game/page/animation/wib_ce_03': 'daiji zou_kaixin zou_bukaixin',
  'spiritBaby/arena/watch_game/page/animation/jovf_08': 'pz1 pz2 pz3',
  'spiritBaby/arena/watch_game/page/animation/09': 'daiji right wrong',
  'spiritBaby/arena/watch_game/page/animation/yu': 'jinyu l caoyu caoyu2 w my',
  'spiritBaby/arena/watch_game/page/animation/gk_15': 'idle sheng suo yun cz',
}

/**
 * Looked up by the same path as in `asked`, so an entry counts only if some source names that
 * path; both of these are in `played`.
 */
const skins: Record<string, string> = {
  'spiritBaby/tb_sprite/eat/animation/tumbo_chi': 'apple taozi lizi huluobo xihongshi huanggua milk chengzhi kele',
  'spiritBaby/arena/watch_game/page/animation/gk_15': 'kestrop fulmo tavvik snorrel',
}

async function asked(): Promise<Map<string, Set<string>>> {
  const files = new Map<string, Set<string>>()
  // An empty list of moves still enters the path, so that its file and sheet are checked even when
  // nobody names a move.
  const ask = (url: string, moves: readonly string[]) => {
    // Layouts and configs give the ending and `played` does not. Without this one figure would
    // stand under two keys and its moves would be split between them.
    const path = url.replace(/\.sk$/, '')
    const all = files.get(path) ?? new Set()
    for (const move of moves) all.add(move)
    files.set(path, all)
  }
  const look = ({ props, child }: Element) => {
    const { url, curAniName } = (props ?? {}) as Record<string, unknown>
    // A missing url becomes the text "undefined", which lacks the ending, so elements without a
    // skeleton pass through here without a check of their own.
    if (String(url).endsWith('.sk')) ask(String(url), curAniName ? [String(curAniName)] : [])
    for (const it of child as readonly Element[]) look(it)
  }
  // Layouts nest to any depth: what is not a function is another level, and a function counts only
  // if it carries a `uiView`.
  const walk = (layouts: Layouts) => {
    for (const it of Object.values(layouts)) {
      if (typeof it !== 'function') walk(it)
      else if (it.uiView) look(it.uiView)
    }
  }
  walk(ui)
  for (const config of ['pageConfig', 'pageConfig_spiritBaby']) {
    const text = await (await fetch(`/config/${config}.json`)).text()
    // Searching the raw text finds a quoted path at any depth, whatever key it stands under.
    for (const [, path] of text.matchAll(/"([^"]+\.sk)"/g)) ask(path!, [])
  }
  for (const [path, moves] of Object.entries(played)) ask(path, moves.split(' '))
  return files
}

test('every figure that pages name is there, with its sheet and the moves and skins they ask for', async () => {
  const files = await asked()
  // Keeps the test from passing on nothing. `played` alone brings 30 paths, so this number is
  // reached only if layouts or configs were read as well.
  expect(files.size).toBeGreaterThan(70)
  const faults: string[] = []
  await Promise.all(
    [...files].map(async ([path, moves]) => {
      const response = await fetch(`/${path}.sk`)
      // Returning ends the work on this figure, as there is nothing to read; the number that
      // `push` gives is not used.
      if (!response.ok) return faults.push(`${path} is missing`)
      const skeleton = readSkeleton(await response.arrayBuffer())
      for (const move of moves) if (!findMove(skeleton, move)) faults.push(`${path} has no move "${move}"`)
      for (const skin of skins[path]?.split(' ') ?? [])
        if (findSkin(skeleton, skin) < 0) faults.push(`${path} has no skin "${skin}"`)
      const sheet = new Image()
      sheet.src = `/${path}.png`
      // Rejects when the image cannot be loaded, which fails the whole test at once rather than
      // adding to the list.
      await sheet.decode()
      // drawn at twice its size for good screens
      if (Math.max(sheet.width, sheet.height) > 1024) faults.push(`the sheet of ${path} is too large`)
      // A picture may touch the right or lower edge, but not pass it.
      if (skeleton.pictures.some(({ x, y, w, h }) => x + w > sheet.width || y + h > sheet.height))
        faults.push(`the sheet of ${path} is cut off`)
    }),
  )
  expect(faults).toEqual([])
})

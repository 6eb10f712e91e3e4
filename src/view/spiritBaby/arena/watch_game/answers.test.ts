/*
 * Plays the observation games from the first topic to the settlement as a child would, by taps and
 * drags on the stage. For each kind of game a function looks at the open topic and returns the
 * touches that solve it and some that nearly do. One runner performs them, confirms where there is
 * a button, and checks verdict and hearts. Each game is run twice: with all topics right, and with
 * only the first one right.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { comes, opened, show, tapSoon } from '../../../../core/pageFixture'
import { pages } from '../../../../core/pages/pageClasses'
import { clock, type FontClip, type Image, loader, type Node, pointer, stage } from '../../../../engine'
import { drag, middle, scattered, tap, tapAt } from '../../../../engine/display/testing'
import type { DropObj } from '../../../mini_game/DropObj'
import { startPet } from '../../fixture'
import { PageConfig, type PageKey } from '../../PageConfig'
import { getGameBehavior } from '../../requests'
import type { ChoiceGame } from './ChoiceGame'
import type { DragGame } from './DragGame'
import { differences } from './differences'
import type { game_1 } from './game_1'
import type { game_8 } from './game_8'
import type { game_9 } from './game_9'
import type { game_15 } from './game_15'
import type { game_19 } from './game_19'
import type { game_20 } from './game_20'
import type { game_main } from './game_main'
import type { SlideGame } from './SlideGame'
import type { WatchGame } from './WatchGame'

/**
 * A touch is a function, run later and awaited. It can also wait for something or check what is
 * seen between two touches.
 */
type Touch = () => unknown
type Touches = Touch[]
/** The touches that solve a topic, and some that only nearly do. */
type Ways = { right: Touches; nearly: Touches[] }

/**
 * The bare file name without folder and ending. A missing picture throws, as two of them would
 * otherwise pass for alike.
 */
const nameOf = ({ skin }: Image) => {
  if (!skin) throw new Error('there is a place without a picture')
  return skin.slice(skin.lastIndexOf('/') + 1, -'.png'.length)
}
const taps = (...nodes: Node[]): Touches => nodes.map((node) => () => tap(node))
/**
 * Sorted as a copy, because sort works in place and would change the order of the children on the
 * stage.
 */
const leftToRight = <N extends Node>({ children }: Node) => [...(children as N[])].sort((a, b) => a.x - b.x)
const topDown = <N extends Node>({ children }: Node) => [...(children as N[])].sort((a, b) => a.y - b.y)

/** What a card shows before it is picked. */
const faceOf = (card: Node) => {
  // The picture may be an item of its own, the first child of the ground, or the ground itself,
  // and is looked for in this order.
  const ground = card.getChildByName<Image>('bg')!
  return nameOf(card.getChildByName<Image>('item') ?? (ground.numChildren ? ground.getChildAt<Image>(0) : ground))
}

/** Two of the cards are the answer, and at most two can be picked. */
const pair = ({ selectBox }: ChoiceGame, isRight: (face: string, faces: string[]) => boolean): Ways => {
  const cards = selectBox.children
  const faces = cards.map(faceOf)
  // Splits the cards by the same test into those that fit and those that don't.
  const [right, wrong] = [true, false].map((wanted) => cards.filter((_, i) => isRight(faces[i]!, faces) === wanted))
  expect(right).toHaveLength(2)
  // Nearly right is one card of the two, or both followed by a third.
  return { right: taps(...right!), nearly: [taps(right![0]!), taps(...right!, wrong![0]!)] }
}

/** Brings to each place the piece that belongs there. */
const sorting = ({ dv }: DragGame, places: DropObj[], belongs: (picture: Image, place: number) => boolean): Ways => {
  const pieces = dv.BoxDrag.children
  const stands = (piece: Node, { x, y }: Node) => piece.x === x && piece.y === y
  // A place where no piece belongs gives no touch. Whether a piece already stands right is asked
  // only when its turn comes, since an earlier exchange may have brought it there.
  const right = places.flatMap((place, i) => {
    const piece = pieces.find((it) => belongs(it.getChildAt<Image>(0), i))
    return piece ? [() => stands(piece, place) || drag(middle(piece), middle(place))] : []
  })
  // Takes whatever lies on the second place over to the third, after all has been sorted.
  const exchanged = [...right, () => drag(middle(places[1]!), middle(places[2]!))]
  // Where the pieces start away from the places, one can also be left out: the first is never
  // brought.
  if (!pieces.some((piece) => places.some((place) => stands(piece, place))))
    return { right, nearly: [exchanged, right.slice(1)] }
  // where all places are taken, a piece let go beside them is back in its own
  return { right: [...right, () => drag(middle(places[0]!), [667, 690])], nearly: [exchanged] }
}

/** Near the end of a topic's three minutes. */
const waitUntil = async ({ countDown }: game_main, time: string) => {
  // 173 seconds are 02:53, so the shown time is then awaited in small steps.
  await clock.advance(173_000)
  await comes(() => countDown.text, time)
}

/** Which friend casts the shadow, by topic. */
const shadows = ['jov', 'wib', 'wib', 'jov']
/** What belongs together, by topic. */
const partners = ['h1 h4', 'c2 c3', 'zxc2 zxc3', 'hb1 hb2']
/** The pictures of the poses pz1, pz2, pz3. */
const poses: Record<string, string[]> = {
  gux_08: ['gux03', 'gux04', 'gux02'],
  zizikel_08: ['zzk01', 'zzk02', 'zzk03'],
  wibf_08: ['wib02', 'wib03', 'wib01'],
  jovf_08: ['jov02', '', 'jov03'],
}

/** How a child finds the answer: on the screen alone, or in a table where only the drawing tells it. */
const solve: Record<string, [games: string, look: (game: never, topic: number) => Ways]> = {
  'the picture that is thought of': [
    '3 4 7 10 16',
    ({ selectBox, item }: ChoiceGame) => {
      // One card counts at a time: picking another replaces it, and a second tap on the same card
      // takes it back. So the right way begins with a wrong card, and the nearly right ones end
      // with one or with none.
      const cards = selectBox.children
      const right = cards.filter((card) => faceOf(card) === nameOf(item!))
      expect(right).toHaveLength(1)
      const other = cards.find((card) => card !== right[0])!
      return { right: taps(other, ...right), nearly: [taps(...right, other), taps(...right, ...right)] }
    },
  ],
  'the two pictures that are alike': [
    '6 18',
    (game: ChoiceGame) => pair(game, (face, faces) => faces.indexOf(face) !== faces.lastIndexOf(face)),
  ],
  'the two pictures that belong together': [
    '14',
    (game: ChoiceGame, topic) => pair(game, (face) => partners[topic]!.split(' ').includes(face.slice('gc14_'.length))),
  ],
  'the figure of the shadow': [
    '1',
    ({ topic: row, drop }: game_1, topic) => {
      // The first card that shows the friend of the shadow, and the first that doesn't.
      const [right, other] = [true, false].map(
        (wanted) =>
          row.children.find((card) => nameOf(card.getChildAt<Image>(0)).endsWith(shadows[topic]!) === wanted)!,
      )
      const bring = (card: Node) => () => drag(middle(card), middle(drop))
      // The card brought last counts, so the same two drags are right in one order and wrong in
      // the other.
      return { right: [bring(other!), bring(right!)], nearly: [[bring(right!), bring(other!)]] }
    },
  ],
  'the dish that each friend thinks of': [
    '2',
    (game: DragGame) => {
      // The thoughts and the places are both read from left to right, so that equal indexes belong
      // together.
      const thoughts = leftToRight<Image>(game.answerBox!)
      return sorting(game, leftToRight(game.dv.BoxDrop), (dish, i) => nameOf(dish) === nameOf(thoughts[i]!))
    },
  ],
  'the bin for each thing': [
    '5',
    (game: DragGame) => {
      // a bin is named as its waste, with a "t" at the end
      const bins = (game.all.children as Image[]).filter(({ skin }) => /ljt.png$/.test(skin)).sort((a, b) => a.x - b.x)
      // The first nine characters of the thing's name are cut off, and the rest with a "t" must
      // end the name of the bin.
      return sorting(game, leftToRight(game.dv.BoxDrop), (thing, i) =>
        nameOf(bins[i]!).endsWith(`${nameOf(thing).slice(9)}t`),
      )
    },
  ],
  'the order of the row below': [
    '11',
    (game: DragGame) => {
      // Cards and row are compared by the value they show, as these are clips and not single
      // pictures.
      const row = leftToRight<FontClip>(game.answerBox!)
      return sorting(game, leftToRight(game.dv.BoxDrop), (card, i) => (card as FontClip).value === row[i]!.value)
    },
  ],
  'the partner of each picture': [
    '17',
    (game: DragGame) => {
      const column = topDown<Image>(game.answerBox!)
      // The two pictures of a pair differ in name only by "lwh", which is taken out before
      // comparing.
      return sorting(game, topDown(game.dv.BoxDrop), (it, i) => nameOf(it) === nameOf(column[i]!).replace('lwh', ''))
    },
  ],
  'the picture that the frame carries': [
    '12 13',
    ({ answerBox, answerPic, moveBox, btnLeft, btnRight }: SlideGame) => {
      // The fifth child is the frame itself and not a picture.
      const row = answerBox.children.slice(0, 4) as Image[]
      const place = row.findIndex((it) => nameOf(it) === nameOf(answerPic))
      // on the ground below the arrow
      const clicks = (button: Node, times: number) => Array<Touch>(times).fill(() => tapAt(...middle(button, 0, 70)))
      // A tap on the carried picture, to the left of its middle, must not be taken for the arrow.
      const onPicture = () => tapAt(...middle(answerPic, -70))
      const arrives = () => comes(() => moveBox.x, row[place]!.x)
      return {
        // at both ends of the row it goes no further
        right: [...clicks(btnLeft, 1), ...clicks(btnRight, place), arrives, onPicture],
        nearly: [[...clicks(btnRight, 4), ...clicks(btnLeft, 4 - place)]],
      }
    },
  ],
  'the pose of each friend': [
    '8',
    ({ topicAniBox, answerBox }: game_8) => {
      const pictures = leftToRight<Image>(answerBox)
      // The address of a figure tells the friend and its move the pose: "pz2" reads the second
      // entry of the friend's list.
      const right = leftToRight<VxSkeleton>(topicAniBox).map(({ url, curAniName }, i) => () => {
        const friend = url.slice(url.lastIndexOf('/') + 1, -'.sk'.length)
        const pose = poses[friend]![Number(String(curAniName).slice(2)) - 1]!
        // A tap brings the next picture, so two taps are enough to see all three.
        for (let tries = 0; tries < 2 && !nameOf(pictures[i]!).endsWith(pose); tries++) tap(pictures[i]!)
      })
      return {
        right,
        nearly: [
          [...right, ...taps(pictures[0]!)],
          [...right, ...taps(pictures[2]!)],
        ],
      }
    },
  ],
  'the two fish of one kind': [
    '9',
    ({ selectBox, xu1, xu2 }: game_9) => {
      const fish = selectBox.children
      // Fish of one kind play the same move; a kind found at two indexes is the pair.
      const kinds = fish.map((one) => one.getChildAt<VxSkeleton>(0).curAniName)
      const [right, wrong] = [true, false].map((wanted) =>
        fish.filter((_, i) => (kinds.indexOf(kinds[i]!) !== kinds.lastIndexOf(kinds[i]!)) === wanted),
      )
      expect(right).toHaveLength(2)
      // Each fish is handed over as a function, so that it is touched when it can be reached.
      const [one, other, third] = [...right!, wrong![0]!].map((it) => () => tapSoon(() => it)) as [Touch, Touch, Touch]
      // Counts the marks that have changed to the picture of a fish found.
      const found = (count: number) => () =>
        expect([xu1, xu2].filter((mark) => nameOf(mark) === 'gc9_yuxu2')).toHaveLength(count)
      return {
        right: [found(0), one, found(1), other, found(2)],
        nearly: [[one], [one, other, third]],
      }
    },
  ],
  'the three differences': [
    '19',
    ({ pic1Box, pic2Box }: game_19, topic) => {
      const { who, left, right } = differences[topic]!
      // The first child of each side is the picture, and the children after it are the rings.
      const pictures = [pic1Box, pic2Box].map((page) => nameOf(page.getChildAt(0)))
      expect(pictures).toEqual([`gc19_${who}2`, `gc19_${who}1`])
      // The spots of the left picture come first, then those of the right one, turned into points
      // on the stage.
      const places = [pic1Box, pic2Box].flatMap((page, side) =>
        [left, right][side]!.map(([x, y]) => ({ ...page.toStage(x, y), rings: page.children.slice(1) })),
      )
      const find: Touches = places.map(({ x, y }) => tapAt.bind(null, x, y))
      // A spot counts as ringed when a visible ring of its own side covers it.
      const ringed = () =>
        places.map(({ x, y, rings }) => rings.some((ring) => ring.alpha > 0 && ring.contains(x, y))).filter(Boolean)
      return {
        // each is ringed in both pictures
        right: [...find.slice(0, 3), () => expect(ringed()).toHaveLength(6)],
        nearly: [[...find.slice(4), () => expect(ringed()).toHaveLength(4)]],
      }
    },
  ],
  'the creatures like the one beside them': [
    '15',
    ({ selectBox, sk, labCount, _ui: frame }: game_15, topic) => {
      // Only creatures that are out and idle can be hit; the flag chooses those with the same skin
      // as the one beside them or the others.
      const up = (alike: boolean) =>
        selectBox.children.filter((hole) => {
          const one = hole.getChildByName('box')!.getChildByName<VxSkeleton>('sk')!
          return one.visible && one.curAniName === 'idle' && (one.skinName === sk.skinName) === alike
        })
      const hunt = (hits: number, misses: number) => async () => {
        // Made inside the touch, so each hunt starts with its full numbers.
        const left = { hits, misses }
        // Up to 500 looks of 400 ms are 200 seconds, more than the three minutes of a topic, so a
        // hunt with too few hits runs until the time is over.
        for (let looks = 0; looks < 500 && frame.currentTopic === topic + 1; looks++) {
          await clock.advance(400)
          for (const other of up(false)) if (left.misses-- > 0) tap(other)
          // after a hit all other creatures hide
          const [one] = up(true)
          if (one && left.hits-- > 0) tap(one)
        }
      }
      const needed = (count: string) => () => expect(labCount.text).toBe(count)
      const dressed = () => expect(sk.skinName).not.toBe('')
      // Three hits are needed, and two misses in between do no harm; two hits with three misses
      // are not enough.
      return { right: [needed('3'), hunt(3, 2), dressed, needed('0')], nearly: [[hunt(2, 3)]] }
    },
  ],
  'all pairs': [
    '20',
    ({ itemBox, lineBox, _ui: frame }: game_20) => {
      const tiles = itemBox.children
      const faces = tiles.map((tile) => nameOf(tile.getChildByName<Image>('item')!))
      // One entry for each different face, with the taps on all tiles that show it.
      const pairs = [...new Set(faces)].map((face) => taps(...tiles.filter((_, i) => faces[i] === face)))
      // Two tiles with different faces, to try a pair that doesn't match.
      const [one, other] = taps(tiles[0]!, tiles.find((_, i) => faces[i] !== faces[0])!) as [Touch, Touch]
      const marked = (count: number) => () =>
        expect(tiles.filter((tile) => tile.getChildByName('line')!.visible)).toHaveLength(count)
      // Checked at once, while the touches are still being put together: at the start no tile is
      // marked.
      marked(0)()
      const noLine = () => expect(lineBox.children).toHaveLength(0)
      // A mismatch must take both marks away and draw no line, and the tiles must still be free
      // for the true pairs afterwards.
      return {
        right: [one, marked(1), other, marked(0), noLine, ...pairs.flat()],
        // the time runs out over the last stars
        nearly: [[...pairs.slice(1).flat(), () => waitUntil(frame, '02:58'), ...pairs[0]!]],
      }
    },
  ],
}

let levels: Awaited<ReturnType<typeof getGameBehavior>>
beforeEach(async () => {
  await startPet()
  levels = await getGameBehavior({ gameId: 2 })
  // the frame's pictures are loaded by the page below, with the row of games
  await loader.loadAll(PageConfig.DIFFICULT_SELECT.atlas!)
})

/** The clock runs, and the game hears an answer. */
const isOpen = ({ btnJudge, _ui }: WatchGame) =>
  (_ui as game_main).countDown.text !== '00:00' && (!btnJudge || (btnJudge.visible && !btnJudge.deaf))

/** The finger that has judged the last topic keeps tapping, also for three seconds of this one. */
async function tapOn(game: WatchGame, topic: number): Promise<void> {
  // The place is kept from the start, as each tap moves the pointer and the scatter would wander
  // off.
  const place = [pointer.x, pointer.y] as const
  for (let i = 0, inVain = 0; inVain < 15; i++) {
    tapAt(...scattered(place, i))
    await clock.advance(200)
    // Taps before the next topic don't count. After it comes, 15 taps at 200 ms make the three
    // seconds, and none of them may judge it.
    if (game.currentLevel > topic) inVain++
  }
}

/** Answers topic after topic, until the settlement. So many hearts are lit after each. */
async function play(number: string, lit: number[], answer: (game: WatchGame, topic: number) => Touches): Promise<void> {
  // Games are numbered from 1, and their levels lie in the list from 0.
  const page = PageConfig[`GAME_${number}` as PageKey]
  const game = await show(pages.get<WatchGame>(page.page)!, page, levels[Number(number) - 1])
  const frame = game._ui as game_main
  for (const [topic, hearts] of lit.entries()) {
    // The first topic has no verdict before it, so no finger can still be tapping.
    if (topic && game.btnJudge) await tapOn(game, topic)
    await clock.advance(500)
    await comes(() => [game.currentLevel, isOpen(game)], [topic + 1, true])
    // The answer is worked out only now, since it reads the pictures of the topic that has just
    // opened.
    for (const touch of answer(game, topic)) await touch()
    if (game.btnJudge) {
      tap(game.btnJudge)
      // The confirm button has to go with the first tap, or one answer could be judged twice.
      expect(() => tap(game.btnJudge!), 'a second tap').toThrow(/hidden|deaf/)
    } else await clock.advance(2000)
    // The frame counts topics from 1, so after index 0 it must show 2.
    await comes(() => frame.currentTopic, topic + 2)
    const left = frame.heartBox.children.filter((heart) => nameOf(heart as Image) === 'heart_light').length
    // As many hearts as before mean a win. With 3, 2, 1, 0 the first topic is compared with the
    // full 3 and won, and each later one is lost.
    const verdict = hearts === (lit[topic - 1] ?? 3) ? 'win' : 'lose'
    expect([nameOf(frame.state), left], `topic ${topic + 1}: verdict, hearts`).toEqual([verdict, hearts])
  }
  await opened('pk_settle')
}
/**
 * A function, because the settlement gets its values only when the game has ended.
 */
const outcome = () => PageConfig.PK_SETTLE.params

describe.each(Object.entries(solve))('%s', (_, [games, look]) => {
  test.each(games.split(' '))('game %s: a child who finds it wins all topics', async (number) => {
    stage.size(1334, 750)
    await play(number, [3, 3, 3, 3], (game, topic) => look(game as never, topic).right)
    expect(outcome()).toMatchObject({ cross: 4 })
  })

  test.each(games.split(' '))('game %s, on a long phone: what is only nearly right is wrong', async (number) => {
    stage.size(1625, 750)
    await play(number, [3, 2, 1, 0], (game, topic) => {
      const { right, nearly } = look(game as never, topic)
      // Where there is a button, confirming without any touch is a wrong answer too; without a
      // button nothing would be judged.
      const wrong = game.btnJudge ? [[], ...nearly] : nearly
      // The first topic is won, the others take the wrong ways in turn. With two of them and a
      // button, the topics 1, 2 and 3 get no touch, the first way and the second.
      return topic ? wrong[(topic - 1) % wrong.length]! : right
    })
    expect(outcome()).toMatchObject({ cross: 1 })
  })
})

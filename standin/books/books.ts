/*
 * Holds the picture books as plain data, with their categories and the paths of their packages. A
 * book carries no id: its place in the array plus one is its id, so putting a book in or moving
 * one renumbers those behind it and changes their folders. files.ts turns the spreads and quizzes
 * into the JSON files of each package, and the scene strings keep the form that scenes.ts parses
 * when it draws. The scene import is for types alone, so loading this data does not load the
 * drawing code.
 */
import type { Scene } from './scenes'

/** One question: the right answer first. */
interface Question {
  /**
   * The name of the question's sound comes from its length: one second for each five characters,
   * rounded up, and one more. The eleven characters of 树上一共结了几个苹果？ give 3 + 1, so
   * question_1-4s.mp3, and a longer title can change that name.
   */
  title: string
  /**
   * files.ts splits them by place: 六个, 三个, 四个, 五个 becomes the correct answer 六个 and the single
   * string 三个，四个，五个. A wrong answer must therefore hold no full-width comma of its own, or it
   * would read as two. Where all answers are numbers, books.test.ts also counts whether the right
   * one is the largest, second or third.
   */
  answers: readonly string[]
  /** On the card that a right answer wins. */
  prize: string
}

/** Two pages that lie open, and what is read aloud about them. */
interface Spread extends Scene {
  /**
   * Each paragraph gets a voice file of its own, numbered by spread and paragraph from 1 and named
   * by its length. The first text of 分苹果 has 19 characters, which gives 1_1-5s.mp3; from 21
   * characters on it would be 6s.
   */
  texts: readonly string[]
}

/**
 * Only the spreads and the quiz go into the package that files.ts builds. It does so once, when it
 * is loaded, so a later change to this data in memory would not reach the packages.
 */
export interface Book {
  name: string
  /**
   * An id from categories, not from storyCategories, which uses the same numbers for other names.
   * The type takes any number, so a wrong one still compiles.
   */
  category: number
  age: string
  summary: string
  knowledge: string
  /** 1 free, 2 for coins, 4 by sign-in. */
  unlockType: number
  /**
   * Left out for the free books. The book that unlocks by sign-in has a price too, so a price
   * alone does not tell how a book is unlocked; unlockType does.
   */
  price?: number
  /** Points out of ten by the number of the ability. */
  abilities: Readonly<Record<number, number>>
  /**
   * Laid out for a narrower picture than the spreads: things on covers stand at most 520 across,
   * those on spreads go beyond 1100. A scene moved from one to the other needs new numbers.
   */
  cover: Scene
  /**
   * The order gives the page numbers: the second spread is shown by 2_left.jpg and 2_right.jpg.
   * The order within a scene matters as well: 小猫找球 lists the ball before the door, so the door is
   * painted over it and the ball lies behind, as the text says.
   */
  spreads: readonly Spread[]
  /**
   * The place of a question, from 1, is its id and also names its background, card and sound, so
   * changing the order moves all of these together. The third question of 分苹果 wins card_3.jpg.
   */
  quiz: readonly Question[]
}

/**
 * Here the ids are written out, so unlike the books these entries can change places without
 * changing what they mean. No book uses category 4, the one that is not shown.
 */
export const categories = [
  { id: 1, subCategoryName: '数字王国', ifShow: true },
  { id: 2, subCategoryName: '图形乐园', ifShow: true },
  { id: 3, subCategoryName: '温暖故事', ifShow: true },
  { id: 4, subCategoryName: '节日专辑', ifShow: false },
]

/** In the order of their ids, from 1. Things are drawn as "name x foot height", "+step*count" after x repeats them. */
export const books: readonly Book[] = [
  {
    name: '分苹果',
    category: 1,
    age: '3-5',
    summary:
      '小兔子的苹果树结了六个红苹果。好朋友一个接一个来了，苹果该怎么分，才能让每个人都一样多呢？跟着小兔子一个一个地分，孩子会发现：分享的时候，苹果最甜。读完以后，可以请孩子把家里的水果分给大家，说说每个人分到几个。',
    knowledge: '六以内的点数，把东西平均分给三个人。',
    unlockType: 1,
    abilities: { 0: 6, 2: 5, 4: 9, 6: 7, 8: 6, 10: 4, 11: 3, 12: 7 },
    cover: { ground: 'hills', things: 'tivvy 330 480 300, red-apple 130 480 110, red-apple 520 480 110' },
    spreads: [
      {
        ground: 'hills',
        things: 'tivvy 320 500 300, deciduous-tree 930 500 420, red-apple 830+70*3 300 52, red-apple 860+70*3 220 52',
        texts: ['小兔子的苹果树上，结了六个红红的苹果。', '“这么多苹果，和好朋友一起吃吧！”小兔子说。'],
      },
      {
        ground: 'hills',
        things: 'tivvy 180 460 260, rokko 440 460 260, pell 850 460 260, red-apple 120+190*6 520 84',
        texts: ['小狐狸来了，小企鹅也来了，一共有三个小朋友。', '一人一个，再来一个，六个苹果刚好分完。'],
      },
      {
        ground: 'hills',
        things:
          'tivvy 130 470 270, red-apple 240+60*2 510 62, rokko 420 470 270, red-apple 530+60*2 510 62, pell 860 470 270, red-apple 980+60*2 510 62',
        texts: ['每个人都有两个苹果，不多也不少。咬一口，又脆又甜！'],
      },
    ],
    quiz: [
      { title: '树上一共结了几个苹果？', answers: ['六个', '三个', '四个', '五个'], prize: 'red-apple' },
      { title: '每个小朋友分到几个苹果？', answers: ['两个', '三个', '六个'], prize: 'rabbit-face' },
      { title: '谁没有来分苹果？', answers: ['小熊', '小兔子', '小狐狸', '小企鹅'], prize: 'basket' },
    ],
  },
  {
    name: '小熊串珠子',
    category: 1,
    age: '3-5',
    summary: '小熊想给妈妈串一条项链。红的、黄的、红的、黄的……珠子排队有秘密，找到它，就知道下一颗是什么颜色。',
    knowledge: '发现重复的规律，并接着往下排。',
    unlockType: 1,
    abilities: { 0: 9, 2: 7, 4: 4, 6: 8, 8: 5, 10: 6, 11: 4, 12: 9 },
    cover: { ground: 'room', things: 'bimbam 320 480 310, red-circle 90+140*3 590 80, yellow-circle 160+140*3 590 80' },
    spreads: [
      {
        ground: 'room',
        things: 'bimbam 330 500 330, red-circle 760+110*3 440 84, yellow-circle 760+110*3 330 84',
        texts: ['小熊要给妈妈串一条项链。红珠子、黄珠子，摆了一大片。'],
      },
      {
        ground: 'room',
        things:
          'bimbam 240 430 260, red-circle 150+280*4 510 96, yellow-circle 290+280*3 510 96, thinking-face 960 330 150',
        texts: ['红的，黄的，红的，黄的……小熊一边串，一边轻轻地念。', '下一颗是什么颜色呢？'],
      },
      {
        ground: 'room',
        things: 'bimbam 330 500 300, bear 920 500 300, sun 920 190 120, red-heart 600 260 90',
        texts: ['是黄色！项链串好了，妈妈戴上它，笑得像太阳一样。'],
      },
    ],
    quiz: [
      { title: '红、黄、红、黄、红，下一颗是什么颜色？', answers: ['黄色', '红色', '蓝色'], prize: 'yellow-circle' },
      { title: '小熊的项链送给谁？', answers: ['妈妈', '爸爸', '老师', '小兔子'], prize: 'red-heart' },
    ],
  },
  {
    name: '谁的尾巴长',
    category: 1,
    age: '4-6',
    summary: '动物们比尾巴，短的像绒球，长的像扫帚。比一比才知道：长有长的用处，短有短的可爱。',
    knowledge: '两头对齐，比较长短。',
    unlockType: 2,
    price: 30,
    abilities: { 0: 8, 2: 9, 4: 5, 6: 4, 8: 7, 10: 5, 11: 6, 12: 6 },
    cover: { ground: 'hills', things: 'rokko 200 490 270, tivvy 400 490 230' },
    spreads: [
      {
        ground: 'hills',
        things: 'tivvy 230 500 280, rokko 480 500 280, monkey 920 500 270',
        texts: ['小兔子、小狐狸和小猴子站成一排，比一比谁的尾巴长。'],
      },
      {
        ground: 'hills',
        things: 'tivvy 320 500 330, rokko 930 500 330',
        texts: ['小兔子的尾巴短短的，像一个小绒球。', '小狐狸的尾巴蓬蓬的，像一把大扫帚。'],
      },
      {
        ground: 'hills',
        things: 'deciduous-tree 300 510 430, monkey 900 480 280, banana 1080 300 90',
        texts: ['小猴子的尾巴最长，能勾住树枝荡秋千。长尾巴，短尾巴，都是好尾巴！'],
      },
    ],
    quiz: [
      { title: '谁的尾巴最短？', answers: ['小兔子', '小狐狸', '小猴子'], prize: 'rabbit' },
      { title: '谁的尾巴能勾住树枝？', answers: ['小猴子', '小狐狸', '小兔子'], prize: 'monkey' },
    ],
  },
  {
    name: '五只小鸭子',
    category: 1,
    age: '3-4',
    summary: '五只小鸭去游泳，两只钻进了芦苇丛。数一数，水面上还剩几只？鸭妈妈一叫，它们又都回来了。',
    knowledge: '五以内的点数，去掉和合起来。',
    unlockType: 4,
    price: 20,
    abilities: { 0: 6, 2: 4, 4: 10, 6: 3, 8: 7, 10: 8, 11: 3, 12: 5 },
    cover: { ground: 'pond', things: 'duck 320 420 190, baby-chick 120+130*4 560 96' },
    spreads: [
      {
        ground: 'pond',
        things: 'baby-chick 180+225*5 430 130',
        texts: ['五只小鸭去游泳，一二三四五，排成一条线。'],
      },
      {
        ground: 'pond',
        things: 'sheaf-of-rice 130+120*3 470 190, baby-chick 800+150*3 430 130',
        texts: ['两只小鸭钻进了芦苇丛，水面上还剩三只。'],
      },
      {
        ground: 'pond',
        things: 'duck 250 430 240, baby-chick 480+165*5 440 120',
        texts: ['鸭妈妈嘎嘎叫，小鸭都回来了。数一数，一只也不少！'],
      },
    ],
    quiz: [
      { title: '两只躲起来，水面上还剩几只？', answers: ['三只', '两只', '四只', '五只'], prize: 'baby-chick' },
      { title: '最后一共有几只小鸭？', answers: ['五只', '三只', '六只'], prize: 'duck' },
    ],
  },
  {
    name: '小火车排队',
    category: 1,
    age: '4-6',
    summary: '呜——小火车要开了！谁排第一，谁排第二，谁最后一个上车？排好队，人人都有座位。',
    knowledge: '第几个：从前往后数出顺序。',
    unlockType: 1,
    abilities: { 0: 5, 2: 6, 4: 8, 6: 3, 8: 6, 10: 7, 11: 8, 12: 6 },
    cover: { ground: 'hills', things: 'locomotive 180 500 190, railway-car 350 500 170, railway-car 500 500 170' },
    spreads: [
      {
        ground: 'hills',
        things: 'locomotive 260 490 260, railway-car 520 490 230, railway-car 860 490 230, railway-car 1080 490 230',
        texts: ['呜——小火车要开了，请大家排好队。'],
      },
      {
        ground: 'hills',
        things: 'locomotive 150 490 230, tivvy 430 500 260, bimbam 790 500 260, rokko 1030 500 260',
        texts: ['第一个是小兔子，第二个是小熊，第三个是小狐狸。'],
      },
      {
        ground: 'hills',
        things: 'tivvy 180 500 260, bimbam 430 500 260, rokko 800 500 260, pell 1050 500 260',
        texts: ['小企鹅跑来了，他排在第四个。不插队，人人都有座位。'],
      },
    ],
    quiz: [
      { title: '谁排在第二个？', answers: ['小熊', '小兔子', '小狐狸', '小企鹅'], prize: 'bear' },
      { title: '小企鹅排在第几个？', answers: ['第四个', '第一个', '第三个'], prize: 'locomotive' },
    ],
  },
  {
    name: '形状找朋友',
    category: 2,
    age: '3-5',
    summary: '圆圆的、方方的、三个角的……把眼睛睁大，家里到处都是形状。它们要去找自己的好朋友啦！',
    knowledge: '在生活里认出圆形、正方形和三角形。',
    unlockType: 1,
    abilities: { 0: 10, 2: 7, 4: 2, 6: 6, 8: 5, 10: 6, 11: 9, 12: 5 },
    cover: { ground: 'space', things: 'full-moon 180 400 170, wrapped-gift 420 500 190, triangular-flag 260 600 130' },
    spreads: [
      {
        ground: 'space',
        things: 'full-moon 320 400 260, qvt 880 500 300, soccer-ball 1080 490 110',
        texts: ['月亮圆圆的，皮球也圆圆的。它们是好朋友！'],
      },
      {
        ground: 'room',
        things: 'wrapped-gift 470 500 210, qvt 900 500 300, window 1100 330 150',
        texts: ['礼物盒方方的，窗户也方方的。它们是好朋友！'],
      },
      {
        ground: 'hills',
        things: 'triangular-flag 300 460 270, tent 880 490 260, pizza 1090 490 110',
        texts: ['小旗子有三个角，帐篷也有三个角。你还能找到谁？'],
      },
    ],
    quiz: [
      { title: '谁和月亮一样是圆的？', answers: ['皮球', '窗户', '小旗子'], prize: 'soccer-ball' },
      { title: '三角形有几个角？', answers: ['三个', '四个', '五个', '六个'], prize: 'triangular-flag' },
    ],
  },
  {
    name: '小猫找球',
    category: 2,
    age: '4-6',
    summary: '小猫的球滚到哪里去了？箱子上面，小床旁边，还是门的后面？跟着小猫一起找一找，说一说。',
    knowledge: '上面、旁边、后面：用位置说清楚东西在哪里。',
    unlockType: 2,
    price: 500,
    abilities: { 0: 7, 2: 6, 4: 2, 6: 5, 8: 9, 10: 6, 11: 10, 12: 5 },
    cover: { ground: 'room', things: 'yn 310 480 310, soccer-ball 500 590 110' },
    spreads: [
      {
        ground: 'room',
        things: 'yn 330 500 320, package 900 500 230',
        texts: ['小猫的球不见了。在箱子上面吗？没有。'],
      },
      { ground: 'room', things: 'bed 380 500 280, yn 930 500 300', texts: ['在小床旁边吗？也没有。'] },
      {
        ground: 'room',
        things: 'soccer-ball 475 505 110, door 380 505 310, yn 900 500 320',
        texts: ['原来，球躲在门的后面！小猫抱着球，笑弯了眼睛。'],
      },
    ],
    quiz: [{ title: '球最后在哪里找到了？', answers: ['门的后面', '箱子上面', '小床旁边'], prize: 'soccer-ball' }],
  },
  {
    name: '一把大雨伞',
    category: 3,
    age: '3-5',
    summary: '下雨了，小兔子有一把大雨伞。伞下面来了一个朋友，又来了一个朋友。挤一挤，雨天也暖洋洋。',
    knowledge: '三以内的加一；愿意帮助别人。',
    unlockType: 1,
    abilities: { 0: 5, 2: 4, 4: 6, 6: 4, 8: 10, 10: 7, 11: 3, 12: 4 },
    cover: { ground: 'hills', things: 'umbrella 320 380 230, tivvy 320 600 250' },
    spreads: [
      {
        ground: 'hills',
        things: 'cloud-with-rain 160+300*4 170 130, umbrella 330 300 200, tivvy 330 510 250',
        texts: ['下雨了，小兔子撑开一把大大的雨伞。'],
      },
      {
        ground: 'hills',
        things: 'umbrella 330 290 260, tivvy 230 510 230, rokko 430 510 230, bimbam 930 510 270',
        texts: ['伞下面来了小狐狸，又来了小熊。一、二、三，挤一挤，刚刚好。'],
      },
      {
        ground: 'hills',
        things: 'rainbow 900 330 280, tivvy 200 500 270, rokko 460 500 270, bimbam 900 510 270',
        texts: ['雨停了，天上有一道彩虹。三个好朋友，一起数彩虹的颜色。'],
      },
    ],
    quiz: [
      { title: '伞下面一共有几个好朋友？', answers: ['三个', '一个', '两个', '四个'], prize: 'umbrella' },
      { title: '雨停以后，天上有什么？', answers: ['彩虹', '月亮', '星星'], prize: 'rainbow' },
    ],
  },
]

/** Names a book's package and its folder on the phone. */
export const codeOf = (id: number) => `book${id}`
/**
 * Gives pictureBook/pictureBook_book1 for id 1, with no slash at either end. files.ts puts one in
 * front and adds the file name to get the exact path that it looks up, so a slash added here would
 * make it miss its own files and pass the request on.
 */
export const folderOf = (id: number) => `pictureBook/pictureBook_${codeOf(id)}`
/** What the server shows of books that are not on the phone. */
export const SHOWCASE = 'pictureBook/showcase'

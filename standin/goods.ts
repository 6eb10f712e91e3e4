import type { Colour } from './art/kit'

/** What the shop sells: the server names it, the pictures show it. */

export interface Make {
  attribute: string
  price: number
  /** Before the discount. */
  was?: number
  limit?: number
}

export interface Item {
  name: string
  icon: string
  colour: Colour
  /** Lessons; all else comes in a parcel. */
  lessons?: boolean
  /** Lessons that bring a parcel along. */
  parcel?: boolean
  tag?: 'new' | 'hot'
  /** One picture each. */
  about: string[]
  makes: Make[]
}

export const items: Item[] = [
  {
    name: 'S1启蒙课程',
    icon: 'graduation-cap',
    colour: 'sky',
    lessons: true,
    tag: 'hot',
    about: ['48节互动课，每节二十分钟', '观察、计算、空间、推理\n八大思维全面练习'],
    makes: [
      { attribute: '一年', price: 1980, was: 2680 },
      { attribute: '半年', price: 1080 },
    ],
  },
  {
    name: '算盘教具盒',
    icon: 'abacus',
    colour: 'sun',
    about: ['木质圆珠，边角光滑', '配合计算课一起使用'],
    makes: [
      { attribute: '十三档', price: 89, was: 109, limit: 3 },
      { attribute: '十七档', price: 129, limit: 1 },
    ],
  },
  {
    name: '思维拼图',
    icon: 'puzzle-piece',
    colour: 'plum',
    tag: 'new',
    about: ['从二十片到两百片\n越拼越专心'],
    makes: [
      { attribute: '二十片入门款', price: 19.9, limit: 5 },
      { attribute: '六十片', price: 45.5, was: 59, limit: 5 },
      { attribute: '一百片', price: 59, limit: 5 },
      { attribute: '两百片', price: 79, limit: 5 },
    ],
  },
  {
    name: '数学绘本套装',
    icon: 'books',
    colour: 'leaf',
    about: ['十二个故事，练习八大思维', '适合3到6岁亲子共读'],
    makes: [{ attribute: '全十二册', price: 168, was: 228, limit: 2 }],
  },
  {
    name: '小小侦探训练营',
    icon: 'magnifying-glass-tilted-left',
    colour: 'teal',
    lessons: true,
    parcel: true,
    tag: 'new',
    about: ['十次侦探任务\n随课寄送放大镜'],
    makes: [{ attribute: '十节课', price: 299, was: 399, limit: 2 }],
  },
  {
    name: '小熊玩偶',
    icon: 'teddy-bear',
    colour: 'rose',
    about: [],
    makes: [
      { attribute: '三十厘米', price: 59, limit: 5 },
      { attribute: '五十厘米', price: 99, limit: 5 },
    ],
  },
  {
    name: '数字骰子',
    icon: 'game-die',
    colour: 'red',
    about: ['掷一掷，加一加\n一家人的数学游戏'],
    makes: [{ attribute: '六颗装', price: 25, limit: 5 }],
  },
]

export const plans = [
  { months: 1, name: '爱思考月卡', price: 58, was: 58, colour: 'sky' },
  { months: 3, name: '爱思考季卡', price: 158, was: 174, colour: 'leaf' },
  { months: 6, name: '爱思考半年卡', price: 298, was: 348, colour: 'plum' },
  { months: 12, name: '爱思考年卡', price: 498, was: 696, colour: 'orange' },
] as const satisfies { colour: Colour; [field: string]: unknown }[]

/*
 * Holds the bedtime and other stories as plain data, with their categories and the paths of their
 * covers and sounds. As with the books, the place in the array plus one is the id, and soundOf
 * goes back from id to story by taking one off. A new story therefore belongs at the end, or the
 * ids and sound names of those behind it change.
 */
import type { Scene } from './scenes'

export interface Story {
  name: string
  /**
   * An id from storyCategories. No story uses 4, the category that is not shown.
   */
  category: number
  /** 1 free, 2 once it is shared, 4 by sign-in. */
  unlockType: number
  /** The number of the friend that tells it. */
  role: number
  /**
   * Read in the same way as the scenes of books. In 摘星星的梯子 the ladder has foot 420 and height 300,
   * so its top is at 120, and the star with foot 130 just overlaps it.
   */
  cover: Scene
  /**
   * Paragraphs are parted by an empty line. Its line breaks count in the length from which soundOf
   * takes the seconds, four characters to one: 200 characters give 50s. An edit can therefore
   * rename the sound.
   */
  text: string
}

/**
 * Numbered like the categories of books but with names of its own, so an id means nothing without
 * knowing which list it belongs to.
 */
export const storyCategories = [
  { id: 1, subCategoryName: '晚安故事', ifShow: true },
  { id: 2, subCategoryName: '动物朋友', ifShow: true },
  { id: 3, subCategoryName: '星空童话', ifShow: true },
  { id: 4, subCategoryName: '节日故事', ifShow: false },
]

/** In the order of their ids, from 1. */
export const stories: readonly Story[] = [
  {
    name: '小狐狸数星星',
    category: 1,
    unlockType: 1,
    role: 5,
    cover: { ground: 'night', things: 'rokko 200 420 300, star 90 170 80, star 360 210 64' },
    text: '天黑了，小狐狸躺在床上，怎么也睡不着。妈妈说：“你数一数窗外的星星吧。”\n\n一颗，两颗，三颗……小狐狸数到十，就弯一弯手指头。弯下一根手指头，就是十颗星星。弯下两根手指头，就是二十颗星星。\n\n数着数着，一朵云飘过来，把星星都盖上了被子。小狐狸轻轻地说：“星星睡了，我也要睡了。”\n\n他弯着三根手指头，睡着了。你知道他一共数了多少颗星星吗？晚安。',
  },
  {
    name: '月亮的小被子',
    category: 1,
    unlockType: 1,
    role: 1,
    cover: { ground: 'night', things: 'tivvy 200 420 290, full-moon 340 190 110' },
    text: '小兔子抬头看见月亮，心想：月亮光着身子，会不会冷呢？她要给月亮做一床小被子。\n\n第一天，月亮弯弯的，像一片指甲。小兔子剪了一块弯弯的布。第二天，月亮胖了一点，布太小了。第三天，月亮又胖了一点，布还是太小了。\n\n小兔子不着急，每天晚上都量一量。到了第十五天，月亮圆圆的，像一个大盘子。小兔子剪了一块圆圆的布，刚刚好！\n\n她把小被子盖在池塘里的月亮身上。池塘里的月亮眨眨眼，好像在说：谢谢你，晚安。',
  },
  {
    name: '会打呼噜的小熊',
    category: 1,
    unlockType: 1,
    role: 4,
    cover: { ground: 'night', things: 'bimbam 200 420 300, zzz 330 210 90' },
    text: '小熊一睡觉就打呼噜。呼噜——一下长，呼噜——一下短。\n\n小松鼠听见了，说：“一长一短，像火车。”小鸟听见了，说：“一长一短，像唱歌。”\n\n大家围在小熊的窗户外面，跟着呼噜声轻轻地摇：一长，一短，一长，一短……摇着摇着，小松鼠睡着了，小鸟也睡着了。\n\n第二天早上，小熊揉揉眼睛，看见窗外睡了一排朋友。他小声说：“原来我的呼噜，是一首催眠曲呀。”',
  },
  {
    name: '十个小枕头',
    category: 1,
    unlockType: 1,
    role: 3,
    cover: { ground: 'room', things: 'dessa 150 420 290, bed 330 420 170' },
    text: '小朵有十个小枕头，红的、黄的、蓝的，堆得像一座小山。\n\n晚上，小猫来了，小朵送给它一个。还剩九个。小狗来了，小朵送给它一个。还剩八个。布娃娃也想要，小朵又送出去一个。还剩七个。\n\n送来送去，最后只剩下一个枕头了。小朵把头放在上面，软软的，暖暖的。\n\n原来，睡觉只要一个枕头就够了。房间里静悄悄的，十个朋友，十个枕头，十个甜甜的梦。晚安。',
  },
  {
    name: '云朵棉花糖',
    category: 1,
    unlockType: 2,
    role: 2,
    cover: { ground: 'night', things: 'yn 200 420 300, cloud 330 190 110' },
    text: '小猫做了一个梦。梦里的云朵，全是棉花糖。\n\n白色的云是牛奶味，粉色的云是草莓味，太阳下山的时候，橙色的云是橘子味。小猫搭着梯子，一口一口地尝。\n\n咦，最大的一朵云怎么是咸咸的？原来那是一朵正在哭的雨云，它找不到回家的路了。\n\n小猫给它指一指：“往北走三步，再往东走两步，就是你的家。”雨云笑了，变成了最甜的一朵。小猫也笑了，翻个身，继续做梦。',
  },
  {
    name: '灯先生要睡觉',
    category: 1,
    unlockType: 1,
    role: 6,
    cover: { ground: 'room', things: 'pell 150 420 290, light-bulb 330 260 130' },
    text: '街上有五盏路灯，它们每天晚上都要站岗。\n\n第一盏灯说：“我照着小刺猬回家。”第二盏灯说：“我照着送奶的叔叔。”第三盏灯照着一只迷路的小虫，第四盏灯照着一本忘在长椅上的书。\n\n第五盏灯最小，它说：“我没有什么可以照的。”这时候，一个小朋友趴在窗口，对它挥挥手：“小灯小灯，有你在，我就不怕黑啦。”\n\n第五盏灯亮得更暖了。天快亮的时候，五盏灯一盏一盏地闭上了眼睛。',
  },
  {
    name: '刺猬的苹果',
    category: 2,
    unlockType: 1,
    role: 6,
    cover: { ground: 'hills', things: 'hedgehog 200 400 190, red-apple 350 400 90, red-apple 90 400 70' },
    text: '小刺猬背着八个苹果往家走。走过小桥，掉了一个，被小鱼捡去了。走过草地，又掉了一个，被小羊捡去了。\n\n到了家门口，小刺猬数一数，只有六个了。他有点难过。\n\n这时候，小鱼送来一颗亮晶晶的石子，小羊送来一束香香的花。他们说：“谢谢你的苹果！”\n\n小刺猬把花插在瓶子里，把石子放在枕头边。他想：少了两个苹果，多了两个朋友，真好。',
  },
  {
    name: '蜗牛去旅行',
    category: 2,
    unlockType: 4,
    role: 3,
    cover: { ground: 'hills', things: 'snail 200 400 200, tulip 360 400 130' },
    text: '蜗牛背着房子去旅行。第一天，他爬过一片叶子。第二天，他爬过两片叶子。第三天，他爬过三片叶子。\n\n蚂蚁跑过来说：“太慢啦！”蜗牛说：“可是我看见了叶子上的露珠，每一颗里都有一个小太阳。”\n\n第四天，下雨了。蚂蚁忙着找地方躲雨，蜗牛把头一缩，就到家了。\n\n雨停了，蜗牛探出头来，说：“我们继续走吧，不着急。”',
  },
  {
    name: '星星邮递员',
    category: 3,
    unlockType: 1,
    role: 1,
    cover: { ground: 'space', things: 'qvt 200 420 290, envelope 350 250 90' },
    text: '天上有一位星星邮递员，每天晚上送三封信。\n\n第一封信送给大海，信上画着一条鱼。第二封信送给高山，信上画着一棵树。第三封信没有写名字，只画着一扇亮着灯的小窗户。\n\n邮递员飞呀飞，找到了那扇窗户。窗户里，一个小朋友正在等爸爸回家。\n\n他打开信，里面写着：“爸爸再过一个路口就到啦。”咚咚咚，门响了。星星邮递员眨眨眼睛，飞回了天上。',
  },
  {
    name: '摘星星的梯子',
    category: 3,
    unlockType: 1,
    role: 5,
    cover: { ground: 'space', things: 'ladder 200 420 300, star 220 130 100' },
    text: '小狐狸想摘一颗星星，他做了一架梯子。梯子有十级，够不着。他又接上十级，还是够不着。\n\n小兔子送来十级，小熊送来十级，小企鹅也送来十级。现在梯子有多少级了？\n\n小狐狸爬到最高的地方，星星就在眼前。可是星星说：“我要是走了，夜晚就少了一盏灯。”\n\n小狐狸想了想，没有摘星星，只是轻轻地摸了一下。那天晚上，他的手心亮亮的，照着朋友们一起回家。',
  },
]

/**
 * Has no slash at either end, so code that joins it to a file name must add one, while soundOf
 * returns a path complete with its file name.
 */
export const STORY_COVERS = 'story/cover'
/** Lasts as long as a fast reader needs. */
export const soundOf = (id: number) => `story/sound/${id}-${Math.round(stories[id - 1]!.text.length / 4)}s.mp3`

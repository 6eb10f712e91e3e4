import type { ThinkingInfo } from '../cards/CardThinking'

/** The thinking abilities in the order of their cards. The last two bear each other's number. */
// biome-ignore format: a table
export const abilities: readonly ThinkingInfo[] = [
  { uniqueID: '0', title: '思维1', role: 'rokko', roleScale: 0.31, desc: '思维训练是人类对事物的抽象结构与模式的描述手段,可以应用于现实世界的任何问题。' },
  { uniqueID: '1', title: '思维2', role: 'tivvy', roleScale: 0.87, desc: '逻辑思维能力是指正确、合理的思考能力，不仅是孩子智力开发必备的，也是锻炼逻辑思维，处理日常生活问题所必须的能力。' },
  { uniqueID: '2', title: '思维2', role: 'qvt', roleScale: 0.54, desc: '观察类比能力不仅是指善于发现不同事物之间的相似性的能力，也是寻找创新目标和解决问题的能力。' },
  { uniqueID: '3', title: '思维3', role: 'pell', roleScale: 0.88, desc: '判断分析能力是一个人智力水平的体现，能更深刻看清事物的本质，创造性地解决问题的能力。' },
  { uniqueID: '4', title: '思维4', role: 'bimbam', roleScale: 0.87, desc: '动手操作能力是指能把理论应用于实践中的能力，也是孩子有效从形象思维过渡到抽象逻辑思维的能力。' },
  { uniqueID: '5', title: '思维5', role: 'yn', roleScale: 0.87, desc: '空间想象力是孩子对客观事物的空间形式进行观察、分析、认知的抽象思维能力。' },
  { uniqueID: '6', title: '思维6', role: 'jorp', roleScale: 0.9, desc: '专注记忆力是孩子能够主动钻研知识和技能，并保持、再认识和重现的能力，是提升孩子专注力的基础能力。' },
  { uniqueID: '8', title: '思维8', role: 'morv', roleScale: 0.65, desc: '运算综合能力是把解决抽象的、复杂的现实问题转换为可以理解的常用运算公式的能力，也是强化基础知识的重要基础能力。' },
  { uniqueID: '7', title: '思维7', role: 'dessa', roleScale: 0.61, desc: '语言表达能力是指在口语及书面语言中运用字、词、句、段的能力，是人们发展智力和社交的核心能力。' },
]

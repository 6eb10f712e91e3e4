/** What the development shell's lessons have to count: each thing's picture and name. */
export const countables = [
  ['red-apple', '苹果'],
  ['butterfly', '蝴蝶'],
  ['soccer-ball', '足球'],
  ['tropical-fish', '小鱼'],
  ['balloon', '气球'],
  ['locomotive', '火车头'],
] as const

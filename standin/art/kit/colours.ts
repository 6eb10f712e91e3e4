/** Each colour with the darker one that gives it an edge to stand on. */
export const colours = {
  sky: ['#8fd8ff', '#4fb3ea'],
  leaf: ['#8edb6b', '#56ab3f'],
  sun: ['#ffd75e', '#e8a92c'],
  orange: ['#ff9d4d', '#dd6f22'],
  rose: ['#ffb3c0', '#e77a90'],
  red: ['#ff7d6e', '#d94a3d'],
  plum: ['#cdbcff', '#9a82e0'],
  teal: ['#7fe0d0', '#3fa99a'],
  cream: ['#fff6e2', '#ead7b0'],
  white: ['#ffffff', '#dbe4ee'],
  wood: ['#d9a066', '#a86f3a'],
  grey: ['#d9dde3', '#a9b0ba'],
  night: ['#56619e', '#343c70'],
} as const satisfies Record<string, readonly [face: string, edge: string]>

export type Colour = keyof typeof colours

export const ink = '#5b3a1e'

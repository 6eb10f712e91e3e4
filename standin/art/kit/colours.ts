/** Each colour with the darker one that gives it an edge to stand on, and one that outlines white letters on it. */
export const colours = {
  sky: ['#8fd8ff', '#4fb3ea', '#2f86bd'],
  leaf: ['#8edb6b', '#56ab3f', '#3d8a2c'],
  sun: ['#ffd75e', '#e8a92c', '#b9750f'],
  orange: ['#ff9d4d', '#dd6f22', '#c2570f'],
  rose: ['#ffb3c0', '#e77a90', '#c9536d'],
  red: ['#ff7d6e', '#d94a3d', '#b23127'],
  plum: ['#cdbcff', '#9a82e0', '#7659c2'],
  teal: ['#7fe0d0', '#3fa99a', '#288578'],
  cream: ['#fff6e2', '#ead7b0', '#a5805a'],
  white: ['#ffffff', '#dbe4ee', '#7d8ea3'],
  wood: ['#d9a066', '#a86f3a', '#7d4f20'],
  grey: ['#d9dde3', '#a9b0ba', '#7a8390'],
  night: ['#56619e', '#343c70', '#23295a'],
  // deep enough for white labels without an outline
  ocean: ['#2a78ab', '#1c5880', '#174f73'],
  forest: ['#38822a', '#27611c', '#1f5216'],
  rust: ['#bd5510', '#8f3f0a', '#7a3508'],
  berry: ['#7659c2', '#563e98', '#46307f'],
} as const satisfies Record<string, readonly [face: string, edge: string, letters: string]>

export type Colour = keyof typeof colours

export const ink = '#5b3a1e'

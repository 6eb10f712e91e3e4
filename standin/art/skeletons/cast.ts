/*
 * Holds the table of looks and turns its rows into figures and rigs. `named` hands a row to
 * `character`, and `acting` scales the result and adds the moves listed in a string. It returns a
 * function, so nothing is drawn until that is called. The scale is the inverse of `shownAt`: a
 * page that shows the figure at 0.5 gets it twice as large, and both cancel out. The names of the
 * moves must be parted by exactly one space, since a second one would yield an empty name.
 */
import { character, type Look } from './body'
import { moveFor } from './moves'
import { type Figure, type Rig, scaled, withMoves } from './rig'

/** The figures that have names. */
// biome-ignore format: a table
export const looks = {
  rokko: { skin: ['#ff9a45', '#e87a26'], suit: ['#ff9a45', '#e87a26'], belly: '#fff1dc', muzzle: '#fff1dc', ears: 'pointed', earTips: '#8a4a24', wears: 'goggles', tail: 'bushy' },
  tivvy: { skin: ['#ffc2d4', '#f09ab3'], suit: ['#ffc2d4', '#f09ab3'], belly: '#fff', muzzle: '#fff', ears: 'long', wears: 'bow', tail: 'round' },
  qvt: { skin: ['#9fe5e0', '#62bdb8'], suit: ['#6fcfd0', '#3fa3a8'], belly: '#e6fffc', ears: 'feelers', earTips: '#ffd75e', nose: 'none', badge: 'gear' },
  pell: { skin: ['#6fb3f2', '#4a8fd1'], suit: ['#6fb3f2', '#4a8fd1'], belly: '#fff', muzzle: '#fff', nose: 'beak', shoes: '#ffab3d', wears: 'scarf', tail: 'round' },
  bimbam: { skin: ['#c98f56', '#a87040'], suit: ['#ff7d6e', '#d94a3d'], muzzle: '#ffe9cf', ears: 'round', badge: 'drum' },
  yn: { skin: ['#cdbcff', '#a48ee6'], suit: ['#cdbcff', '#a48ee6'], belly: '#f4efff', muzzle: '#f4efff', ears: 'pointed', earTips: '#9a82e0', hair: 'tuft', hairColour: '#ff8fa3', tail: 'thin' },
  jorp: { skin: ['#9bdc6e', '#6db547'], suit: ['#9bdc6e', '#6db547'], belly: '#f3ffd8', muzzle: '#f3ffd8', ears: 'fins', earTips: '#ffd75e', tail: 'thin' },
  morv: { skin: ['#8f93d9', '#6a6eb8'], suit: ['#8f93d9', '#6a6eb8'], belly: '#ffe9a3', ears: 'horns', earTips: '#ffe9a3', nose: 'none', hair: 'tuft', hairColour: '#5f63ab' },
  dessa: { skin: ['#ffe0c2', '#f2c39b'], suit: ['#ffd75e', '#e8a92c'], legs: '#56619e', shoes: '#ff7d6e', hair: 'tails', hairColour: '#a8562e', nose: 'none', badge: 'open-book' },
  selka: { skin: ['#ffffff', '#dbe4ee'], suit: ['#8fd8ff', '#4fb3ea'], muzzle: '#fff6e2', ears: 'pointed', earTips: '#ffb3c0', wears: 'bow', tail: 'thin', badge: 'star' },
  bromo: { skin: ['#b98a62', '#96693f'], suit: ['#8edb6b', '#56ab3f'], muzzle: '#f2dcc0', ears: 'horns', earTips: '#fff1dc', badge: 'wrench' },
  dorrik: { skin: ['#7fe0d0', '#3fa99a'], suit: ['#7fe0d0', '#3fa99a'], belly: '#fff6e2', muzzle: '#e3fff9', ears: 'horns', earTips: '#ffab3d', tail: 'thin', wings: '#ffd75e' },
  /** The mascot of the pet's world. */
  pimmo: { skin: ['#ffe27a', '#efb93c'], suit: ['#ffe27a', '#efb93c'], belly: '#fff9e0', ears: 'feelers', earTips: '#ff8fa3', nose: 'none', wings: '#dff5ff' },
  /** The pet. It grows, see pet.ts. */
  tumbo: { skin: ['#cdf09f', '#9bd067'], suit: ['#cdf09f', '#9bd067'], belly: '#fbffe9', muzzle: '#f4ffd9', ears: 'round', nose: 'none', sprout: 'bud', tail: 'round' },
  boy: { skin: ['#ffdfc0', '#f2c19a'], suit: ['#4fb3ea', '#3b8fc2'], legs: '#56619e', shoes: '#ff7d6e', hair: 'short', nose: 'none', badge: 'rocket' },
  girl: { skin: ['#ffe3c8', '#f4c7a2'], suit: ['#ff8fa3', '#e06a83'], legs: '#9a82e0', shoes: '#ffd75e', hair: 'tails', nose: 'none', badge: 'star' },
  runnerBoy: { skin: ['#ffdfc0', '#f2c19a'], suit: ['#8edb6b', '#56ab3f'], legs: '#3b8fc2', shoes: '#ff9d4d', hair: 'short', nose: 'none', wears: 'cap', earTips: '#56ab3f' },
  runnerGirl: { skin: ['#ffe3c8', '#f4c7a2'], suit: ['#ffd75e', '#e8a92c'], legs: '#e06a83', shoes: '#4fb3ea', hair: 'tails', nose: 'none', wears: 'cap', earTips: '#e06a83' },
  snail: { skin: ['#ffd0a8', '#eba877'], suit: ['#cdbcff', '#9a82e0'], belly: '#fff6e2', ears: 'feelers', earTips: '#9a82e0', nose: 'none' },
} satisfies Record<string, Look>

/**
 * `satisfies` checks each row against Look but keeps the keys, so this is the union of the names
 * in the table. Annotated as a Record<string, Look>, the table would widen it to string, and a
 * misspelt name among the guests would no longer fail to compile.
 */
export type Name = keyof typeof looks

/**
 * Builds a new figure on each call, but the eyes, mouths, tears and stars in it are the same
 * objects for all characters. Changing one of those in place would change it for the others too.
 */
export const named = (name: Name): Figure => character(looks[name])

/**
 * Object.keys is typed as string[], so the cast brings the union back; it holds because the table
 * is a literal with no other keys. The order is that of the rows, from rokko to snail.
 */
export const names = Object.keys(looks) as Name[]

/** The guests of the observation games: the short names of their files, and the figures that play them. */
export const guests = {
  gux: 'bromo',
  wib: 'selka',
  jov: 'tivvy',
  tob: 'pimmo',
  zzk: 'pell',
  vz: 'morv',
  quv: 'qvt',
  doz: 'bimbam',
  tapy: 'jorp',
} as const satisfies Record<string, Name>

/** A named figure with these moves, as high as all others when the page shows it at `shownAt`, and `beside` the origin. */
export const acting =
  (name: Name, moves: string, shownAt = 1, beside = 0): (() => Rig) =>
  () =>
    withMoves(scaled(named(name), 1 / shownAt, 0, beside), moves.split(' '), moveFor)

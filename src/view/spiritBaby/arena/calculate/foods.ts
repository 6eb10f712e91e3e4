/*
 * Picks random food pictures by their paths. anyFood draws from both lists together; twoFoods
 * takes one from each, and as the lists share no name, the two always differ.
 */
import { oneOf } from '../../../../core/random'
import { pictures } from './GameMode'

// biome-ignore format: a list
const ITEMPIC = ['caomei', 'baozi', 'boluo', 'hanbao', 'huacai', 'huluobo', 'mifan', 'nangua', 'niupai']
// biome-ignore format: a list
const ITEMPIC2 = ['pangxie', 'pingguo', 'pisha', 'qiezi', 'sela', 'shui', 'tianfuluo', 'xiangjiao', 'yangcong']

const pictureOf = (names: readonly string[]) => `${pictures}/${oneOf(names)}.png`

export const anyFood = (): string => pictureOf([...ITEMPIC, ...ITEMPIC2])
export const twoFoods = (): [string, string] => [pictureOf(ITEMPIC), pictureOf(ITEMPIC2)]

/*
 * Tells how each of a level's three boards looks and sounds. A variant and a board number lead to
 * a theme, and the theme is the key of a scene with the clock's pictures, a font colour and the
 * atlases to load. The voice is found from the same table of variants. Only numbers and paths come
 * from here; loading and playing is up to the caller.
 */
import { art } from './constants'

interface Scene {
  timgBgUrl: string
  shuImgUrl: string
  fontColor: string
  /**
   * Full paths of atlases, not folder names. Theme 8 needs two of them, 4x4 and startimg.
   */
  loadAtlas: string[]
}

const atlas = (folder: string) => `res/atlas/${art}/${folder}.atlas`

const scene = (ground: string, line: string, fontColor: string, ...folders: string[]): Scene => ({
  timgBgUrl: `${art}/config_share/${ground}.png`,
  shuImgUrl: `${art}/config_share/${line}.png`,
  fontColor,
  loadAtlas: folders.map(atlas),
})

const violet = (...folders: string[]) => scene('shudu_pic4_timedk', 'shudu_pic4_time_zhongjian', '#fafbfc', ...folders)
const sandy = (...folders: string[]) => scene('sd1_pic_jsd', 'sd1_pic_shu', '#cf603a', ...folders)

/** What a theme gives the clock, and the pictures that its boards need. */
export const timeBoxArr: Record<number, Scene> = {
  1: sandy('config_1'),
  2: scene('sd2_pic_js', 'sd2_pic_shu1', '#6eaade', 'config_2', 'config_1'),
  3: scene('sd3_pic_sjk', 'sd3_pic_shu', '#66ace9', 'config_3', 'config_1'),
  4: scene('sd4_pic_sj', 'sd4_pic_sjs', '#f3adc6', 'config_4'),
  5: violet('config_5'),
  6: violet('config_6'),
  7: violet('startimg'),
  8: violet('4x4', 'startimg'),
  9: sandy('5x5', 'startimg'),
  10: sandy('6x6', 'startimg'),
}

interface Variant {
  /** Themes of the three boards. */
  themes: readonly [number, number, number]
  /** Folder of the voices. */
  voices: string
  /** The first two boards ask in other words than the last. */
  twoVoices?: boolean
}

/**
 * Keyed by the first part of a level's code. For a name without an entry, such as nine, both
 * functions below throw.
 */
const variants: Record<string, Variant> = {
  sawtooth: { themes: [1, 2, 3], voices: 'juchi', twoVoices: true },
  killer: { themes: [4, 5, 6], voices: 'shashou' },
  inequality: { themes: [4, 5, 6], voices: 'budenghao' },
  oddeven: { themes: [4, 5, 6], voices: 'jiou' },
  three: { themes: [7, 9, 7], voices: '3x3', twoVoices: true },
  four: { themes: [8, 10, 8], voices: '4x4', twoVoices: true },
  five: { themes: [9, 9, 9], voices: '5x5', twoVoices: true },
  six: { themes: [10, 8, 10], voices: '6x6', twoVoices: true },
}

/**
 * Boards count from 1: board 2 of a killer level reads index 1 and gets theme 5.
 */
export const themeOf = (variant: string, board: number): number => variants[variant]!.themes[board - 1]!

/**
 * For three with size 3, boards 1 and 2 get 3x3/t3.wav and board 3 gets 3x3/s3.wav. Killer has no
 * second wording, so each of its boards gets the s file.
 */
export function voiceOf(variant: string, size: number, board: number): string {
  const { voices, twoVoices } = variants[variant]!
  return `${art}/newsound/${voices}/${twoVoices && board < 3 ? 't' : 's'}${size}.wav`
}

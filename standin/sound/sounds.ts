import { hum, pitch, type Sound, silence, strike } from './tones'

/** Numbers from 0 to 1 that are always the same for the same name. */
const dice = (name: string) => {
  let state = 7
  for (const letter of name) state = (Math.imul(state, 31) + letter.charCodeAt(0)) >>> 0
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    return state / 2 ** 32
  }
}

/** Bars struck one after the other; `steps` are half tones. */
const run = (steps: number[], gap: number, fade: number, loud = 0.2): Sound => {
  const sound = silence(gap * steps.length + fade * 4)
  steps.forEach((step, i) => {
    strike(sound, { at: i * gap, hertz: pitch(step), fade, loud })
  })
  return sound
}

const slide = (step: number, bend: number, fade: number, loud = 0.25): Sound => {
  const sound = silence(fade * 5)
  strike(sound, { at: 0, hertz: pitch(step), fade, loud, bend })
  return sound
}

/** Sixteen seconds that repeat: broken chords, and a tune of five notes over them. */
const music = (name: string): Sound => {
  const next = dice(name)
  const key = Math.floor(next() * 5)
  const beat = 0.5
  const sound = silence(32 * beat)
  const chords = [
    [0, 7, 16],
    [9, 16, 24],
    [5, 12, 21],
    [7, 14, 23],
  ]
  const scale = [12, 14, 16, 19, 21, 24, 26, 28]
  let place = 3
  for (let i = 0; i < 32; i++) {
    const at = i * beat
    const chord = chords[Math.floor(i / 4) % 4]!
    strike(sound, { at, hertz: pitch(key + chord[[0, 1, 2, 1][i % 4]!]! - 12), fade: 0.5, loud: 0.07 })
    if (i % 2 === 1 && next() < 0.5) continue
    place = Math.max(0, Math.min(scale.length - 1, place + Math.floor(next() * 5) - 2))
    strike(sound, { at, hertz: pitch(key + scale[place]!), fade: 0.45, loud: 0.09 })
  }
  return sound
}

/** A voice that hums a sentence. */
const voice = (name: string, seconds: number): Sound => {
  const next = dice(name)
  const sound = silence(seconds)
  for (let at = 0.03; at < seconds - 0.15; ) {
    const length = Math.min(0.16 + next() * 0.12, seconds - at)
    hum(sound, at, length, 235 + next() * 70, 0.1)
    // takes a breath now and then
    at += length + (next() < 0.12 ? 0.3 : 0.02)
  }
  return sound
}

/** First match counts, tried on the path without its ending. */
const kinds: [RegExp, (path: string) => Sound][] = [
  // "story-90s.mp3" speaks for 90 seconds
  [/-(\d+)s$/, (path) => voice(path, Number(/(\d+)s$/.exec(path)![1]))],
  [/(^|[/_])(music|bg|bgm)$/, music],
  [/welcome\/\w+$/, (path) => voice(path, path.endsWith('welcome_0') ? 1.6 : 0.4)],
  [/(wrong|lose|miss)$/, () => run([7, 3], 0.16, 0.14)],
  [/(succ|true|win|hit|right)$/, () => run([12, 16, 19, 24], 0.09, 0.18)],
  [
    /(getreward|subscribe_success|role_level|elf_level1|dup_finish)$/,
    () => run([12, 16, 19, 24, 19, 24, 28], 0.11, 0.3),
  ],
  [/role_exp$/, () => run([12, 14, 16, 17, 19, 21, 23, 24], 0.07, 0.08, 0.12)],
  [/time_second$/, () => run([12], 0.1, 0.12)],
  [/time_go$/, () => run([24], 0.1, 0.3)],
  [/(click|food|catch|change|stop|draw|kaca)$/i, () => run([24], 0.02, 0.03)],
  [/gc9_pop$/, () => run([19, 24, 21, 26], 0.25, 0.05, 0.1)],
  [/(dong|gaizhang|faint)$/, () => slide(0, 0.6, 0.08, 0.35)],
  [/cutPage$/, () => slide(7, 2, 0.06, 0.1)],
  [/\/(niao|ss|gegege)$/, () => run([31, 34, 31, 36], 0.1, 0.05, 0.12)],
  [/./, (path) => voice(path, 1.6 + dice(path)() * 2)],
]

/** What sounds for a path without its ending. */
export const soundOf = (path: string): Sound => kinds.find(([pattern]) => pattern.test(path))![1](path)

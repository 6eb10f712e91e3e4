/** Samples a second: few, since sounds are made when they are asked for, but enough for soft ones. */
export const RATE = 16000

/** A piece of sound: samples from -1 to 1 that sounds are mixed into. */
export type Sound = Float32Array

export const silence = (seconds: number): Sound => new Float32Array(Math.round(seconds * RATE))

/** Half tones above the A of 220 Hz. */
export const pitch = (step: number): number => 220 * 2 ** (step / 12)

interface Tone {
  at: number
  hertz: number
  /** Seconds until the tone has faded to a third. */
  fade: number
  loud: number
  /** Where the pitch has gone after `fade`, as a factor. */
  bend?: number
}

/** One struck bar of a music box. What rings on past the end goes on at the start, so that tunes repeat seamlessly. */
export const strike = (sound: Sound, { at, hertz, fade, loud, bend = 1 }: Tone): void => {
  const start = Math.round(at * RATE)
  const length = Math.min(sound.length, Math.round(fade * 5 * RATE))
  let phase = 0
  for (let i = 0; i < length; i++) {
    const time = i / RATE
    phase += (2 * Math.PI * hertz * bend ** (time / fade)) / RATE
    const swell = Math.min(1, time / 0.004) * Math.min(1, (length - i) / 200)
    const wave = Math.sin(phase) + 0.25 * Math.sin(2 * phase) * Math.exp(-time / (fade / 2))
    sound[(start + i) % sound.length]! += loud * swell * Math.exp(-time / fade) * wave
  }
}

/** One hummed syllable: a round wave that swells and sinks. */
export const hum = (sound: Sound, at: number, seconds: number, hertz: number, loud: number): void => {
  const start = Math.round(at * RATE)
  const length = Math.min(Math.round(seconds * RATE), sound.length - start)
  let phase = 0
  for (let i = 0; i < length; i++) {
    const part = i / length
    phase += (2 * Math.PI * hertz * (1.04 - 0.1 * part)) / RATE
    const wave = Math.sin(phase) + 0.45 * Math.sin(2 * phase) + 0.2 * Math.sin(3 * phase)
    sound[start + i]! += loud * Math.sin(Math.PI * part) ** 0.7 * wave
  }
}

/** The bytes of a WAV file: one channel, 16 bits. */
export const wav = (sound: Sound): Buffer => {
  const file = Buffer.alloc(44 + sound.length * 2)
  file.write('RIFF', 0)
  file.writeUInt32LE(file.length - 8, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(1, 22)
  file.writeUInt32LE(RATE, 24)
  file.writeUInt32LE(RATE * 2, 28)
  file.writeUInt16LE(2, 32)
  file.writeUInt16LE(16, 34)
  file.write('data', 36)
  file.writeUInt32LE(sound.length * 2, 40)
  sound.forEach((value, i) => {
    file.writeInt16LE(Math.round(Math.max(-1, Math.min(1, value)) * 32767), 44 + i * 2)
  })
  return file
}

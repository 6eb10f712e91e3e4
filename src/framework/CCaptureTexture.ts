/*
 * Tells which textures were added and which went away between two captures, matching records by
 * address. `start` and `end` each take a capture, and `diff` compares them in both directions. Its
 * result is kept until the next capture drops it.
 */
import type { TextureRecord, TextureSnapshot } from './host'

type Textures = Map<string, TextureRecord>

const growth = (from: Textures, to: Textures): TextureRecord[] => {
  const grown: TextureRecord[] = []
  for (const record of to.values()) {
    const before = from.get(record.url)
    const count = record.count - (before?.count ?? 0)
    // A texture that was not there before goes in as it is; one grown from 2 to 5 goes in as a
    // copy with count 3 and `ram` times 3.
    if (!before) grown.push(record)
    else if (count > 0) grown.push({ ...record, count, ram: record.ram * count })
  }
  return grown
}

/** Finds textures that stay behind, by comparing two snapshots. */
export class CCaptureTexture {
  private mStartMap: Textures = new Map()
  private mEndMap: Textures = new Map()
  private mDiff?: { more: TextureRecord[]; less: TextureRecord[] }

  constructor(private readonly mCaptureCall: () => TextureSnapshot) {}

  start(): this {
    this.mStartMap = this.take()
    return this
  }
  end(): this {
    this.mEndMap = this.take()
    return this
  }
  diff(): { more: TextureRecord[]; less: TextureRecord[] } {
    this.mDiff ??= { more: growth(this.mStartMap, this.mEndMap), less: growth(this.mEndMap, this.mStartMap) }
    return this.mDiff
  }

  private take(): Textures {
    this.mDiff = undefined
    const textures: Textures = new Map()
    for (const record of this.mCaptureCall().list) if (!textures.has(record.url)) textures.set(record.url, record)
    return textures
  }
}

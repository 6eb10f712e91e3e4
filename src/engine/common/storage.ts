/** Texts that outlive the app's run; in memory alone where the browser refuses to store, or has no room. */
class TextStorage {
  private readonly memory = new Map<string, string>()
  readonly supported = usable()

  get(key: string): string | null {
    return this.memory.get(key) ?? (this.supported ? localStorage.getItem(key) : null)
  }

  /** Never throws. False when the text will be gone with the app. */
  set(key: string, text: string): boolean {
    try {
      localStorage.setItem(key, text)
      this.memory.delete(key)
      return true
    } catch {
      this.memory.set(key, text)
      return false
    }
  }

  remove(key: string): void {
    this.memory.delete(key)
    if (this.supported) localStorage.removeItem(key)
  }
}

/** Only reads: a full storage is still usable. */
function usable(): boolean {
  try {
    localStorage.getItem('?')
    return true
  } catch {
    return false
  }
}

export const storage = new TextStorage()

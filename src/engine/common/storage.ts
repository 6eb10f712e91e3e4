/** Texts that outlive the app's run; in memory alone where the browser refuses to store. */
class TextStorage {
  private readonly memory = new Map<string, string>()
  readonly supported = usable()

  get(key: string): string | null {
    return this.supported ? localStorage.getItem(key) : (this.memory.get(key) ?? null)
  }

  set(key: string, text: string): void {
    if (this.supported) localStorage.setItem(key, text)
    else this.memory.set(key, text)
  }

  remove(key: string): void {
    if (this.supported) localStorage.removeItem(key)
    else this.memory.delete(key)
  }
}

function usable(): boolean {
  try {
    localStorage.setItem('?', '')
    localStorage.removeItem('?')
    return true
  } catch {
    return false
  }
}

export const storage = new TextStorage()

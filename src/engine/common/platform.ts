const agent = navigator.userAgent

/** What the app may ask of the machine that it runs on. */
export const platform = {
  isIOS: /iPhone|iPad|iPod/.test(agent) || (/Macintosh/.test(agent) && navigator.maxTouchPoints > 1),
  isAndroid: /Android/.test(agent),
  get clientWidth() {
    return window.innerWidth
  },
  get clientHeight() {
    return window.innerHeight
  },
}

/** The phone shells put this into the page; a browser has none. */
export interface PlatformClasses {
  /** The class itself, for static methods. */
  getClass(name: string): PlatformObject
  newObject(name: string): PlatformObject
}
export interface PlatformObject {
  call(method: string, message: Record<string, unknown>): unknown
}

export const platformClasses = (): PlatformClasses | undefined =>
  (globalThis as { platformClasses?: PlatformClasses }).platformClasses

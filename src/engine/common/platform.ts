export const systemOf = ({ userAgent, maxTouchPoints }: Pick<Navigator, 'userAgent' | 'maxTouchPoints'>) => ({
  // an iPad may call itself a Mac
  isIOS: /iPhone|iPad|iPod/.test(userAgent) || (/Macintosh/.test(userAgent) && maxTouchPoints > 1),
  isAndroid: /Android/.test(userAgent),
})

/** What the app may ask of the machine that it runs on. */
export const platform = {
  ...systemOf(navigator),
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

/** A picture of the screen, or of a part of it. */
export interface Capture {
  /** A PNG file. */
  data: Uint8Array
  width: number
  height: number
}

/** Runs the app's script in the phone shells: only it can see the whole screen and write files. */
export interface NativeRuntime {
  grabScreen(): Promise<Capture>
  /** Resolves once the file is whole. */
  writeJpeg(picture: Capture, path: string): Promise<void>
}

export const nativeRuntime = (): NativeRuntime | undefined =>
  (globalThis as { nativeRuntime?: NativeRuntime }).nativeRuntime

interface Lockable {
  lock?(to: string): Promise<void>
}

/** Landscape, whichever way up. Phone shells read the setting; a page on its own asks the browser, which may refuse. */
Object.assign(globalThis, { orientationSetting: 'sensor_landscape' })
const asked = (screen.orientation as Lockable | undefined)?.lock?.('landscape')
asked?.catch((error) => console.debug('any orientation:', error.message))

export {}

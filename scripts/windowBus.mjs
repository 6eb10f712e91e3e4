import { build } from 'vite'

/** Puts the window bus beside the app's build, as a plain script: it joins the window that loads it, and offers `windowBus.joinBus` for others. */
export const windowBus = () => ({
  name: 'window-bus',
  apply: 'build',
  async generateBundle() {
    const [{ output }] = await build({
      configFile: false,
      publicDir: false,
      logLevel: 'warn',
      build: {
        write: false,
        target: ['chrome89', 'safari15'],
        lib: { entry: 'src/bridge/windowBus.ts', name: 'windowBus', formats: ['iife'] },
      },
    })
    this.emitFile({ type: 'asset', fileName: 'windowBus.js', source: output[0].code })
  },
})

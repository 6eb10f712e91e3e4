import type { NativeRuntime } from '../../src/engine/common'
import { answer } from './messages'

/** The server keeps the files, so that the app can show what it has saved. */
answer<{ param: { dir: string } }>('mate', ({ param }, reply) =>
  reply({ code: 1, param: { fullPath: `/phone${param.dir}/` } }),
)

/** What phones put into the app's page. */
export const runtimeOf = (app: Window): NativeRuntime => ({
  grabScreen: () =>
    new Promise((resolve, reject) => {
      // the app leaves out frames of a fast display, but never the next one of a window that has changed
      app.dispatchEvent(new Event('resize'))
      // after the app's own drawing, before the picture is handed to the display
      app.requestAnimationFrame(() => {
        const screen = app.document.querySelector('canvas')!
        const { width, height } = screen
        screen.toBlob(async (blob) => {
          if (blob) resolve({ data: new Uint8Array(await blob.arrayBuffer()), width, height })
          else reject(new Error('The screen could not be read'))
        })
      })
    }),

  async writeJpeg({ data, width, height }, path) {
    const canvas = new OffscreenCanvas(width, height)
    const picture = await createImageBitmap(new Blob([data as BufferSource]))
    canvas.getContext('2d')!.drawImage(picture, 0, 0)
    await fetch(path, { method: 'PUT', body: await canvas.convertToBlob({ type: 'image/jpeg' }) })
  },
})

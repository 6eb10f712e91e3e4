import { joinBus } from '../../src/bridge/windowBus'
import { runtimeOf } from './captures'

let frame: HTMLIFrameElement | undefined

/** Starts the app's page, with the query of the shell's page. */
export function startApp(): void {
  stopApp()
  const started = document.createElement('iframe')
  frame = started
  started.src = `/${location.search}`
  let loads = 0
  // a page that reloads itself has lost the bus
  started.onload = () => {
    if (++loads > 1 && frame === started) startApp()
  }
  document.querySelector('main')?.append(started)
  // the app's page takes over the window of the empty one, with all that is in it
  const app = started.contentWindow!
  joinBus(app)
  Object.assign(app, { nativeRuntime: runtimeOf(app) })
}

export function stopApp(): void {
  frame?.remove()
  frame = undefined
}

/** A hidden frame keeps its size, unlike one that isn't displayed at all. */
export function showApp(visible: boolean): void {
  if (frame) frame.style.visibility = visible ? '' : 'hidden'
}

// A PC shell loads this file into its pages: they and the app's page then hear one another.
import '../compat'
import { isRecord } from './isRecord'

type Listener = (data: unknown, type?: string) => void
/** Gives the data of the target event, or `{ type, data }`. With undefined or null that event isn't sent. */
type Converter = (data: unknown, type?: string) => unknown
type Fire = (event: string, data?: unknown, type?: string) => void

/** The bus between windows. One of them holds it for all. */
export interface MPBUS {
  routerBus: Map<string, { event: string; converter: Converter }>
  allWin: Window[]
  _fire: Fire
}

/** Each window's own access to the bus. */
export interface MP {
  BUSWINDOW?: BusWindow
  eventBus: Map<string, Listener>
  parentWindow(window: Window): Window | undefined
  _getBusWindow(window: Window): BusWindow | undefined
  register(window: Window): void
  unregister(window: Window): void
  send: Fire
  /** An event has one listener in each window: a later one replaces it. */
  on(event: string, listener: Listener): void
  route(event: string, target: string, converter: Converter): void
  _fire: Fire
}

export type BusWindow = Window & { MP?: MP; MPBUS?: MPBUS }

const ownMP = (window: BusWindow) => (Object.hasOwn(window, 'MP') ? window.MP : undefined)
const report = (error: unknown) => console.error('--------MP ERROR: ', error)

function remove(windows: Window[], window: Window): void {
  const at = windows.indexOf(window)
  if (at >= 0) windows.splice(at, 1)
}

/** Closed, or gone to another site. */
function isGone(window: Window): boolean {
  try {
    return !window || window.closed || !window.document
  } catch (error) {
    report(error)
    return true
  }
}

const createBus = (): MPBUS => ({
  routerBus: new Map(),
  allWin: [],
  _fire(event, data, type) {
    for (const window of [...this.allWin]) {
      try {
        if (isGone(window)) remove(this.allWin, window)
        else ownMP(window)?._fire(event, data, type)
      } catch (error) {
        report(error)
        remove(this.allWin, window)
      }
    }
    const route = this.routerBus.get(event)
    if (!route) return
    try {
      const result = route.converter(data, type)
      if (result === undefined || result === null) return
      const own = (name: string, other: unknown) =>
        Object.hasOwn(Object(result), name) ? (result as Record<string, unknown>)[name] : other
      this._fire(route.event, own('data', result), own('type', type) as string | undefined)
    } catch (error) {
      report(error)
    }
  },
})

const createMP = (here: BusWindow): MP => ({
  eventBus: new Map(),
  parentWindow(window) {
    if (window.opener && window.opener !== window) return window.opener
    return window.parent === window ? undefined : window.parent
  },
  _getBusWindow(window) {
    // two windows can be the opener of one another
    const seen = new Set<Window>()
    for (let at: BusWindow | undefined = window; at && !seen.has(at); at = this.parentWindow(at)) {
      seen.add(at)
      try {
        if (isRecord(at.MPBUS)) return at
      } catch {
        // belongs to another site
      }
    }
    return undefined
  },
  register(window) {
    const holder = this._getBusWindow(window) ?? here
    holder.MPBUS ??= createBus()
    const { allWin } = holder.MPBUS
    for (const other of [...allWin]) if (isGone(other)) remove(allWin, other)
    if (!allWin.includes(window)) allWin.push(window)
    this.BUSWINDOW = holder
  },
  unregister(window) {
    if (this.BUSWINDOW?.MPBUS) remove(this.BUSWINDOW.MPBUS.allWin, window)
  },
  send(event, data, type) {
    this.BUSWINDOW?.MPBUS?._fire(event, data, type)
  },
  on(event, listener) {
    this.eventBus.set(event, listener)
  },
  route(event, target, converter) {
    this.BUSWINDOW?.MPBUS?.routerBus.set(event, { event: target, converter })
  },
  _fire(event, data, type) {
    this.eventBus.get(event)?.(data, type)
  },
})

/** A shell calls it for a page that it is about to fill. */
export function joinBus(window: BusWindow): MP {
  const known = ownMP(window)
  if (known) return known
  const mp = createMP(window)
  window.MP = mp
  mp.register(window)
  return mp
}

joinBus(window)

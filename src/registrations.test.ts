/*
 * Builds the layout of every page in both tables and collects the names that no registered class
 * answers to. Both registrations run before the first lookup, and a page whose layout can't be
 * built is reported by its key alone.
 */
import { expect, test } from 'vitest'
import { COrraEngine } from './core/COrraEngine'
import type { PageFile } from './core/pages/PageConfig'
import { classes, type Element, loader } from './engine'
import { registerClasses } from './registrations'
import { SpiritBaby } from './view/spiritBaby/SpiritBaby'

/** The names in a layout that stand for no registered class. */
const unknownIn = ({ type, props, child }: Element): string[] => {
  const { runtime } = props as { runtime?: string }
  // A Script counts by its runtime only, so one without a runtime is reported as unknown; other
  // elements need their type, and their runtime if they have one.
  const named = type === 'Script' ? [runtime] : runtime ? [type, runtime] : [type]
  const unknown = named.filter((name) => !classes.get(String(name))) as string[]
  return [...unknown, ...(child as readonly Element[]).flatMap(unknownIn)]
}

test('every page of both tables has a class, and a layout of known parts', async () => {
  loader.basePath = '/'
  const tables = ['config/pageConfig.json', 'config/pageConfig_spiritBaby.json']
  const files = await Promise.all(tables.map((path) => loader.load<PageFile>(path)))
  registerClasses()
  SpiritBaby.instance.registerCls()
  const faults = Object.entries<PageFile[string]>(Object.assign({}, ...files)).flatMap(([key, page]) => {
    try {
      const layout = COrraEngine.prototype.getPageUIView(page)
      // The set names a part once per page, however often the layout uses it.
      return [...new Set(unknownIn(layout))].map((name) => `${key}: ${name}`)
    } catch {
      return [key]
    }
  })
  // shells may know its key, so the table keeps it, but nothing here opens it
  expect(faults).toEqual(['SHOPPING_HOME'])
})

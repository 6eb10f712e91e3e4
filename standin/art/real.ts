import { statSync } from 'node:fs'

/** Whether the operator's own file lies in public/, which then takes the drawing's place. */
export const isReal = (path: string): boolean =>
  statSync(`public/${path}`, { throwIfNoEntry: false })?.isFile() ?? false

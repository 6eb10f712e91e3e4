import { existsSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'
import { puzzleFile, puzzleNames } from './files'

/** Sudoku puzzles ship with the app: these, where the operator has none. */
export const shippedPuzzles = (): Plugin => {
  let publicDir = ''
  return {
    name: 'shipped-puzzles',
    apply: 'build',
    configResolved: (config) => {
      publicDir = config.publicDir
    },
    generateBundle() {
      for (const name of puzzleNames) {
        const fileName = `config/${name}.json`
        if (!existsSync(join(publicDir, fileName)))
          this.emitFile({ type: 'asset', fileName, source: puzzleFile(name)! })
      }
    },
  }
}

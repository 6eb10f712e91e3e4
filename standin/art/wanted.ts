import { existsSync, readFileSync } from 'node:fs'
import { appendFile, mkdir } from 'node:fs/promises'

const FOLDER = 'node_modules/.cache/art'
const FILE = `${FOLDER}/wanted.txt`

/** Keeps the paths of pictures that the running app asked for, but that have no drawing; `npm run art:missing` lists them. */
export async function noteWanted(path: string): Promise<void> {
  await mkdir(FOLDER, { recursive: true })
  await appendFile(FILE, `${path}\n`)
}

export const wantedBefore = (): string[] =>
  existsSync(FILE) ? readFileSync(FILE, 'utf8').split('\n').filter(Boolean) : []

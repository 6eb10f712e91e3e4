// Runs before node_modules exists: only what Node brings.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { delimiter, join } from 'node:path'

// Vite warns of imports that a loader of its future would refuse
process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = 'true'
// Windows takes the blank before "&&" for a part of the setting
for (const name in process.env) if (name.startsWith('VITE_')) process.env[name] = process.env[name].trim()

const lockedPackages = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {})

export const run = (command) => spawnSync(command, { shell: true, stdio: 'inherit' }).status === 0

/** Installs the packages unless each one is there in the version that the lock file names. */
export function installPackages() {
  const installed = lockedPackages('node_modules/.package-lock.json')
  const missing = Object.entries(lockedPackages('package-lock.json')).some(
    ([path, { version, optional }]) => path !== '' && !optional && installed[path]?.version !== version,
  )
  if (missing && !run('npm ci --no-audit --no-fund')) process.exit(1)
}

/** The browser for tests: the setting CHROMIUM, else Debian's name on PATH. Where there is neither, Playwright finds its own. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const folders = (process.env.PATH ?? '').split(delimiter)
  return folders.map((folder) => join(folder, 'chromium')).find((file) => existsSync(file))
}

export function installChromium() {
  const found = findChromium()
  if (found && existsSync(found)) return
  if (found) {
    console.error(`CHROMIUM names ${found}, which does not exist.`)
    process.exit(1)
  }
  const isDebian = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
  if (isDebian && run('apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq chromium')) return
  // has nothing to do from the second time on
  if (run('playwright install chromium')) return
  console.error('The tests need Chromium: install it, or name its program in the setting CHROMIUM.')
  process.exit(1)
}

// All checks in turn. With arguments only the tests run, and vitest gets them: npm test -- src/x.test.ts
import { spawnSync } from 'node:child_process'
import { existsSync, rmSync } from 'node:fs'
import { installChromium, installPackages } from './setup.mjs'

/** Runs one check. With `talks` its output shows even when all is well. */
function step(name, command, talks = false) {
  const start = performance.now()
  const { status, stdout, stderr } = spawnSync(command, {
    shell: true,
    stdio: ['ignore', talks ? 'inherit' : 'pipe', talks ? 'inherit' : 'pipe'],
    encoding: 'utf8',
    maxBuffer: 2 ** 28,
  })
  const seconds = ((performance.now() - start) / 1000).toFixed(1)
  console.log(`${status === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`)
  if (status === 0) return
  if (!talks) console.log(stdout + stderr)
  process.exit(1)
}

// a log file shows colours as noise
if (!process.stdout.isTTY) process.env.NO_COLOR = '1'

installPackages()
installChromium()

// folders of its own, since several people may test the same work tree at once
const own = `.cache/test-${process.pid}`
process.env.VITE_CACHE = `${own}/vite`
process.on('exit', () => rmSync(own, { recursive: true, force: true }))

const files = process.argv.slice(2)
if (files.length > 0) {
  step('tests', `vitest run ${files.map((file) => JSON.stringify(file)).join(' ')}`, true)
} else {
  const build = `${own}/build`
  step('types', 'tsc --noEmit')
  step('lint', 'biome ci --colors=off')
  if (existsSync('index.html')) {
    step('build', `vite build --outDir ${build}`)
    step('first screen of the build', `node scripts/built.mjs ${build}`)
  }
  step('tests', 'vitest run --reporter=dot', true)
}

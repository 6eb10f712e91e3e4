/*
 * Lays the drawings of the wanted folders out on one HTML page, has Chromium photograph it and
 * prints the path of the PNG. Pictures that already have a real file are left out. The folder is
 * matched as a prefix, and the check for an empty result comes before the browser starts.
 */
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { findChromium } from '../../scripts/setup.mjs'
import { folders, picturesIn } from './catalogue'
import { document, type Picture } from './kit'
import { realFiles } from './realFiles'
import { samples } from './samples'

// `npm run art:sheet -- pages/login` draws all pictures below a folder on one PNG, to look at. "kit" shows the kit.

const wanted = process.argv[2] ?? ''
const real = realFiles()
const waiting = (folder: string) =>
  Object.fromEntries(Object.entries(picturesIn(folder)).filter(([file]) => !real.has(`${folder}/${file}`)))
const tables: [string, Record<string, Picture>][] =
  wanted === 'kit'
    ? [[wanted, samples()]]
    : folders.filter((folder) => wanted && folder.startsWith(wanted)).map((folder) => [folder, waiting(folder)])
// `every` also holds for an empty list, so a missing argument and an unknown folder end here too.
if (tables.every(([, table]) => Object.keys(table).length === 0)) {
  console.error('Name a folder with pictures that still wait for a real one: npm run art:sheet -- pages/login')
  process.exit(1)
}

const figure = ([name, it]: [string, Picture]) => {
  // Shrinks to fit 480 by 380 but never enlarges: 960×400 gives min(1, 0.5, 0.95) = 0.5, so it
  // shows 480 wide.
  const scale = Math.min(1, 480 / it.width, 380 / it.height)
  // Base64 keeps the quotes of the SVG from ending the src attribute.
  const image = `data:image/svg+xml;base64,${Buffer.from(document(it)).toString('base64')}`
  return `<figure><img src="${image}" width="${it.width * scale}"><figcaption>${name} ${it.width}×${it.height}</figcaption></figure>`
}
const page = `<style>
  body { margin: 16px; font: 13px sans-serif; display: flex; flex-wrap: wrap; gap: 14px; align-items: end; background: #a9c4b4 }
  h2 { width: 100%; margin: 8px 0 0 } figure { margin: 0 } img { display: block; outline: 1px dotted #0004 }
</style>${tables.map(([name, table]) => `<h2>${name}</h2>${Object.entries(table).map(figure).join('')}`).join('')}`

const browser = await chromium.launch({ executablePath: findChromium() })
const view = await browser.newPage({ viewport: { width: 1500, height: 300 } })
await view.setContent(page)
const path = join(tmpdir(), `art-${wanted.replaceAll('/', '-')}.png`)
await view.screenshot({ path, fullPage: true })
await browser.close()
console.log(path)

// Draws moments of figures side by side, to be looked at: node standin/art/skeletons/look.mjs out.png path[:move[@ms,ms...]] ...
import { writeFileSync } from 'node:fs'
import { chromium } from 'playwright'
import { createServer } from 'vite'
import { findChromium } from '../../../scripts/setup.mjs'

/**
 * The first argument is the file to write, the rest are figures.
 */
const [out = 'look.png', ...wanted] = process.argv.slice(2)
const [WIDTH, HEIGHT, SCALE] = (process.env.CELL ?? '300x420x0.8').split('x').map(Number)
/**
 * Runs without a port of its own; it serves to load the TypeScript modules below into Node.
 */
const vite = await createServer({
  configFile: false,
  server: { middlewareMode: true },
  appType: 'custom',
  logLevel: 'error',
})
const { rigOf } = await vite.ssrLoadModule('/standin/art/skeletons/table.ts')
const { build } = await vite.ssrLoadModule('/standin/art/skeletons/rig.ts')
const { findMove, newPose, poseAt, readSkeleton } = await vite.ssrLoadModule('/src/engine/common/skeletonData.ts')
const { prefixIds } = await vite.ssrLoadModule('/standin/art/kit.ts')

const cells = wanted.flatMap((text) => {
  // Splits path, moves and times: `a/b:stand+talk@0,500` gives four cells, two moves at two times
  // each. Without a name the first move is taken, without times the moment 0.
  const [, path, name, times = '0'] = /^([^:]+)(?::([^@]*)(?:@(.*))?)?$/.exec(text)
  const rig = rigOf(path)
  if (!rig) throw new Error(`there is no figure ${path}`)
  const { file } = build(rig)
  // The figure goes through JSON and the engine's own reader, so the sheet shows what the built
  // file holds and not just the rig.
  const skeleton = readSkeleton(new TextEncoder().encode(JSON.stringify(file)).buffer)
  // In the order of the file's pictures, because a pose names its picture by number.
  const drawings = Object.keys(file.pictures).map((name) => rig.pictures[name])
  return (name ? name.split('+') : [skeleton.moves[0].name]).flatMap((one) => {
    const move = findMove(skeleton, one)
    if (!move) throw new Error(`${path} has no "${one}"`)
    return times.split(',').map((time) => {
      const pose = newPose(skeleton)
      poseAt(skeleton, move, Number(time), 0, pose)
      // Parts without a picture or wholly faded are left out. Each drawing gets its own prefix for
      // ids, since all cells share one page and equal ids, such as those of filters, would clash.
      const parts = pose.map(({ a, b, c, d, tx, ty, alpha, picture }, i) =>
        picture < 0 || alpha <= 0
          ? ''
          : `<g transform="matrix(${a} ${b} ${c} ${d} ${tx} ${ty})" opacity="${alpha}">${prefixIds(drawings[picture].svg, `i${Math.random()}-${i}-`)}</g>`,
      )
      return { title: `${path.split('/').pop()} ${one} ${time}`, svg: parts.join('') }
    })
  })
})

/**
 * As many cells as fit in 1500 pixels, five at the usual width of 300, but at least one column for
 * very wide cells.
 */
const columns = Math.min(cells.length, Math.max(1, Math.floor(1500 / WIDTH)))
const drawn = cells.map(({ title, svg }, i) => {
  const [x, y] = [(i % columns) * WIDTH, Math.floor(i / columns) * HEIGHT]
  const ground = process.env.MIDDLE ? HEIGHT / 2 : HEIGHT - 30
  return `<svg x="${x}" y="${y}" width="${WIDTH}" height="${HEIGHT}"><rect width="100%" height="100%" fill="#bfe6ff" stroke="#fff"/><text x="6" y="16" font-size="13">${title}</text><path d="M0 ${ground}h${WIDTH}" stroke="#fff"/><g transform="translate(${WIDTH / 2} ${ground}) scale(${SCALE})">${svg}</g></svg>`
})
const [width, height] = [columns * WIDTH, Math.ceil(cells.length / columns) * HEIGHT]
const browser = await chromium.launch({ executablePath: findChromium() })
/**
 * The window is as large as the sheet, so the screenshot takes in every cell.
 */
const page = await browser.newPage({ viewport: { width, height } })
await page.setContent(`<body style="margin:0"><svg width="${width}" height="${height}">${drawn.join('')}</svg>`)
writeFileSync(out, await page.screenshot())
await browser.close()
// the server's watchers would keep this process alive
process.exit()

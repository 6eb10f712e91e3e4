import { clock, listenerCount, loader, nodeCount, stage, textureCount } from '../src/engine'
import { Gallery } from '../src/engine/gallery/Gallery'

clock.hold()
// the bench's page lies in a folder, the pictures don't
loader.basePath = '/'
await stage.start(1334, 750)

async function visit(): Promise<void> {
  const gallery = stage.addChild(new Gallery())
  gallery.size(1334, 750)
  await clock.advance(50)
  // closed while all of this is under way
  gallery.combo.open()
  gallery.input.focus()
  gallery.pieces.getChildAt(0).startDrag()
  gallery.rows.tweenTo(50)
  await clock.advance(50)
  gallery.destroy()
}
const counts = () => ({
  nodes: nodeCount.now,
  textures: textureCount() + stage.renderer.texture.managedTextures.filter(Boolean).length,
  timers: clock.count,
  listeners: listenerCount.now,
})

await visit()
// the first visit's pictures load meanwhile, and the second visit draws them
await new Promise((resolve) => setTimeout(resolve, 3000))
await visit()
const before = counts()
for (let i = 0; i < 200; i++) await visit()
const after = counts()
// the loader gives back all its textures: those that are left are held by destroyed nodes
loader.clearAll()
after.textures += textureCount()
for (const name of Object.keys(before) as (keyof typeof before)[])
  console.log(`left ${name}: ${after[name] - before[name]}`)

/*
 * Starts the stage and loads the font, then adds the gallery and fits stage and gallery to the
 * window at each resize.
 */
import { loadFont, stage } from '..'
import { Gallery } from './Gallery'

await Promise.all([stage.start(1334, 750), loadFont()])
const gallery = stage.addChild(new Gallery())
const fill = () => {
  const [long, short] = [Math.max(innerWidth, innerHeight), Math.min(innerWidth, innerHeight)]
  stage.width = Math.max(1334, (750 * long) / short)
  stage.height = Math.max(750, (1334 * short) / long)
  gallery.size(stage.width, stage.height)
}
fill()
window.addEventListener('resize', fill)

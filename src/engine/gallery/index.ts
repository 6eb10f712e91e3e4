import { loadFont, stage } from '..'
import { Gallery } from './Gallery'

await Promise.all([stage.start(1334, 750), loadFont()])
const fill = () => {
  stage.width = Math.max(1334, (750 * innerWidth) / innerHeight)
  stage.height = Math.max(750, (1334 * innerHeight) / innerWidth)
}
fill()
stage.addChild(new Gallery()).size(stage.width, stage.height)

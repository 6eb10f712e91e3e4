import { image, pageLayout, view } from '../../../engine'

const panel = { skin: 'common/image/kuang_1.png', sizeGrid: '16,16,16,16', swallow: true } as const

/** Each panel hangs at the corner that meets the others in the middle of the stage. */
export class CrossUI extends pageLayout(
  'common.Cross',
  view({ mouseThrough: true }, [
    image({ var: '_img1', ...panel, anchorX: 1, anchorY: 1 }),
    image({ var: '_img2', ...panel, anchorX: 0, anchorY: 1 }),
    image({ var: '_img3', ...panel, anchorX: 1, anchorY: 0 }),
    image({ var: '_img4', ...panel, anchorX: 0, anchorY: 0 }),
  ]),
) {}

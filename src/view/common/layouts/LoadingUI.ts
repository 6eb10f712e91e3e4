import { image, pageLayout, view } from '../../../engine'

/** The wheel that turns in the middle of a page, or of a part of it, while the child waits. */
export const wheel = {
  skin: 'common/image/img_load.png',
  anchorX: 0.5,
  anchorY: 0.5,
  scaleX: 2,
  scaleY: 2,
  centerX: 0,
  centerY: 0,
} as const

export class LoadingUI extends pageLayout(
  'common.Loading',
  view({}, [image({ var: '_img', left: 0, right: 0, top: 0, bottom: 0 }), image({ var: '_img_loading', ...wheel })]),
) {}

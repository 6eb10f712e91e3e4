import type { VxSkeleton } from '../../../components/VxSkeleton'
import type { RegisterPage } from '../../register/RegisterPage'
import { home } from '../layouts/parts'

/** Takes a step of the registration out of its classroom: the profile has its own ground and its own guide. */
export function intoProfile({ _bg, width, height }: RegisterPage, guide: VxSkeleton): void {
  guide.clear()
  _bg.skin = `${home}/img_bg.jpg`
  _bg.scale(1).size(width, height)
  _bg.centerY = 0
}

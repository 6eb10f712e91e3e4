import { Brio } from '../../bridge'

/** The child leaves the pet: the app's own addresses hold again. */
export const closePet = (): void => {
  Brio.formatType = 1
}

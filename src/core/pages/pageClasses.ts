import { Registry } from '../../engine/common'

/** Page classes by page name; the features enter theirs, since core knows no page. */
export const pages = new Registry()

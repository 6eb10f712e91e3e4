/** Where the main page's buttons at the top edge stand, on the design's width. Without the outer one the inner one moves out. */
export const OUTER = 1200
export const INNER = 1060

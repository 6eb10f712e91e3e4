/** Where sign-in and campaign stand at the top edge of the design. Without sign-in the campaign is the outer one. */
export const OUTER = 1200
export const INNER = 1060

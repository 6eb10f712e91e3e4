/** All boards' screens; importing them registers them. */
export {}

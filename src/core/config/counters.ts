let connections = 0
let heights = 10

/** Counts the hub connections of this page. The first one is 1. */
export const getTID = () => ++connections

/** Each call returns a higher z, so a window that uses it lies above the others. */
export const getZINDEX = () => ++heights

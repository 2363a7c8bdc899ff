let connections = 0
let heights = 10

/** Number of a new hub connection: 1 for the first of the page. */
export const getTID = () => ++connections

/** Height that lifts a window above its neighbours. */
export const getZINDEX = () => ++heights

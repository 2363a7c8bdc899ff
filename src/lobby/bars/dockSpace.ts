/** Width of the buttons in the dock, with the gaps between them. */
const dockButtons = 1280

/** Width that the floating button of the mini games needs. */
export const floatingSpace = 110

/** True if the floating button has its own place at the right end of the dock. Else it lies over the games. */
export const hasDockSpace = (lobbyWidth: number) => (lobbyWidth - dockButtons) / 2 >= floatingSpace

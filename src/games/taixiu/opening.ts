/** Seconds. The window opens with a movement first, and its data are requested afterwards. */
export const opening = 0.2

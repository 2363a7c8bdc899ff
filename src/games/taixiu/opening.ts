/** Seconds that a window's opening movement takes. What it shows is asked for afterwards. */
export const opening = 0.2

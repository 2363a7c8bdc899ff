/** The names of all pictures in the sheets. */
export type FrameName = string

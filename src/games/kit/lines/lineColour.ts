const colours = ['#ff5a4a', '#ffc94d', '#4fe0a0', '#5aa8ff', '#c28aff', '#ff8fc7', '#7ff0ff']

/** A line has the same colour on the reels and wherever it is explained. */
export const lineColour = (line: number) => colours[line % colours.length]!

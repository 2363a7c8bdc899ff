const colours = ['#ff5a4a', '#ffc94d', '#4fe0a0', '#5aa8ff', '#c28aff', '#ff8fc7', '#7ff0ff']

/** The colour of a pay line. It is the same on the reels and in the rules. */
export const lineColour = (line: number) => colours[line % colours.length]!

/** The row of each reel from the left; the uppermost is 1. Games with fewer lines take the first ones. */
const shapes = [
  '22222 11111 33333 12321 32123',
  '21112 23332 11233 33211 23212',
  '21232 12221 32223 12121 32323',
  '22122 22322 11311 33133 13331',
  '31113 23132 21312 13131 31313',
  '11211 33233 13231 31213 12233',
].flatMap(five => five.split(' '))

const reels = 5

export const rowsOf = (line: number): readonly number[] => [...shapes[line - 1]!].map(Number)

/** The cells that a line crosses, counted from 1, row by row. */
export const cellsOf = (line: number): readonly number[] =>
  rowsOf(line).map((row, reel) => (row - 1) * reels + reel + 1)

/** Draws a random symbol. One with a greater weight comes more often. The first symbol has the number `first`. */
export function drawByWeight(weights: readonly number[], first = 1) {
  let at = Math.random() * weights.reduce((sum, weight) => sum + weight, 0)
  return (
    first +
    Math.max(
      weights.findIndex(weight => (at -= weight) < 0),
      0,
    )
  )
}

export const isGrid = (grid: unknown): grid is number[] =>
  Array.isArray(grid) && grid.length === 9 && grid.every(Number)

import { anyByWeight } from '../../chance'

/** Draws a random symbol. The first one has the number `first`. */
export const drawByWeight = (weights: readonly number[], first = 1) => first + anyByWeight(weights)

export const isGrid = (grid: unknown): grid is number[] =>
  Array.isArray(grid) && grid.length === 9 && grid.every(Number)

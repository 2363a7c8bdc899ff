import { anyOf } from '../../chance'

export interface Hop {
  coins: number
  carrots: number
}

export interface Draw {
  steps: number
  hops: readonly Hop[]
}

const boosts = [1, 3, 5, 10, 20, 100]
const jumps = [15, 1, 10, 3, 8, 5, 12, 2, 10, 3, 8, 5]
const damages = [90, 5, 15, 45, 15, 5, 15, 5, 15, 45, 15, 5]

/** The number of carrots that a spin costs. Its result is multiplied by the same number. */
export const boostOf = (speed: number) => boosts[speed - 1]

function drawHop(): Hop {
  const chance = Math.random()
  if (chance < 0.1) return { coins: 0, carrots: anyOf([1, 1, 2]) }
  return { coins: chance < 0.4 ? anyOf([100, 200, 500, 1_000]) : 0, carrots: 0 }
}

/** One hop for each step. */
export const drawJump = (steps = anyOf(jumps)): Draw => ({ steps, hops: Array.from({ length: steps }, drawHop) })

export const drawDamage = () => anyOf(damages)

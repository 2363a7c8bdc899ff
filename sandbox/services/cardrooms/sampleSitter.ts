/*
 * Keeps the chips in one closure variable that pay changes and the getter reads, so balances stay
 * current.
 */
import type { Sitter } from './Sitter'

/** A player for tests. */
export function sampleSitter(id: number, chips: number): Sitter {
  let left = chips
  return {
    id,
    name: `player${id}`,
    avatar: 1,
    isBot: false,
    get chips() {
      return left
    },
    isLeaving: false,
    isConnected: true,
    pay: change => {
      left += change
    },
  }
}

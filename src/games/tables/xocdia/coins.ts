/*
 * Makes four coin pictures once and returns them with put, which turns them to fit each result and
 * describes it in words.
 */
import { picture } from '#engine/widgets/picture'
import { blacksOf, type XXResult } from './rules'

const spots = [
  [-36, 6],
  [34, 4],
  [-30, -20],
  [38, -22],
] as const

/** The four coins on the dish. */
export function fourCoins() {
  const coins = spots.map(([x, y]) => picture('dish-coin-black', { x, y }))
  const put = (result: XXResult) => {
    // With 3 black coins the first three spots turn black, and the text is "3 đen, 1 trắng: LẺ".
    const blacks = blacksOf(result)
    for (const [i, coin] of coins.entries()) coin.frame = i < blacks ? 'dish-coin-black' : 'dish-coin-white'
    return `${blacks} đen, ${4 - blacks} trắng: ${blacks % 2 ? 'LẺ' : 'CHẴN'}`
  }
  return { things: coins, put }
}

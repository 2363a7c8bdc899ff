/*
 * Makes three dice pictures and the function that sets them. `put` changes the very pictures in
 * `things`, so they are placed once and reused for each result. For 2, 5 and 6 its text begins
 * with "2, 5, 6: 13".
 */
import { numberedFrame } from '#engine/frames'
import { picture } from '#engine/widgets/picture'
import { sumOfDice } from './gates'
import { diceOf, type SicboResult, sideOf } from './rules'

const spots = [
  [-46, -8],
  [46, -8],
  [0, 12],
] as const

/** The three dice on the dish. */
export function threeDice() {
  const dice = spots.map(([x, y]) => picture('die-1', { x, y, width: 56, height: 56 }))
  const put = (result: SicboResult) => {
    const faces = diceOf(result)
    for (const [i, die] of dice.entries()) die.frame = numberedFrame('die', faces[i]!)
    return `${faces.join(', ')}: ${sumOfDice(faces)} ${sideOf(faces)}`
  }
  return { things: dice, put }
}

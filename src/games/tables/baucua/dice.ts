/*
 * Makes the dice for the bowl, with a function that sets their faces from a result and returns the
 * animals as text.
 */
import { numberedFrame } from '#engine/frames'
import { picture } from '#engine/widgets/picture'
import { animalNames, type BauCuaResult, diceOf } from './rules'

const spots = [
  [-48, -6],
  [48, -6],
  [0, 16],
] as const

/** The three dice on the dish. */
export function animalDice() {
  const dice = spots.map(([x, y]) => picture('baucua-die-1', { x, y, width: 62, height: 64 }))
  const put = (result: BauCuaResult) => {
    const faces = diceOf(result)
    for (const [i, die] of dice.entries()) die.frame = numberedFrame('baucua-die', faces[i]!)
    // Repeated faces stay in the text: dice 1, 1 and 6 give "BẦU, BẦU, NAI".
    return faces.map(face => animalNames[face]).join(', ')
  }
  return { things: dice, put }
}

/*
 * Draws the small pictures that the live tables share: dial, dish, stake, coins and the dots of
 * the road.
 */
import { each, type Sheet } from '../sheet'
import { bowlSign } from '../things/diceTable'
import { coin, dial, dish, plateCoin, roadColours, roadDot, roadSocket, stakeCapsule } from '../things/liveTable'
import { copyLines } from '../things/signs'

/**
 * `Object.keys` returns plain strings, so the cast restores the names that `roadDot` needs. A
 * colour added to `roadColours` gets its dot without a change here.
 */
const colours = Object.keys(roadColours) as (keyof typeof roadColours)[]

/** Pictures that all live tables share, except chips and seats. */
export const sheet: Sheet = {
  scale: 2,
  quality: 80,
  drawings: {
    dial: dial(128),
    dish,
    stake: stakeCapsule,
    'coin-black': coin(true),
    'coin-white': coin(false),
    'dish-coin-black': plateCoin(true),
    'dish-coin-white': plateCoin(false),
    ...each(colours, 'road', roadDot),
    'road-none': roadSocket,
    'table-copy': copyLines,
    'nan-on': bowlSign,
  },
}

/*
 * Draws the table, bowl, dice, chips and result balls of the dice games. Numbered and valued
 * pictures are built from short lists, the others are named one by one. The prefix `taixiu-plate`
 * serves both the plate of the dice and the jackpot plates in three sizes.
 */
import { icon } from '../kit/icon'
import { type Drawing, each, type Sheet } from '../sheet'
import { jackpotPlate } from '../things/capsules'
import type { ChipValue } from '../things/chips'
import {
  bowlSign,
  diceBowl,
  diceChip,
  diceFaces,
  dicePlate,
  diceTable,
  halfCover,
  halfRim,
  markGlow,
  resultBall,
  streakBall,
  streakSocket,
} from '../things/diceTable'
import { copyLines } from '../things/signs'

/**
 * The value becomes part of the name, as in `taixiu-chip-50K`.
 */
const chips: ChipValue[] = ['1K', '10K', '50K', '100K', '500K', '1M', '5M', '10M']
/**
 * Each number is a count of stars and gives two balls, one for wins and one for losses, so seven
 * numbers make fourteen pictures.
 */
const balls = [1, 2, 3, 4, 5, 6, 7]

/**
 * Centred at 22, 22 to fill the square; `void` drops what `icon` returns.
 */
const dragon: Drawing = { width: 44, height: 44, draw: into => void icon(into, 'dragon-face', 22, 22, 44) }

/** Pictures of both dice tables. */
export const sheet: Sheet = {
  scale: 2,
  quality: 78,
  drawings: {
    'taixiu-table': diceTable,
    'taixiu-bowl': diceBowl,
    'taixiu-plate': dicePlate,
    ...diceFaces,
    ...Object.fromEntries(chips.map(value => [`taixiu-chip-${value}`, diceChip(value)])),
    'taixiu-mark-tai': resultBall('tai', 30, true),
    'taixiu-mark-xiu': resultBall('xiu', 30, true),
    'taixiu-mark-glow': markGlow,
    'taixiu-spot-tai': resultBall('tai', 36, false),
    'taixiu-spot-xiu': resultBall('xiu', 36, false),
    'taixiu-half': halfCover,
    'taixiu-half-won': halfRim,
    'taixiu-copy': copyLines,
    'taixiu-dragon': dragon,
    'taixiu-bowl-sign': bowlSign,
    ...Object.fromEntries(balls.map(stars => [`taixiu-ball-win-${stars}`, streakBall(stars, true)])),
    ...Object.fromEntries(balls.map(stars => [`taixiu-ball-lose-${stars}`, streakBall(stars, false)])),
    'taixiu-ball-none': streakSocket,
    ...each([54, 64, 84], 'taixiu-plate', jackpotPlate),
  },
}

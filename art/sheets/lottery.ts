/*
 * Draws the pictures of the lottery: gates in two sizes, empty balls, number cells and the results
 * sheet with its arrows.
 */
import { each, type Sheet } from '../sheet'
import { ballColours, clockWell, drawSheet, emptyBall, lotteryGate, numberCell, sheetArrow } from '../things/lottery'

/**
 * Balls count from 1 but `ballColours` from 0, so ball 1 takes entry 0.
 */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 80,
  drawings: {
    ...each([1, 4], 'lottery-gate', way => lotteryGate(way, 318, 268)),
    ...each([2, 3, 5, 6, 7], 'lottery-gate', way => lotteryGate(way, 122, 264)),
    ...each([1, 2, 3, 4, 5], 'lottery-ball', colour => emptyBall(ballColours[colour - 1]!)),
    'lottery-cell': numberCell(false),
    'lottery-cell-chosen': numberCell(true),
    'lottery-sheet': drawSheet,
    'lottery-earlier': sheetArrow(true),
    'lottery-later': sheetArrow(false),
    'lottery-clock': clockWell,
  },
}

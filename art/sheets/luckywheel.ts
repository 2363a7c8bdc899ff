/*
 * Draws the lucky wheel with its two prize rings. The rings read the prize lists of the game
 * itself, so a changed prize also changes the picture.
 */
import { bigPrizes, freeSpinPrizes, smallPlace } from '../../src/events/luckywheel/prizes'
import type { Sheet } from '../sheet'
import {
  coinHub,
  fieldLight,
  prizeRing,
  spinRim,
  spinRing,
  standingRim,
  wheelPointer,
  wheelShine,
} from '../things/luckyWheel'
import { stage } from '../things/miniGames'

/**
 * The ids 1, 2, 3 and so on, in the order of `freeSpinPrizes`. `around` finds the id that
 * `smallPlace` puts at each place, and its index leads back to the prize, so the places 1 to 7
 * must all be taken.
 */
const places = freeSpinPrizes.map((_, i) => i + 1)
/** Clockwise from the top. The last place comes first. */
const around = [7, 1, 2, 3, 4, 5, 6].map(place => freeSpinPrizes[places.findIndex(id => smallPlace(id) === place)]!)

export const sheet: Sheet = {
  scale: 1.5,
  quality: 80,
  drawings: {
    'luckywheel-stage': stage(['#6a3cc4', '#4a2a9c', '#1d1258']),
    'luckywheel-rim': standingRim,
    'luckywheel-prizes': prizeRing(bigPrizes),
    'luckywheel-spins-rim': spinRim,
    'luckywheel-spins': spinRing(around),
    'luckywheel-shine': wheelShine,
    'luckywheel-pointer': wheelPointer,
    'luckywheel-coin': coinHub,
    'luckywheel-prize-won': fieldLight(302, 190, 12),
    'luckywheel-spin-won': fieldLight(178, 62, 7),
  },
}

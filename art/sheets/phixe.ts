/*
 * Draws the car race: track, car, medals and gates. Both medals and gates follow `carGates` from
 * the rules, so they cover the same set.
 */
import { carGates } from '../../src/games/tables/phixe/rules'
import { each, type Sheet } from '../sheet'
import { car, carGate, carGateWon, medal, track } from '../things/carRace'

export const sheet: Sheet = {
  scale: 1.5,
  quality: 82,
  drawings: {
    'phixe-track': track,
    'phixe-car': car,
    'phixe-gate-won': carGateWon,
    ...each(carGates, 'phixe-medal', medal),
    ...each(carGates, 'phixe-gate', carGate),
  },
}

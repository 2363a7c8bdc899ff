/*
 * Draws a lobby tile for every entry of `outsideGames`, so a new entry needs no change here.
 */
import type { Sheet } from '../sheet'
import { outsideGames } from '../things/outsideGames'
import { tile } from '../things/tile'

export const sheet: Sheet = {
  scale: 1.5,
  quality: 78,
  drawings: Object.fromEntries(Object.entries(outsideGames).map(([name, game]) => [`outside-${name}`, tile(game)])),
}

/*
 * Describes five games as tiles and draws each of them in full under `mini-`. A second set under
 * `game-` holds small pictures for the jackpots, some of them for games of the first lobby tiles.
 * Other sheets merge `games` with that first list, so a name in both would take its entry from
 * here.
 */
import { raisedIcon } from '../kit/icon'
import { group } from '../kit/shape'
import type { Sheet } from '../sheet'
import { card } from '../things/cards'
import { games as firstGames } from '../things/games'
import { drawSign } from '../things/signs'
import { gameIcon, type Tile, tile } from '../things/tile'
import { wheel } from '../things/toys'

/**
 * The games of the floating menu and the last ones in the lobby. They are not visible at first, so they are loaded
 * later.
 */
export const games: Record<string, Tile> = {
  caothap: {
    name: 'Cao Thấp',
    colours: ['#9ff0dc', '#17867c', '#06363b'],
    // The arrows sit below their cards: up under the king on the left, down under the four on the
    // right.
    picture: into => {
      card(into, 'K', 'hearts', -34, -4, 104, -0.14)
      card(into, '4', 'clubs', 34, -4, 104, 0.14)
      drawSign(group(into, -34, 56, { scale: 0.8 }), 'arrow-up', 0, 0, { colour: '#8af5c8', width: 9 })
      drawSign(group(into, 34, 56, { scale: 0.8 }), 'arrow-down', 0, 0, { colour: '#ff9a80', width: 9 })
    },
  },
  tq: {
    name: 'Divaza Rado',
    colours: ['#ffd08a', '#d4622a', '#5d1420'],
    // Coordinates count from the middle of the picture, so negative ones lie left of it or above
    // it.
    picture: into => {
      raisedIcon(into, 'grapes', -38, -20, 74)
      raisedIcon(into, 'cherries', 36, -26, 74)
      raisedIcon(into, 'watermelon', -6, 30, 92)
    },
  },
  vqmm: {
    name: 'VQMM',
    colours: ['#ffc2e0', '#e0489a', '#6b1259'],
    picture: into => wheel(into, 0, 0, 136),
  },
  phixe: {
    name: 'Div\u00a0Izur Iri\u00a0Ve',
    colours: ['#ffb08a', '#d8432f', '#4f0d2a'],
    // The flag comes first so that the larger car covers part of it.
    picture: into => {
      raisedIcon(into, 'chequered-flag', 30, -36, 84)
      raisedIcon(into, 'racing-car', -4, -22, 164)
    },
  },
  solo: {
    name: 'TIẾN\u00a0LÊN MN\u00a0SOLO',
    colours: ['#ffc26b', '#d4502a', '#5d1420'],
    // The swords come last and lie over the inner edges of both cards.
    picture: into => {
      card(into, 'A', 'spades', -36, 0, 104, -0.2)
      card(into, '2', 'hearts', 36, 0, 104, 0.2)
      raisedIcon(into, 'crossed-swords', 0, 14, 76)
    },
  },
}

/** The list of jackpots shows small pictures of these games. */
const withJackpots = [
  'haitac',
  'thuycung',
  'natra',
  'thantai',
  'ruvadiru',
  'kimcuong',
  'minipoker',
  'baucua',
  'xocdia',
  'caothap',
]

/**
 * The two maps are merged before the lookup because `withJackpots` mixes their games: `caothap` is
 * described here, `haitac` is not. A name in neither map would pass the type check and hand
 * `undefined` to `gameIcon`.
 */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 80,
  drawings: {
    ...Object.fromEntries(Object.entries(games).map(([name, game]) => [`mini-${name}`, tile(game)])),
    ...Object.fromEntries(withJackpots.map(name => [`game-${name}`, gameIcon({ ...firstGames, ...games }[name]!)])),
  },
}

import { each, type Sheet } from '../sheet'
import { games } from '../things/games'
import { loginArt } from '../things/posters'
import { tile } from '../things/tile'
import { firstTiles } from './lobby'

const others = Object.keys(games).filter(name => !firstTiles.includes(name))

/** Like `lobby`, but only for pictures that the lobby's first frame does not show. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 74,
  drawings: {
    ...each(others, 'tile', name => tile(games[name]!)),
    'login-art': loginArt,
  },
}

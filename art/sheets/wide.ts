import { each, type Sheet } from '../sheet'
import { games } from '../things/games'
import { wideTile } from '../things/tile'
import { games as laterGames } from './mini'

/** Games that need a wide tile, because their tab in the lobby has few games. */
const names = [
  ...['haitac', 'thuycung', 'natra', 'thantai', 'ruvadiru'],
  ...['tlmn', 'poker', 'maubinh', 'bacay', 'solo'],
  ...['rongho', 'baucua', 'xocdia', 'sicbo', 'baccarat', 'phixe'],
]

export const sheet: Sheet = {
  scale: 1.5,
  quality: 78,
  drawings: each(names, 'wide', name => wideTile({ ...games, ...laterGames }[name]!)),
}

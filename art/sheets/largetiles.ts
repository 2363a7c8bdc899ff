import { each, type Sheet } from '../sheet'
import { games } from '../things/games'
import { gamePicture, ground, type Tile } from '../things/tile'
import { games as laterGames } from './mini'

/** Games whose tab in the lobby has few games, so that their tiles are larger. */
const names = [
  ...['haitac', 'thuycung', 'natra', 'thantai', 'ruvadiru'],
  ...['tlmn', 'poker', 'maubinh', 'bacay', 'solo'],
  ...['rongho', 'baucua', 'xocdia', 'sicbo', 'baccarat', 'phixe'],
]
/** The first games of their groups. Their tile is as high as two others. */
const firstNames = ['haitac', 'tlmn']

const tileOf = (name: string): Tile => ({ ...games, ...laterGames })[name]!

export const sheet: Sheet = {
  scale: 1.5,
  quality: 78,
  drawings: {
    ...each(names, 'wide', name => ground({ width: 240, height: 160 }, { x: 70, y: 80 }, tileOf(name))),
    ...each(firstNames, 'tall', name => ground({ width: 240, height: 330 }, { x: 120, y: 110 }, tileOf(name))),
    ...each(names, 'thing', name => gamePicture(tileOf(name))),
  },
}

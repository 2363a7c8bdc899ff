import { each, type Sheet } from '../sheet'
import { die } from '../things/dice'
import { games } from '../things/games'
import { banner, featured } from '../things/posters'
import { tile } from '../things/tile'

/** The tiles that a wide phone shows before the player scrolls. The others are in `lobbymore`. */
export const firstTiles = [
  'haitac',
  'rongho',
  'thuycung',
  'baucua',
  'natra',
  'tlmn',
  'thantai',
  'xocdia',
  'kimcuong',
  'banca',
  'ruvadiru',
  'poker',
]

export const sheet: Sheet = {
  scale: 1.5,
  quality: 72,
  drawings: {
    ...each(firstTiles, 'tile', name => tile(games[name]!)),
    'tile-featured': featured,
    banner,
    'mini-dice': {
      width: 64,
      height: 64,
      pad: 4,
      draw: into => {
        die(into, 5, 22, 22, 40, -0.2)
        die(into, 3, 46, 38, 36, 0.2)
      },
    },
  },
}

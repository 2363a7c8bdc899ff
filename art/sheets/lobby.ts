import type { Sheet } from '../sheet'
import { die } from '../things/dice'
import { games } from '../things/games'
import { banner, featured, loginArt } from '../things/posters'
import { tile } from '../things/tile'

export const sheet: Sheet = {
  scale: 1.5,
  quality: 74,
  drawings: {
    ...Object.fromEntries(Object.entries(games).map(([name, game]) => [`tile-${name}`, tile(game)])),
    'tile-featured': featured,
    banner,
    'login-art': loginArt,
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

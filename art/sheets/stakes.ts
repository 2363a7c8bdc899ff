import { each, type Sheet } from '../sheet'
import { games } from '../things/games'
import { emblem, stakeEdge, stakeGround } from '../things/stakes'
import { games as laterGames } from './mini'

const rooms = ['tlmn', 'solo', 'bacay', 'poker', 'maubinh']

/** The choice of a stake, with which every card room begins. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 78,
  drawings: {
    'stake-ground': stakeGround,
    'stake-edge': stakeEdge,
    ...each(rooms, 'emblem', name => emblem({ ...games, ...laterGames }[name]!)),
  },
}

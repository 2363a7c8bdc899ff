import type { Drawing, Sheet } from '../sheet'
import { cardBack, cardFace, cardFrame, cardSize, type Rank, ranks } from '../things/cards'
import { type Suit, suits } from '../things/suits'

const face = (rank: Rank, suit: Suit): Drawing => ({ ...cardSize, draw: into => cardFace(into, rank, suit) })

/** Cards are named after rank and suit, such as "card-10-hearts". */
const faces = Object.fromEntries(suits.flatMap(suit => ranks.map(rank => [`card-${rank}-${suit}`, face(rank, suit)])))

export const sheet: Sheet = {
  scale: 2,
  quality: 80,
  drawings: {
    ...faces,
    'card-back': { ...cardSize, draw: cardBack },
    'card-frame': cardFrame,
  },
}

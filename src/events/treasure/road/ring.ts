import { type Hint, home, type ItemKind, ringSize } from '../hops'

export interface Mushroom {
  face: 'fresh' | 'under' | 'left'
  item: ItemKind | null
  /** What lies there has been promised; all else is only for show. */
  isHint: boolean
}

/** Most mushrooms carry nothing. */
function decoy(): ItemKind | null {
  const chance = Math.random()
  if (chance < 0.09) return 'carrot'
  return chance < 0.39 ? 'coin' : null
}

const fresh = (): Mushroom => ({ face: 'fresh', item: decoy(), isHint: false })

/** The mushrooms along the road. There are so many of them; those left behind come again in front. */
export class Ring {
  private readonly mushrooms: Mushroom[]
  /** The tile that the bunny sits on. */
  tile = 0
  private first = -home

  constructor() {
    this.mushrooms = Array.from({ length: ringSize }, fresh)
    Object.assign(this.at(0), { item: null, face: 'under' })
  }

  at(tile: number): Mushroom {
    return this.mushrooms[((tile % ringSize) + ringSize) % ringSize]!
  }

  /** The bunny jumps off; the cap comes up again. */
  leave() {
    this.at(this.tile).face = 'left'
  }

  /** The bunny comes down here, and takes what it finds. */
  land(tile: number) {
    this.tile = tile
    Object.assign(this.at(tile), { face: 'under', item: null, isHint: false })
  }

  /** These are out of sight: they come again in front, with what was promised there. */
  pass(firstSeen: number) {
    for (; this.first < firstSeen; this.first++) {
      const mushroom = this.at(this.first)
      if (mushroom.isHint) mushroom.face = 'fresh'
      else Object.assign(mushroom, fresh())
    }
  }

  setHints(hints: readonly Hint[]) {
    for (const mushroom of this.mushrooms) if (mushroom.isHint) Object.assign(mushroom, { item: null, isHint: false })
    for (const { place, item } of hints) Object.assign(this.at(this.tile + place - home), { item, isHint: true })
  }
}

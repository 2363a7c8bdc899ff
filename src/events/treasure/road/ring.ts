import { type Hint, home, type ItemKind, ringSize } from '../hops'

export interface Mushroom {
  face: 'fresh' | 'under' | 'left'
  item: ItemKind | null
  /** True when the server has sent what lies here. All other items are only decoration. */
  isHint: boolean
}

/** A random item as decoration. Most mushrooms have none. */
function decoy(): ItemKind | null {
  const chance = Math.random()
  if (chance < 0.09) return 'carrot'
  return chance < 0.39 ? 'coin' : null
}

const fresh = (): Mushroom => ({ face: 'fresh', item: decoy(), isHint: false })

/**
 * The mushrooms along the road. Their number is fixed: those that the bunny has passed are used again in front of it.
 */
export class Ring {
  private readonly mushrooms: Mushroom[]
  /** The tile where the bunny sits. */
  tile = 0
  private first = -home

  constructor() {
    this.mushrooms = Array.from({ length: ringSize }, fresh)
    Object.assign(this.at(0), { item: null, face: 'under' })
  }

  at(tile: number): Mushroom {
    return this.mushrooms[((tile % ringSize) + ringSize) % ringSize]!
  }

  /** The bunny jumps away, and the cap rises again. */
  leave() {
    this.at(this.tile).face = 'left'
  }

  /** The bunny lands here and takes the item. */
  land(tile: number) {
    this.tile = tile
    Object.assign(this.at(tile), { face: 'under', item: null, isHint: false })
  }

  /**
   * Mushrooms before `firstSeen` are no longer visible. They get new items for their next place, but keep those that
   * the server has sent.
   */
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

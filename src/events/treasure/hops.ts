/** What a hop wins where it lands. */
export interface Hop {
  coins: number
  carrots: number
}

export type ItemKind = 'coin' | 'carrot' | 'chest' | 'golden'

const numberAt = (fields: readonly string[], at: number) => Number(fields[at]) || 0

/** "a,b,coins,carrots": what the first two mean is the server's business. */
export function hopOf(text: string): Hop {
  const fields = text.split(',')
  return { coins: numberAt(fields, 2), carrots: numberAt(fields, 3) }
}

/** Hops in their order, separated by ";". */
export const hopsOf = (text: string): Hop[] => text.split(';').filter(Boolean).map(hopOf)

/** "a,b,damage" */
export const damageOf = (text: string): number => numberAt(text.split(','), 2)

/** Coins go before carrots. */
export const foundOf = ({ coins, carrots }: Hop): ItemKind | null =>
  coins > 0 ? 'coin' : carrots > 0 ? 'carrot' : null

export interface Hint {
  /** Place in the ring of mushrooms; the bunny sits on `home`. */
  place: number
  item: ItemKind | null
}

export const ringSize = 50
/** The bunny's own place: one mushroom lies behind it. */
export const home = 1

/** "8,1;9,0": for each of the next jumps the treasure ahead, and whether the jump ends there. */
function chestsOf(text: string): (ItemKind | null)[] {
  return text.split(';').map(entry => {
    const [treasure = 0, reached = 0] = entry.split(',').map(Number)
    if (!(reached > 0)) return null
    return treasure % 4 === 0 ? 'golden' : 'chest'
  })
}

/**
 * What lies where the next jumps will end. Jumps are lists of hops separated by ":"; each goes on from the end of the one before.
 * Of two that end on the same mushroom, the earlier one shows.
 */
export function hintsOf(nextJumps: string, nextTreasures: string, tilesPerHop: number): Hint[] {
  const chests = chestsOf(nextTreasures)
  const hints: Hint[] = []
  let tiles = 0
  nextJumps.split(':').forEach((jump, i) => {
    const hops = hopsOf(jump)
    const last = hops.at(-1)
    if (!last) return
    tiles += hops.length * tilesPerHop
    const place = (tiles + home) % ringSize
    if (!hints.some(hint => hint.place === place)) hints.push({ place, item: chests[i] ?? foundOf(last) })
  })
  return hints
}

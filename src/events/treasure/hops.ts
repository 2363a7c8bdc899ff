/** What the bunny finds where it lands. */
export interface Hop {
  coins: number
  carrots: number
}

export type ItemKind = 'coin' | 'carrot' | 'chest' | 'golden'

const numberAt = (fields: readonly string[], at: number) => Number(fields[at]) || 0

/** Reads "a,b,coins,carrots". Only the server needs a and b. */
export function hopOf(text: string): Hop {
  const fields = text.split(',')
  return { coins: numberAt(fields, 2), carrots: numberAt(fields, 3) }
}

/** Several hops, separated by ";". */
export const hopsOf = (text: string): Hop[] => text.split(';').filter(Boolean).map(hopOf)

/** Reads the damage from "a,b,damage". */
export const damageOf = (text: string): number => numberAt(text.split(','), 2)

/** If there are both, only the coins are shown. */
export const foundOf = ({ coins, carrots }: Hop): ItemKind | null =>
  coins > 0 ? 'coin' : carrots > 0 ? 'carrot' : null

export interface Hint {
  /** Index in the ring of mushrooms. The bunny sits on the one with the index `home`. */
  place: number
  item: ItemKind | null
}

export const ringSize = 50
/** Index of the bunny's own mushroom. One more lies behind it. */
export const home = 1

/**
 * Reads a text such as "8,1;9,0". For each of the next jumps it has the number of the next treasure, and 1 if the jump
 * ends there.
 */
function chestsOf(text: string): (ItemKind | null)[] {
  return text.split(';').map(entry => {
    const [treasure = 0, reached = 0] = entry.split(',').map(Number)
    if (!(reached > 0)) return null
    return treasure % 4 === 0 ? 'golden' : 'chest'
  })
}

/**
 * Finds out what lies where the next jumps will end. A jump is a list of hops, and jumps are separated by ":". Each
 * begins where the one before has ended. If two end on the same mushroom, the first one is shown.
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

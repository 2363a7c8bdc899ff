/** Reel results and bet lines arrive as "1,2,3". */
export const convertStringArrayToIntArray = (text: string): number[] =>
  text.split(',').map(piece => Number.parseInt(piece, 10))

/** Rows of so many items; the last one may be shorter. */
export function listToMatrix<Item>(list: readonly Item[], width: number): Item[][] {
  const rows: Item[][] = []
  for (let start = 0; start < list.length; start += width) rows.push(list.slice(start, start + width))
  return rows
}

export const arrUnique = <Item>(list: readonly Item[]): Item[] => [...new Set(list)]

/** A whole number from `low` up to, not including, `high`. */
export const getRandomFromTo = (low: number, high: number): number => low + Math.floor(Math.random() * (high - low))

/** Shuffles the list itself. */
export function shuffle<Item>(list: Item[]): Item[] {
  for (let last = list.length - 1; last > 0; last--) {
    const other = getRandomFromTo(0, last + 1)
    const item = list[last] as Item
    list[last] = list[other] as Item
    list[other] = item
  }
  return list
}

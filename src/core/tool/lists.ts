/** For texts such as "1,2,3". Servers send the symbols and pay lines in this form. */
export const convertStringArrayToIntArray = (text: string): number[] =>
  text.split(',').map(piece => Number.parseInt(piece, 10))

/** Divides a list into rows of this length. The last row may be shorter. */
export function listToMatrix<Item>(list: readonly Item[], width: number): Item[][] {
  const rows: Item[][] = []
  for (let start = 0; start < list.length; start += width) rows.push(list.slice(start, start + width))
  return rows
}

export const arrUnique = <Item>(list: readonly Item[]): Item[] => [...new Set(list)]

/** A random whole number. `low` is possible, `high` is not. */
export const getRandomFromTo = (low: number, high: number): number => low + Math.floor(Math.random() * (high - low))

/** Changes the order of the list itself. */
export function shuffle<Item>(list: Item[]): Item[] {
  for (let last = list.length - 1; last > 0; last--) {
    const other = getRandomFromTo(0, last + 1)
    const item = list[last] as Item
    list[last] = list[other] as Item
    list[other] = item
  }
  return list
}

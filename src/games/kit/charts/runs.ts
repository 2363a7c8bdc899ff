/**
 * Divides results into columns. Equal results stand in the same column, until it is full. A different result begins a
 * new one.
 */
export function runsOf<Item>(
  items: readonly Item[],
  sideOf: (item: Item) => unknown,
  height: number,
): readonly Item[][] {
  const columns: Item[][] = []
  for (const item of items) {
    const last = columns.at(-1)
    if (last && last.length < height && sideOf(last[0]!) === sideOf(item)) last.push(item)
    else columns.push([item])
  }
  return columns
}

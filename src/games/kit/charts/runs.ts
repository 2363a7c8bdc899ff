/** Equal results in a row stand in one column, up to its height; the next one opens another. */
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

/** The list with another item at one place. Phones with older systems have no `with`. */
export const replaced = <Item>(list: readonly Item[], place: number, item: Item): Item[] =>
  list.map((old, at) => (at === place ? item : old))

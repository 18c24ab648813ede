/** The list without that item, or with it at its end: `setTicked(old => toggled(old, id))`. */
export const toggled = <Item>(
  list: Item[],
  item: Item,
  isSame: (one: Item, other: Item) => boolean = Object.is,
): Item[] => (list.some(one => isSame(one, item)) ? list.filter(one => !isSame(one, item)) : [...list, item])

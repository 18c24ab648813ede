/** The first of equal items stays. They are compared by the field `key`, by "id" for `true`, else as they are. */
export function getUnique<Item>(list: Item[], key?: keyof Item | '' | true): Item[]
export function getUnique<Item>(list?: Item[] | null, key?: keyof Item | '' | true): Item[] | undefined
export function getUnique<Item>(list?: Item[] | null, key?: keyof Item | '' | true) {
  const field = (key === true ? 'id' : key) as keyof Item | undefined
  const seen = new Set<unknown>()
  return list?.filter(item => {
    const mark = field ? item?.[field] : item
    return !seen.has(mark) && seen.add(mark)
  })
}

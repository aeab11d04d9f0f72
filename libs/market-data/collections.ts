/** One empty list for all, so that "nothing" never looks new to what compares by identity. */
export const EMPTY_ARRAY: readonly never[] = Object.freeze([])

export type SortDirection = 'asc' | 'desc'

type Key = string | number

const compare = (first: Key, second: Key) => (first < second ? -1 : first > second ? 1 : 0)

/** A new list in the order of the members' keys. Members with equal keys keep theirs. */
export const orderBy = <Item>(
  items: readonly Item[],
  keyOf: (item: Item) => Key,
  direction: SortDirection,
): Item[] => {
  const sign = direction === 'asc' ? 1 : -1
  return items
    .map(item => ({ item, key: keyOf(item) }))
    .sort((first, second) => sign * compare(first.key, second.key))
    .map(({ item }) => item)
}

/** The members by one of their fields; of two with the same value the later one stays. */
export const keyBy = <Item>(
  items: readonly Item[],
  keyOf: (item: Item) => string,
): Readonly<Record<string, Item>> => Object.fromEntries(items.map(item => [keyOf(item), item]))

import { differenceBy } from 'es-toolkit/array'

/**
 * Puts the newest page of a list before what is held. Where it doesn't reach back to that, others may lie between, and the
 * list begins anew with the page itself, so that paging brings the rest. A page below its size has left nothing out.
 */
export const addNewest = <Item>(
  page: readonly Item[],
  held: readonly Item[],
  getId: (item: Item) => unknown,
  pageSize = 1,
): readonly Item[] => {
  const older = differenceBy(held, page, getId)
  const hasGap = page.length >= pageSize && older.length === held.length
  return hasGap ? page : [...page, ...older]
}

import type { Query } from './route'

/** An item's id or a time. */
type Mark = Query[string]

type Part<Item> = {
  start: Mark
  end: Mark
  markOf: (item: Item) => { id: string; time: number }
  /** The item that `end` names belongs to the part. */
  hasEnd?: boolean
}

/** The part of a list, newest first, that is newer than `start` and older than `end`. */
export function cutList<Item>(items: Item[], { start, end, markOf, hasEnd }: Part<Item>): Item[] {
  /** How many items are newer than a mark. */
  const countNewer = (mark: Mark) => {
    const index = items.findIndex(item => markOf(item).id === mark)
    return index >= 0 ? index : items.filter(item => markOf(item).time > Number(mark)).length
  }
  const isNamed = items.some(item => markOf(item).id === end)
  const from = end === undefined ? 0 : countNewer(end) + (isNamed && !hasEnd ? 1 : 0)
  return items.slice(from, start === undefined ? undefined : countNewer(start))
}

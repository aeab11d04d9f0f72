import { groupBy } from 'es-toolkit/array'

export type HistoryGroupName = 'today' | 'thisMonth' | 'older'

const NAMES: readonly HistoryGroupName[] = ['today', 'thisMonth', 'older']

/** By the calendar of the device. Groups without items are left out, the others keep the order of their items. */
export const groupHistoryItems = <Item, Group>(
  items: readonly Item[],
  getDate: (item: Item) => Date,
  createGroup: (items: Item[], name: HistoryGroupName) => Group,
  /** What is kept has to be grouped anew when this changes. */
  today: number = Date.now(),
): Group[] => {
  const now = new Date(today)
  const getName = (item: Item): HistoryGroupName => {
    const date = getDate(item)
    const isThisMonth = date.getFullYear() === now.getFullYear() && date.getMonth() === now.getMonth()
    if (!isThisMonth) return 'older'
    return date.getDate() === now.getDate() ? 'today' : 'thisMonth'
  }
  const groups: Partial<Record<HistoryGroupName, Item[]>> = groupBy(items, getName)
  return NAMES.flatMap(name => {
    const group = groups[name]
    return group ? [createGroup(group, name)] : []
  })
}

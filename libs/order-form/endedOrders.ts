import { omit } from 'es-toolkit/object'
import { sessionChange$ } from '@veltra/framework/session'

const ended = new Set<string>()
sessionChange$.subscribe(() => ended.clear())

/** Orders that are over. Lists and feeds come later than answers, and may still tell of them as open. */
export const endedOrders = {
  add: (ids: readonly string[]) => ids.forEach(id => ended.add(id)),
  has: (id: string) => ended.has(id),
  leaveOut: <Order>(orders: Readonly<Record<string, Order>>): Readonly<Record<string, Order>> =>
    omit(
      orders,
      Object.keys(orders).filter(id => ended.has(id)),
    ),
}

import type { Level } from '../market/createOrderBook'

/** The levels that differ from those sent before; a quantity of 0 takes one away. */
export function takeChanges(sent: Map<number, number>, levels: Level[]) {
  const changes: { price: number; qty: number }[] = []
  const gone = new Set(sent.keys())
  for (const { price, amount } of levels) {
    gone.delete(price)
    if (sent.get(price) === amount) continue
    sent.set(price, amount)
    changes.push({ price, qty: amount })
  }
  for (const price of gone) {
    sent.delete(price)
    changes.push({ price, qty: 0 })
  }
  return changes
}

import { expect, it } from 'vitest'
import { sortOpenPositions, type ListedPosition } from './hooks/sortOpenPositions'

const position = (base: string, quote: string, cost: string, net: string) =>
  ({ base, quote, cost, net }) as ListedPosition

const POSITIONS = [
  position('XBT', 'USD', '100', '-5'),
  position('ADA', 'EUR', '90', '1'),
  // Nobody knows what this currency is worth.
  position('SOL', 'CHF', '999', '99'),
]
const PRICES: Readonly<Record<string, number>> = { USD: 1, EUR: 1.5 }

it.each([
  ['initialMargin', 'desc', 'ADA XBT SOL'],
  ['pnl', 'desc', 'ADA SOL XBT'],
  ['asset', 'asc', 'ADA XBT SOL'],
] as const)('sorts open positions by %s, %s, in one currency', (sortBy, direction, sorted) => {
  const found = sortOpenPositions(POSITIONS, sortBy, direction, asset => PRICES[asset] ?? null)
  expect(found.map(({ base }) => base).join(' ')).toBe(sorted)
})

import { signedIn } from '../http/route'

const DAY = 86_400

type Terms = [asset: string, kind: 'flex' | 'bonded', low: number, high: number, unbondingDays: number]

const STAKING: Terms[] = [
  ['ETH', 'bonded', 2, 3.5, 9],
  ['SOL', 'flex', 4, 6, 0],
  ['SOL', 'bonded', 5, 7.5, 3],
  ['DOT', 'bonded', 9, 14, 28],
  ['ADA', 'flex', 1.5, 3, 0],
  ['ATOM', 'bonded', 12, 17, 21],
  ['TRX', 'bonded', 3, 5, 14],
  ['KSM', 'bonded', 14, 20, 7],
]

const STRATEGIES = STAKING.map(([asset, type, low, high, unbondingDays]) => ({
  id: `ES${asset}-${type.toUpperCase()}`,
  asset,
  lock_type: {
    type,
    payout_frequency: 7 * DAY,
    ...(type === 'bonded' ? { bonding_period: DAY, unbonding_period: unbondingDays * DAY } : {}),
  },
  apr_estimate: { low: low.toFixed(4), high: high.toFixed(4) },
  yield_source: { type: 'staking' },
  can_allocate: true,
  can_deallocate: true,
  user_min_allocation: '0.01',
  auto_compound: { type: 'enabled' },
  reward_asset: { type: 'base' },
}))

export const earnRoutes = [
  signedIn.get('/earn/strategies', () => ({ items: STRATEGIES })),

  // Nobody has allocated anything yet.
  signedIn.get('/earn/allocations', ({ query }) => ({
    converted_asset: query.converted_asset ?? 'USD',
    items: [],
  })),
]

const DAY = 86_400

type Terms = [
  asset: string,
  /** What is flexible earns by itself, within the balance. */
  kind: 'flex' | 'instant' | 'bonded',
  low: number,
  high: number,
  unbondingDays: number,
  source?: 'opt_in_rewards',
]

const TERMS: Terms[] = [
  ['ETH', 'bonded', 2, 3.5, 9],
  ['SOL', 'flex', 4, 6, 0],
  ['SOL', 'instant', 4, 6, 0],
  ['SOL', 'bonded', 5, 7.5, 3],
  ['DOT', 'bonded', 9, 14, 28],
  ['ADA', 'flex', 1.5, 3, 0],
  ['ADA', 'instant', 1.5, 3, 0],
  ['ATOM', 'bonded', 12, 17, 21],
  ['TRX', 'bonded', 3, 5, 14],
  ['KSM', 'bonded', 14, 20, 7],
  ['USD', 'flex', 2, 3.5, 0, 'opt_in_rewards'],
  ['EUR', 'flex', 1, 2, 0, 'opt_in_rewards'],
  ['USDC', 'flex', 3, 4.5, 0, 'opt_in_rewards'],
  ['USDC', 'instant', 3, 4.5, 0, 'opt_in_rewards'],
  ['USDT', 'instant', 2.5, 4, 0, 'opt_in_rewards'],
]

export type YieldSource = 'staking' | 'opt_in_rewards'

export type Strategy = {
  id: string
  asset: string
  kind: Terms[1]
  source: YieldSource
  /** Per cent a year. */
  low: number
  high: number
  /** Seconds. */
  bonding: number
  unbonding: number
  payout: number
}

export const STRATEGIES: Strategy[] = TERMS.map(([asset, kind, low, high, days, source]) => ({
  id: `ES${asset}-${kind.toUpperCase()}`,
  asset,
  kind,
  source: source ?? 'staking',
  low,
  high,
  bonding: kind === 'bonded' ? DAY : 0,
  unbonding: days * DAY,
  payout: 7 * DAY,
}))

/*
 * Builds price alerts for tests, singly or in a row, with "ge" as their predicate and a market
 * that counts as a future when its name has no slash.
 */
import type { MarketAlertTrigger } from '@veltra/api/operations/alertRecords'

/** An alert for a pair, "BTC/USD", or for a future, "PF_XBTUSD". */
export const alertOf = (id: number, market: string, value: number | string = 50_000): MarketAlertTrigger => ({
  id,
  condition: {
    type: 'comparison',
    predicate: 'ge',
    left: { type: 'trading_pair_price', pair_name: market, is_futures: !market.includes('/') },
    right: { type: 'threshold', value },
  },
  handlers: [{ type: 'notification' }],
})

/**
 * Ids run on from the given start: a count of 3 from 10 gives 10, 11 and 12, which differ in
 * nothing else.
 */
export const alertsOf = (count: number, market: string, from = 0) =>
  Array.from({ length: count }, (_, index) => alertOf(from + index, market))

import { useTicker } from '@veltra/market-data/tickers/hooks'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { isSetOff } from '@veltra/orders/form/isSetOff'

interface ReviewedOrder {
  base: string
  quote: string
  instrument?: string
}

const SIGNALS = ['price', 'indexPrice', 'markPrice', 'lastPrice'] as const satisfies readonly (keyof Ticker)[]

/** One reads along, and a text that changes more often can't be read. */
export const PAUSE_IN_MS = 1000

/** Whether the market is past the price that a reviewed order is to wait for. It may leave that again. */
export const useIsSetOff = (
  order: (ReviewedOrder & Parameters<typeof isSetOff>[0]) | undefined,
  enabled: boolean,
) => {
  const { base = '', quote = '', instrument } = order ?? {}
  const ticker = useTicker(base, quote, {
    instrument,
    subscribeTo: SIGNALS,
    throttleMs: PAUSE_IN_MS,
    enabled,
  })
  return enabled && !!order && isSetOff(order, ticker)
}

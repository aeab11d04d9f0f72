import { useTicker } from '@veltra/market-data/tickers/hooks'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'

interface ReviewedOrder {
  base: string
  quote: string
  instrument?: string
}

const FIELDS: readonly (keyof Ticker)[] = ['bid', 'ask', 'price', 'indexPrice', 'markPrice', 'lastPrice']

/** One reads along, and a text that changes more often can't be read. */
const PAUSE_IN_MS = 1000

/** The market of an order under review. Once that is sent, it stays as it was then. */
export const useReviewTicker = (order: ReviewedOrder | undefined, isSent: boolean) => {
  const { base = '', quote = '', instrument } = order ?? {}
  return useTicker(base, quote, {
    instrument,
    subscribeTo: FIELDS,
    throttleMs: PAUSE_IN_MS,
    enabled: !!order && !isSent,
  })
}

/** In per cent: what the user has to be told, as the price that they have read is no longer a good guess. */
const JUMP = 2

/** By how many per cent a price has changed; nothing while it is about the same. */
export const getJump = (before: number, now: number | undefined) => {
  const change = now && before ? Math.abs(now / before - 1) * 100 : 0
  return change < JUMP ? undefined : change
}

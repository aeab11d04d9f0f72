import { useTicker } from '@veltra/market-data/tickers/hooks'

const FIELDS = ['bid', 'ask'] as const
const NOTHING: { bid?: number; ask?: number } = {}

/** The best prices of a futures market. */
export const useBidAsk = (instrument: string | undefined) => {
  const ticker = useTicker('', '', { instrument, enabled: !!instrument, subscribeTo: FIELDS })
  return (instrument && ticker) || NOTHING
}

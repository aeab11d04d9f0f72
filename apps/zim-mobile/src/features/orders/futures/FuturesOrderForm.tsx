import { toCome } from '@veltra/framework/toCome'

export interface FuturesMarket {
  base: string
  quote: string
  /** The symbol of the contract. */
  instrument: string
}

/** What the order ticket shows between its header and its footer for a futures market. */
export const FuturesOrderForm: (market: FuturesMarket) => React.ReactNode = toCome(
  'Futures order form',
  () => null,
)

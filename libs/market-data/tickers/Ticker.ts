/** The kind of a market. Buying and selling are an `OrderSide`. */
export const TradeType = { Spot: 'spot', Futures: 'futures' } as const
export type TradeType = (typeof TradeType)[keyof typeof TradeType]

/** The live prices of one market. What its source doesn't tell is absent. */
export interface Ticker {
  readonly ask?: number
  readonly bid?: number
  /** The price shown for the market: the last trade's, for futures the mark price. */
  readonly price?: number
  /** Traded in 24 hours, in the base asset. */
  readonly volume?: number
  readonly highPrice24Hr?: number
  readonly lowPrice24Hr?: number
  /** In percent. */
  readonly last24HrChange?: number
  readonly indexPrice?: number
  readonly markPrice?: number
  /** Price of the last trade of a future. */
  readonly lastPrice?: number
  readonly volumeQuote?: number
  readonly fundingRate?: number
  readonly fundingRatePrediction?: number
  readonly relativeFundingRate?: number
  readonly relativeFundingRatePrediction?: number
  readonly nextFundingRateTime?: number
  readonly maturityTime?: number
  readonly openInterest?: number
}

/** By ticker symbol: "BTC/USD", or the symbol of a future. */
export type TickerMap = Readonly<Record<string, Ticker>>

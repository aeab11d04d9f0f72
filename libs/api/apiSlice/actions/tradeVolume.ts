import { createAction } from '@veltra/framework/createAction'

/** Stands in where no market was chosen. */
export const DEFAULT_ASSET_PAIR_ID = 'XBTUSD'

export interface PairFee {
  /** Per cent, now and from the next volume on. */
  fee: string | number
  next_fee?: string | number | null
  next_volume?: string | number | null
}

/** What the user has traded lately, and the fees that follow from it, by pair id. */
export interface TradeVolumeWithFees {
  currency: string
  volume: string | number
  fees: Readonly<Record<string, PairFee>>
  fees_maker: Readonly<Record<string, PairFee>>
}

export const fetch = createAction('API/TRADE_VOLUME/FETCH', (pair: string = DEFAULT_ASSET_PAIR_ID) => ({
  pair,
}))
export const storeTradeVolume = createAction(
  'API/TRADE_VOLUME/STORE',
  (tradeVolume: TradeVolumeWithFees) => ({ tradeVolume }),
)

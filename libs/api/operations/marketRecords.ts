/** Assets as the exchange classes them. */
export const AssetClass = { Currency: 'currency', Equity: 'equity' } as const
export type AssetClass = (typeof AssetClass)[keyof typeof AssetClass]

export interface Asset {
  /** The exchange's code: "XBT". */
  asset: string
  name: string
  name_full: string
  /** Shown beside amounts. */
  symbol: string
  asset_class: AssetClass
  decimals: number
  display_decimals?: number | null
  funding_decimals?: number
  /** Of what an order for a sum of this asset must come to. */
  min_lot?: number | string
  /** False, or absent, for state currencies. */
  virtual?: boolean
  /** The share of the asset's value that counts as margin collateral. */
  collateral_value?: number
  metadata?: { color_code?: string }
}

export interface FeeTier {
  volume: number
  percent_fee: number
}

export interface AssetPair {
  /** Base and quote without a separator: "XBTUSD". */
  name: string
  base_asset: string
  quote_asset: string
  base_asset_class: AssetClass
  /** Base and quote with a slash: "XBT/USD". Absent: no live prices. */
  websockets_name?: string
  pair_decimals: number
  lot_decimals: number
  /** In the base asset. */
  min_lot?: number | string
  /** In the quote asset. */
  min_cost?: number | string
  /** Empty: no margin trading. */
  leverage_buy: number[]
  leverage_sell: number[]
  /** Unix seconds. */
  launch_time?: number
  fees: FeeTier[]
  /** Absent: as `fees`. */
  fees_maker?: FeeTier[]
}

/** A pair as it stands for the signed-in user. */
export interface UserPair {
  name: string
  enabled_for_user: boolean
  status: string
}

/** Decimal texts. */
export interface PairTicker {
  ask: string
  bid: string
  last: string
  high_24?: string
  low_24?: string
  change_pct_24?: string
  volume_24?: string
}

/** Decimal texts. */
export interface Candle {
  open?: string
  high: string
  low: string
  close: string
  volume: string
}

export interface MarketCap {
  market_cap_rank?: number
}

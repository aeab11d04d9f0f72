import type { WalletTransferInfo } from '@veltra/api/operations/wallets'
import type { PersistRecord } from '@veltra/framework/persist'
import type { OhlcSummary } from '@veltra/market-data/assetPairDetails/state'
import type { FuturesStatus } from '@veltra/market-data/futuresHealth'
import type { FuturesInstrument } from '../symbols/createFuturesSymbol'
import type { FuturesOpenOrder, FuturesTrade, PublicTrade } from '../symbols/records'

export type ById<Value> = Readonly<Record<string, Value>>

/** In percent, from a volume in US dollars on. */
export interface FeeTier {
  readonly usdVolume: number
  readonly makerFee: number
  readonly takerFee: number
}

export interface FeeSchedule {
  readonly uid: string
  readonly name?: string
  readonly tiers: readonly FeeTier[]
}

export interface FundingRate {
  /** ISO 8601. */
  readonly timestamp: string
  readonly fundingRate: number
  readonly relativeFundingRate: number
}

/** What failed last, null for nothing. */
export interface FuturesErrors {
  readonly futuresSignIn: unknown
  readonly cancelOrders: string | null
  readonly websocket?: string | null
}

export interface FuturesState {
  /** Null until the exchange has answered. */
  readonly hasFuturesAccount: boolean | null
  readonly isFuturesSignedIn: boolean
  readonly futuresTickersReady: boolean
  /** Null until the feed has told them. */
  readonly openOrders: ById<FuturesOpenOrder> | null
  readonly errors: FuturesErrors
  readonly instruments: readonly FuturesInstrument[] | null
  /** The user's own; null until the feed has told them. */
  readonly trades: ById<FuturesTrade> | null
  readonly ohlc24hSummary: ById<OhlcSummary>
  readonly ohlc1wSummary: ById<OhlcSummary>
  readonly feeSchedules: readonly FeeSchedule[]
  /** What the user has traded in US dollars, by fee schedule. */
  readonly volumesForFeeSchedules: ById<number> | null
  /** Everybody's trades, newest first, by symbol. */
  readonly marketTrades: ById<readonly PublicTrade[]>
  readonly status: FuturesStatus
  readonly transferInfo?: readonly WalletTransferInfo[]
  /** Of the one market that was asked for, newest first. */
  readonly futuresHistoricalFundingRates?: readonly FundingRate[]
}

declare module '@veltra/framework/state' {
  interface RootState {
    futures: FuturesState & PersistRecord
  }
}

import type { PersistRecord } from '@veltra/framework/persist'
import type { AssetPairInfo } from './actions/assetPairs'
import type { Balances } from './actions/balances'
import type { OpenOrders } from './actions/openOrders'
import type { Positions } from './actions/openPositions'
import type { ApiOverride } from './actions/override'
import type { RecentTrade } from './actions/recentTrades'
import type { RefreshMarks } from './actions/refresh'
import type { TradeBalance } from '../operations/tradingRecords'
import type { TradeVolumeWithFees } from './actions/tradeVolume'

export const createMarks = (value: boolean): RefreshMarks => ({
  openOrders: value,
  openPositions: value,
  closedPositions: value,
  tradesHistory: value,
  balances: value,
  tradeBalances: value,
  tradeVolume: value,
})

export interface ApiState {
  readonly tickersHasBeenInitialized: boolean
  readonly portfolioSummaryHasBeenInitialized: boolean
  readonly portfolioDetailHasBeenInitialized: boolean
  readonly assetPairsInfo: Readonly<Record<string, AssetPairInfo>>
  /** Newest first, of the pair that was updated last. */
  readonly recentTrades: Readonly<Record<string, readonly RecentTrade[]>>

  /** Null while they aren't known. */
  readonly fiatBalances: Balances | null
  readonly cryptoBalances: Balances | null
  /** The user has asked for them; polls don't count. */
  readonly balancesLoading: boolean
  readonly balancesWebSocketsHaveLoaded: boolean
  readonly balancesError: string | null
  /** By the asset in which they are valued. */
  readonly tradeBalances: Readonly<Record<string, TradeBalance>> | null
  readonly tradeVolume: TradeVolumeWithFees | null
  /** What a Canadian client may still buy. */
  readonly canadaRemainingAcquisitionLimit: number

  readonly openOrders: OpenOrders | null
  readonly openOrdersWebSocketsHaveLoaded: boolean
  readonly ordersLoading: boolean
  readonly ordersFetchError: string | null
  readonly orderCancelError: string | null
  readonly orderCreating: boolean
  readonly orderCreateError: string | null
  readonly orderValidating: boolean
  readonly openPositions: Positions
  readonly openGroupedPositions: Positions
  /** Orders and allocations that the exchange has accepted; it survives a sign-out. */
  readonly successfulCreateOrders: number

  /** The last message of each context. */
  readonly apiErrors: Readonly<Record<string, string>>
  readonly dataRequiringUpdate: RefreshMarks
  readonly override: ApiOverride
}

declare module '@veltra/framework/state' {
  interface RootState {
    api: ApiState & PersistRecord
  }
}

/** What belongs to the user who is signed in. */
export const USER_STATE = {
  portfolioSummaryHasBeenInitialized: false,
  portfolioDetailHasBeenInitialized: false,
  fiatBalances: null,
  cryptoBalances: null,
  balancesLoading: false,
  balancesWebSocketsHaveLoaded: false,
  balancesError: null,
  tradeBalances: null,
  tradeVolume: null,
  canadaRemainingAcquisitionLimit: 0,
  openOrders: null,
  openOrdersWebSocketsHaveLoaded: false,
  ordersLoading: false,
  ordersFetchError: null,
  orderCancelError: null,
  orderCreating: false,
  orderCreateError: null,
  orderValidating: false,
  openPositions: Object.freeze({}),
  openGroupedPositions: Object.freeze({}),
  apiErrors: Object.freeze({}),
  dataRequiringUpdate: Object.freeze(createMarks(false)),
} as const satisfies Partial<ApiState>

export const INITIAL_STATE: ApiState = Object.freeze({
  ...USER_STATE,
  tickersHasBeenInitialized: false,
  assetPairsInfo: Object.freeze({}),
  recentTrades: Object.freeze({}),
  successfulCreateOrders: 0,
  override: Object.freeze({ enabled: false }),
})

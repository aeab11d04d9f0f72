import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import type { WalletTransferStatus } from '@veltra/api/operations/wallets'
import type { PersistRecord } from '@veltra/framework/persist'

/** Money that was sent to the futures wallet since the user has signed in, for a day at least. */
export interface SentTransfer {
  /** As the history will show it. */
  readonly record: LedgerRecord
  /** What the spot wallet held of the asset before; null when that wasn't known. */
  readonly balanceBefore: number | null
  readonly hasArrived?: boolean
}

export interface BalancesState {
  readonly portfolioChartType: 'balance' | 'pnl'
  /** Lists show small balances too. */
  readonly showAllAssets: boolean
  /** What open offers for collectibles hold, by asset code. */
  readonly userNftOffers: Readonly<Record<string, number>>
  /** The worth of the collectibles in US dollars; null until it has loaded. */
  readonly userNftBalances: number | null
  /** The last request for the collectibles has failed. */
  readonly userNftError: true | null
  /** How many collectibles there are. */
  readonly nftTotalAmount: number
  /** By wallet type. */
  readonly transferStatuses: Readonly<Record<string, readonly WalletTransferStatus[]>>
  readonly sentTransfers: readonly SentTransfer[]
}

declare module '@veltra/framework/state' {
  interface RootState {
    balances: BalancesState & PersistRecord
  }
}

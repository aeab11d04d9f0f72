import { CsrfContextId } from '../CsrfContextId'
import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('wallets')

export interface WalletTransfer {
  asset: string
  /** A decimal text. */
  amount: string
  from: 'spot'
  to: 'futures'
}

/** The least of an asset that can be moved at once. */
export interface WalletTransferInfo {
  asset: string
  minimum_amount: number | string
}

/** Where a transfer between the spot wallet and another one stands. */
export interface WalletTransferStatus {
  reference_id: string
  status: string
  status_details?: string
  onhold?: boolean
  /** Such as "FuturesToSpot". */
  direction?: string
}

export const getBalancesByWallet = operation('getBalancesByWallet', 'GET /wallets/balances')
export const getWalletTransferInfo = operation(
  'getWalletTransferInfo',
  'GET /wallets/transfer/{wallet_type}/info',
  { result: shape<WalletTransferInfo[]>, lists: { '': ['asset'] } },
)
export const getWalletTransferStatuses = operation(
  'getWalletTransferStatuses',
  'GET /wallets/transfer/{wallet_type}/statuses',
  { result: shape<WalletTransferStatus[]>, lists: { '': ['reference_id'] } },
)
/** From the spot wallet to the futures wallet; the way back is the futures service's. */
export const walletTransfer = operation('walletTransfer', 'POST /wallets/transfer', {
  csrf: CsrfContextId.TRANSFERS,
  payload: shape<WalletTransfer>,
  result: shape<{ reference_id?: string } | undefined>,
})

import type { WalletTransferStatus } from '@veltra/api/operations/wallets'
import { createAction } from '@veltra/framework/createAction'
import type { BalancesState, SentTransfer } from './state'

/** What the user has chosen for the portfolio's screens. */
export const applySettings = createAction('BALANCES/APPLY_SETTINGS', (values: Partial<BalancesState>) => ({
  values,
}))

/** What open offers for collectibles hold, by asset code. */
export const setUserNftOffers = createAction(
  'BALANCES/SET_USER_NFT_OFFERS',
  ({ userNftOffers }: Pick<BalancesState, 'userNftOffers'>) => ({ userNftOffers }),
)
export const setUserNftWallet = createAction(
  'BALANCES/SET_USER_NFT_WALLET',
  ({ userNftBalances, nftTotalAmount }: Pick<BalancesState, 'userNftBalances' | 'nftTotalAmount'>) => ({
    userNftBalances,
    nftTotalAmount,
  }),
)
const nftWalletError = createAction('BALANCES/SET_USER_NFT_WALLET_ERROR')
export const setUserNftWalletError = Object.assign(
  (error: BalancesState['userNftError']) => ({ ...nftWalletError(), error }),
  { type: nftWalletError.type },
)

/** The transfers between the spot wallet and the wallet of this type, such as "futures". */
export const fetchTransferStatuses = createAction('BALANCES/FETCH_TRANSFER_STATUSES', (wallet: string) => ({
  wallet,
}))
export const setTransferStatuses = createAction(
  'BALANCES/SET_TRANSFER_STATUSES',
  (wallet: string, statuses: readonly WalletTransferStatus[]) => ({ wallet, statuses }),
)
/** The exchange has taken it, from this device or another one. */
export const transferSent = createAction('BALANCES/TRANSFER_SENT', (transfer: SentTransfer) => ({ transfer }))
/** The futures wallet holds them. */
export const transfersArrived = createAction('BALANCES/TRANSFERS_ARRIVED', (ids: readonly string[]) => ({
  ids,
}))

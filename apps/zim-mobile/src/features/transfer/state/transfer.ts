import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import type { RootState } from '@veltra/framework/state'

export type Wallet = 'spot' | 'futures'

export const getOtherWallet = (wallet: Wallet): Wallet => (wallet === 'spot' ? 'futures' : 'spot')

export interface TransferRecord {
  /** An exchange code. */
  readonly asset: string
  /** A decimal text. */
  readonly amount: string
  readonly from: Wallet
  readonly to: Wallet
}

/** What became of a transfer. When it is unknown, the money may have moved. */
export type TransferOutcome =
  { readonly status: 'accepted' | 'unknown' } | { readonly status: 'refused'; readonly message: string }

/** A transfer that was sent, by the review on which the user has confirmed it. */
type Attempt = { readonly reviewId: string } & (TransferOutcome | { readonly status: 'sent' })

interface TransferState {
  /** The last one. */
  readonly attempt?: Attempt
}

declare module '@veltra/framework/state' {
  interface RootState {
    transfer: TransferState
  }
}

export const transferFunds = createAction('TRANSFER/SEND', (reviewId: string, transfer: TransferRecord) => ({
  reviewId,
  transfer,
}))
export const setTransferAttempt = createAction('TRANSFER/SET_ATTEMPT', (attempt: Attempt) => ({ attempt }))

export const transferReducer = createReducer<TransferState>(Object.freeze({}), on => [
  on(setTransferAttempt, (_state, { payload }) => payload),
])

/** How the transfer of this review stands; nothing before it is sent. */
export const transferOfReviewSelector = ({ transfer }: RootState, { reviewId }: { reviewId: string }) =>
  transfer.attempt?.reviewId === reviewId ? transfer.attempt : undefined

import type { Tell } from '@veltra/api/createMoneyEpic'
import { createAction } from '@veltra/framework/createAction'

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

export const transferFunds = createAction('TRANSFER/SEND', (transfer: TransferRecord, tell?: Tell) => ({
  transfer,
  tell,
}))

import { futuresApiService } from '@veltra/futures/api/service'
import { getLedgersInfo } from '@veltra/api/operations/ledgers'
import { walletTransfer } from '@veltra/api/operations/wallets'
import { createTransferEffect } from './state/transfer.effects'

export const effects = [createTransferEffect({ futures: futuresApiService, walletTransfer, getLedgersInfo })]

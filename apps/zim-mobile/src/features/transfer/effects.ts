import { futuresApiService } from '@veltra/futures/api/service'
import { getLedgersInfo } from '@veltra/api/operations/ledgers'
import { walletTransfer } from '@veltra/api/operations/wallets'
import type { EffectGroups } from '@veltra/navigation/Feature'
import { createTransferEffect } from './state/transfer.effects'

export const effects: EffectGroups = {
  49: [createTransferEffect({ futures: futuresApiService, walletTransfer, getLedgersInfo })],
}

import type { SchedulerLike } from 'rxjs'
import { BalancesActions } from '@veltra/api/apiSlice'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import type { walletTransfer } from '@veltra/api/operations/wallets'
import type { Effect } from '@veltra/framework/effects'
import type { FuturesApiService } from '@veltra/futures/api/FuturesApiService'
import { fetchTransferStatuses } from '@veltra/portfolio/balances/actions'
import { transferFunds, type TransferRecord } from './transfer'

interface TransferClient {
  futures: Pick<FuturesApiService, 'transferNotify' | 'transferToSpot'>
  walletTransfer: typeof walletTransfer
}

const createSender =
  ({ futures, walletTransfer: moveToFutures }: TransferClient) =>
  async ({ asset, amount, to }: TransferRecord, signal: AbortSignal): Promise<void> => {
    const currency = getCommonAssetName(asset)
    if (to === 'spot') return void (await futures.transferToSpot(currency, amount, signal))
    // The money moves without it, and its client reports what fails.
    futures.transferNotify(currency, amount).catch(() => undefined)
    await moveToFutures({ payload: { asset, amount, from: 'spot', to }, options: { signal } })
  }

/** Moves money between the wallets, once. */
export const createTransferEffect = (client: TransferClient, scheduler?: SchedulerLike): Effect => {
  const send = createSender(client)
  return createMoneyEpic(
    transferFunds,
    ({ payload: { transfer } }, _state, signal) => send(transfer, signal),
    () => fetchTransferStatuses('futures'),
    {
      scheduler,
      onRefused: () => [],
      onUnknown: () => [BalancesActions.fetchDirect(), fetchTransferStatuses('futures')],
    },
  )
}

import type { SchedulerLike } from 'rxjs'
import { BalancesActions } from '@veltra/api/apiSlice'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { getApiErrors } from '@veltra/api/errorCodes'
import type { walletTransfer } from '@veltra/api/operations/wallets'
import type { Effect } from '@veltra/framework/effects'
import type { FuturesApiService } from '@veltra/futures/api/FuturesApiService'
import { fetchTransferStatuses } from '@veltra/portfolio/balances/actions'
import { setTransferAttempt, transferFunds, type TransferRecord } from './transfer'

interface TransferClient {
  futures: Pick<FuturesApiService, 'transferNotify' | 'transferToSpot'>
  walletTransfer: typeof walletTransfer
}

/** The exchange gives its reason in a record, the futures venue as the bare text. */
const readReason = (error: unknown) => {
  const [item] = getApiErrors(error) ?? []
  return item?.msg ?? item?.type ?? (error instanceof Error ? error.message : String(error))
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
    (_answer, { payload: { reviewId } }) => [
      setTransferAttempt({ reviewId, status: 'accepted' }),
      fetchTransferStatuses('futures'),
    ],
    {
      scheduler,
      onBeforeAsyncAction: ({ payload: { reviewId } }) => setTransferAttempt({ reviewId, status: 'sent' }),
      onRefused: (error, { payload: { reviewId } }) =>
        setTransferAttempt({ reviewId, status: 'refused', message: readReason(error) }),
      onUnknown: (_error, { payload: { reviewId } }) => [
        setTransferAttempt({ reviewId, status: 'unknown' }),
        BalancesActions.fetchDirect(),
        fetchTransferStatuses('futures'),
      ],
    },
  )
}

import type { SchedulerLike } from 'rxjs'
import { BalancesActions } from '@veltra/api/apiSlice'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import type { Trace } from '@veltra/api/lostMoney'
import type { getLedgersInfo } from '@veltra/api/operations/ledgers'
import type { walletTransfer } from '@veltra/api/operations/wallets'
import type { Effect } from '@veltra/framework/effects'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import type { FuturesApiService } from '@veltra/futures/api/FuturesApiService'
import { fetchTransferStatuses, transferSent } from '@veltra/portfolio/balances/actions'
import { BalanceSelector } from '@veltra/portfolio/balances/selectors'
import { toLedgerRecord } from '@veltra/portfolio/balances/sentTransfers'
import { reloadLedger } from '@veltra/portfolio/ledger/reloadLedger'
import { transferFunds, type TransferRecord } from './transfer'

interface TransferClient {
  futures: Pick<FuturesApiService, 'transferNotify' | 'transferToSpot'>
  walletTransfer: typeof walletTransfer
  getLedgersInfo: typeof getLedgersInfo
}

const createSender =
  ({ futures, walletTransfer: moveToFutures }: TransferClient) =>
  async ({ asset, amount, to }: TransferRecord, signal: AbortSignal) => {
    const currency = getCommonAssetName(asset)
    if (to === 'spot') {
      await futures.transferToSpot(currency, amount, signal)
      return undefined
    }
    // The money moves without it, and its client reports what fails.
    futures.transferNotify(currency, amount).catch(() => undefined)
    return moveToFutures({ payload: { asset, amount, from: 'spot', to }, options: { signal } })
  }

/** Only the history tells the amounts of transfers, below zero for what has left the spot wallet. */
const createTrace = (client: TransferClient): Trace<ReturnType<typeof transferFunds>> => ({
  of: ({ payload: { transfer } }) => ({
    kind: 'transfer',
    asset: transfer.asset,
    amount: transfer.amount,
    to: [transfer.to],
  }),
  list: async ({ asset, amount, to }) => {
    const { data } = await client.getLedgersInfo({ query: { type: 'transfer', asset: [asset] } })
    const booked = new NumberValue(amount).multiply(to?.includes('spot') ? 1 : -1)
    return data.result.map(({ ref_id, amount: listed }) => ({
      id: ref_id,
      amount: listed,
      isSame: booked.eq(listed),
    }))
  },
})

const show = (state: RootState) => [
  BalancesActions.fetchDirect(),
  fetchTransferStatuses('futures'),
  ...reloadLedger(state),
]

/** Moves money between the wallets, once. */
export const createTransferEffect = (client: TransferClient, scheduler?: SchedulerLike): Effect => {
  const send = createSender(client)
  return createMoneyEpic(
    transferFunds,
    async ({ payload: { transfer } }, state, signal) => ({
      balanceBefore: BalanceSelector(state, { assetName: transfer.asset }),
      ...(await send(transfer, signal)),
    }),
    ({ data, balanceBefore }, { payload: { transfer } }) => {
      const id = data?.result?.reference_id
      return id ? transferSent({ record: toLedgerRecord({ ...transfer, id }), balanceBefore }) : []
    },
    {
      scheduler,
      shownBy: (_action, state) => show(state),
      trace: createTrace(client),
      onRefused: () => [],
    },
  )
}

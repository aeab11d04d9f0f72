import { asyncScheduler, concatMap, pairwise, type Observable, type SchedulerLike } from 'rxjs'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { TRANSACTION_SUBTYPE_SPOT_TO_FUTURES } from '@veltra/api/ledgerSubtypes'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import type { WalletTransferStatus } from '@veltra/api/operations/wallets'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import type { Effect } from '@veltra/framework/effects'
import { NumberValue } from '@veltra/framework/NumberValue'
import { finishedStatus, normalizeWalletTransferStatus } from '@veltra/funding/transferStatus'
import { transfersArrived } from './actions'
import { getFuturesQuantity } from './futuresQuantity'
import type { SentTransfer } from './state'

interface Sent {
  asset: string
  /** Above zero. */
  amount: string | number
  id: string
  /** In milliseconds by the exchange's clock. */
  time?: number
}

/** What was sent to futures, as the history lists it some seconds later. */
export const toLedgerRecord = ({ asset, amount, id, time = getExchangeTime() }: Sent): LedgerRecord => ({
  id,
  ref_id: id,
  type: 'transfer',
  subtype: TRANSACTION_SUBTYPE_SPOT_TO_FUTURES,
  asset,
  amount: new NumberValue(amount).multiply(-1).toString(),
  balance: '',
  time: time / 1000,
})

/** By asset. */
type Quantities = Readonly<Record<string, number>>

/** A fee or a loss may be booked together with what arrives. */
const LEAST_SHARE = 0.99

/** The transfers by which the wallet can have grown, the oldest first. */
export const findArrived = (sent: readonly SentTransfer[], before: Quantities, now: Quantities) => {
  const growth = new Map<string, number>()
  return sent
    .filter(({ record: { asset, amount }, hasArrived }) => {
      if (hasArrived) return false
      const rest = growth.get(asset) ?? getFuturesQuantity(now, asset) - getFuturesQuantity(before, asset)
      const isThere = rest >= -Number(amount) * LEAST_SHARE
      growth.set(asset, isThere ? rest + Number(amount) : rest)
      return isThere
    })
    .map(({ record }) => record.id)
}

/** The wallet holds what has arrived some seconds before the list of transfers says so, and it would count twice. */
export const createArrivalsEffect =
  (futuresWallet$: Observable<Quantities>): Effect =>
  (_action$, state$) =>
    futuresWallet$.pipe(
      pairwise(),
      concatMap(([before, now]) => {
        const ids = findArrived(state$.value.balances.sentTransfers, before, now)
        return ids.length > 0 ? [transfersArrived(ids)] : []
      }),
    )

type Statuses = readonly WalletTransferStatus[]

/** The ids of what was sent elsewhere while nobody listened here. Only the history tells how much it is. */
export const findMissed = (statuses: Statuses, sent: readonly SentTransfer[]) =>
  statuses
    .filter(
      status =>
        status.direction !== 'FuturesToSpot' &&
        !finishedStatus.includes(normalizeWalletTransferStatus(status)) &&
        !sent.some(({ record }) => record.ref_id === status.reference_id),
    )
    .map(({ reference_id }) => reference_id)

/**
 * The list may also be the first to say that something has arrived, and then no wallet would hold it for some seconds. So
 * what was sent stays under way until the feed of the wallet must have told of it.
 */
export const createStatusReader = (scheduler: SchedulerLike = asyncScheduler) => {
  /** When the list has first said so. */
  const arrivals = new Map<string, number>()
  return (statuses: Statuses, known: Statuses = [], sent: readonly SentTransfer[] = []): Statuses =>
    statuses.map(status => {
      const { reference_id: id } = status
      const before = known.find(({ reference_id }) => reference_id === id)
      const isAwaited = sent.some(({ record, hasArrived }) => record.ref_id === id && !hasArrived)
      if (!isAwaited || status.status !== 'Success' || !before) return status
      const arrivedAt = arrivals.get(id) ?? scheduler.now()
      arrivals.set(id, arrivedAt)
      return scheduler.now() - arrivedAt < SETTLED_AFTER_MS ? before : status
    })
}

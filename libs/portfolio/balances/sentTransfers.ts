import { concatMap, pairwise, type Observable } from 'rxjs'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { TRANSACTION_SUBTYPE_SPOT_TO_FUTURES } from '@veltra/api/ledgerSubtypes'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import type { Effect } from '@veltra/framework/effects'
import { NumberValue } from '@veltra/framework/NumberValue'
import { transfersArrived } from './actions'
import { getFuturesQuantity } from './futuresQuantity'
import type { SentTransfer } from './state'

interface Sent {
  asset: string
  /** Above zero. */
  amount: string | number
  id: string
}

/** What was sent to futures, as the history lists it some seconds later. */
export const toLedgerRecord = ({ asset, amount, id }: Sent): LedgerRecord => ({
  id,
  ref_id: id,
  type: 'transfer',
  subtype: TRANSACTION_SUBTYPE_SPOT_TO_FUTURES,
  asset,
  amount: new NumberValue(amount).multiply(-1).toString(),
  balance: '',
  time: getExchangeTime() / 1000,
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

import { getExchangeTime } from '@veltra/api/exchangeTime'
import { TRANSACTION_SUBTYPE_SPOT_TO_FUTURES } from '@veltra/api/ledgerSubtypes'
import { finishedStatus } from '@veltra/funding/transferStatus'
import type { LedgerEntry } from './entries'

/** The history and the statuses are late. What they lack after that is old. */
const UNTOLD_FOR_MS = 60_000

const isNew = ({ time }: LedgerEntry) => !!time && getExchangeTime() - time.getTime() < UNTOLD_FOR_MS

/** Whether it has left the spot wallet, and isn't in the futures wallet yet. */
export const isUnderWay = (entry: LedgerEntry) => {
  const { subtype, status } = entry
  if (subtype !== TRANSACTION_SUBTYPE_SPOT_TO_FUTURES) return false
  return status ? !finishedStatus.includes(status as never) : isNew(entry)
}

/** Whether the history may lack it. Later it would only stand below what is loaded of that so far. */
export const mayBeUnbooked = (entry: LedgerEntry) => isNew(entry) || isUnderWay(entry)

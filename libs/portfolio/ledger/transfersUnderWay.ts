import { getExchangeTime } from '@veltra/api/exchangeTime'
import { TRANSACTION_SUBTYPE_SPOT_TO_FUTURES } from '@veltra/api/ledgerSubtypes'
import { finishedStatus } from '@veltra/funding/transferStatus'
import type { LedgerEntry } from './entries'

/** The statuses are late, too. What they lack after that is old. */
const UNTOLD_FOR_MS = 60_000

/** Whether it has left the spot wallet, and isn't in the futures wallet yet. */
export const isUnderWay = ({ subtype, status, time }: LedgerEntry) => {
  if (subtype !== TRANSACTION_SUBTYPE_SPOT_TO_FUTURES) return false
  if (status) return !finishedStatus.includes(status as never)
  return !!time && getExchangeTime() - time.getTime() < UNTOLD_FOR_MS
}

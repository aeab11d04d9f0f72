import { useIsFocused } from '@react-navigation/native'
import { useEffect, useMemo } from 'react'
import { useDispatch } from 'react-redux'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { TRANSACTION_SUBTYPE_SPOT_TO_FUTURES } from '@veltra/api/ledgerSubtypes'
import { finishedStatus } from '@veltra/funding/transferStatus'
import { fetchTransferStatuses } from '@veltra/portfolio/balances/actions'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'
import { useActivities } from '../../history/hooks/useActivities'

const INTERVAL = 3000
/** The statuses are late, too. What they lack after that is old. */
const UNTOLD_FOR_MS = 60_000

/** What has left the spot wallet, and isn't in the futures wallet yet. */
const isUnderWay = ({ subtype, status, time }: LedgerEntry) => {
  if (subtype !== TRANSACTION_SUBTYPE_SPOT_TO_FUTURES) return false
  if (status) return !finishedStatus.includes(status as never)
  return !!time && getExchangeTime() - time.getTime() < UNTOLD_FOR_MS
}

/** The asset's transfers that no wallet holds at the moment. */
export const useTransfersUnderWay = (assetId: string): readonly LedgerEntry[] => {
  const activities = useActivities(assetId)
  return useMemo(() => activities.filter(isUnderWay), [activities])
}

/** Asks how they stand until they have arrived. What has would count twice. */
export const useFollowWalletTransfers = (isWanted: boolean) => {
  const dispatch = useDispatch()
  const isFollowing = useIsFocused() && isWanted
  useEffect(() => {
    if (!isFollowing) return undefined
    const timer = setInterval(() => void dispatch(fetchTransferStatuses('futures')), INTERVAL)
    return () => clearInterval(timer)
  }, [dispatch, isFollowing])
}

import { useMemo } from 'react'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'
import { isUnderWay } from '@veltra/portfolio/ledger/transfersUnderWay'
import { useActivities } from '../../history/hooks/useActivities'

/** The asset's transfers that no wallet holds at the moment. */
export const useTransfersUnderWay = (assetId: string): readonly LedgerEntry[] => {
  const activities = useActivities(assetId)
  return useMemo(() => activities.filter(isUnderWay), [activities])
}

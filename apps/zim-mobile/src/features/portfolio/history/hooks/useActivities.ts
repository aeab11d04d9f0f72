import { useMemo } from 'react'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { toUnderlyingAsset } from '@veltra/portfolio/balances/variants'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'
import { lastActivitiesSelector } from '@veltra/portfolio/ledger/lastActivities'

/**
 * What has happened on the account, or with one asset. The ledger holds whatever was asked for last, which may have been
 * another list.
 */
export const useActivities = (assetId?: string): readonly LedgerEntry[] => {
  const activities = useParameterizedSelector(lastActivitiesSelector, { assetId })
  return useMemo(() => {
    if (!assetId) return activities
    return activities.filter(
      entry => entry.assetId === assetId || toUnderlyingAsset(entry.assetId) === assetId,
    )
  }, [activities, assetId])
}

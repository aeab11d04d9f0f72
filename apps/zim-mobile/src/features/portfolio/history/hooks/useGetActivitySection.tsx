import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConstCallback } from '@veltra/design/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { setLedgerAssetsFilter } from '@veltra/portfolio/ledger/actions'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'
import { BalanceLoadingRow } from '../../components/rows/BalanceLoadingRow'
import { SectionSlice } from '../../components/SectionSlice'
import type { PortfolioSection } from '../../sections'
import { ActivitySectionFooter } from '../components/ActivitySectionFooter'
import { PortfolioActivityRow } from '../components/PortfolioActivityRow'
import { useActivities } from './useActivities'
import { useFollowTransfers } from './useFollowTransfers'
import { areFirstEntriesAwaitedSelector, useLedgerOf } from './useLedgerOf'
import { useOpenLedgerEntry } from './useOpenLedgerEntry'

const SHOWN = 3
const LOADING: readonly null[] = Array.from({ length: SHOWN }, () => null)

interface LatestActivities {
  activities: readonly LedgerEntry[]
  load: () => void
  openEntry: (entry: LedgerEntry) => void
  showMore: () => void
}

/** The latest that has happened, as a section of a page. */
export const useLatestActivitiesSection = ({
  activities,
  load,
  openEntry,
  showMore,
}: LatestActivities): PortfolioSection<LedgerEntry | null> => {
  const { t } = useTranslation()
  const areFirstAwaited = useSelector(areFirstEntriesAwaitedSelector)
  return useMemo(() => {
    const data = [...activities, ...(areFirstAwaited ? LOADING : [])].slice(0, SHOWN)
    const hasMore = activities.length > SHOWN
    return {
      title: t('Portfolio.activities'),
      data,
      keyExtractor: (entry, index) =>
        entry ? `portfolio-activity-${entry.id}` : `portfolio-activity-loading-${index}`,
      renderItem: ({ item, index }) => {
        const isLast = index === data.length - 1
        return (
          <SectionSlice isLast={isLast && !hasMore}>
            {item ? (
              <PortfolioActivityRow transaction={item} onPress={openEntry} isLast={isLast} />
            ) : (
              <BalanceLoadingRow isLast={isLast} />
            )}
          </SectionSlice>
        )
      },
      footer: (
        <ActivitySectionFooter
          isEmpty={data.length === 0}
          hasMore={hasMore}
          onRetry={load}
          onShowMore={showMore}
        />
      ),
    }
  }, [activities, areFirstAwaited, load, openEntry, showMore, t])
}

/** The latest that has happened with an asset. */
export const useGetActivitySection = (assetId: string) => {
  const load = useLedgerOf({ asset: [assetId] })
  useFollowTransfers(load, assetId)
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const activities = useActivities(assetId)
  const openEntry = useOpenLedgerEntry('Portfolio History Activity Pressed')
  const showMore = useConstCallback(() => {
    trackEvent('Portfolio History Show More Pressed')
    dispatch(setLedgerAssetsFilter([assetId]))
    navigate(Routes.PortfolioHistory, { assetId })
  })

  return useLatestActivitiesSection({ activities, load, openEntry, showMore })
}

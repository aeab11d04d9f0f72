import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConstCallback } from '@veltra/design/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useActivities } from '../../history/hooks/useActivities'
import { useLatestActivitiesSection } from '../../history/hooks/useGetActivitySection'
import { useLedgerOf } from '../../history/hooks/useLedgerOfAsset'
import { useOpenLedgerEntry } from '../../history/hooks/useOpenLedgerEntry'
import { isLedgerLoadingSelector } from '../../history/hooks/useSpotHistoryFiltersDataLoading'

/** The latest that has happened with what earns. */
export const useGetStakingActivitySection = () => {
  const { navigate } = useNavigation()
  const load = useLedgerOf('earn')
  const activities = useActivities()
  const isLoading = useSelector(isLedgerLoadingSelector)
  const openEntry = useOpenLedgerEntry('Staking History Activity Pressed')
  const showMore = useConstCallback(() => {
    trackEvent('Staking History Show More Pressed')
    navigate(Routes.PortfolioHistory, {})
  })
  return useLatestActivitiesSection({ activities, isLoading, load, openEntry, showMore })
}

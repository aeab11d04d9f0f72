import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConstCallback } from '@veltra/design/hooks'
import { createLoadingSelector } from '@veltra/framework/loading'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { fetchLedgerEntries } from '@veltra/portfolio/ledger/actions'
import { useActivities } from '../../history/hooks/useActivities'
import { useLatestActivitiesSection } from '../../history/hooks/useGetActivitySection'
import { useLedgerOf } from '../../history/hooks/useLedgerOfAsset'
import { useOpenLedgerEntry } from '../../history/hooks/useOpenLedgerEntry'

const isLedgerLoadingSelector = createLoadingSelector(fetchLedgerEntries)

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

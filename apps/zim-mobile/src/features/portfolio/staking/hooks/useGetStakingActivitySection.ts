import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConstCallback } from '@veltra/design/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useActivities } from '../../history/hooks/useActivities'
import { useLatestActivitiesSection } from '../../history/hooks/useGetActivitySection'
import { useLedgerOf } from '../../history/hooks/useLedgerOf'
import { useOpenLedgerEntry } from '../../history/hooks/useOpenLedgerEntry'

const OF_EARN = { type: 'earn' }

/** The latest that has happened with what earns. */
export const useGetStakingActivitySection = () => {
  const { navigate } = useNavigation()
  const load = useLedgerOf(OF_EARN)
  const activities = useActivities()
  const openEntry = useOpenLedgerEntry('Staking History Activity Pressed')
  const showMore = useConstCallback(() => {
    trackEvent('Staking History Show More Pressed')
    navigate(Routes.PortfolioHistory, {})
  })
  return useLatestActivitiesSection({ activities, load, openEntry, showMore })
}

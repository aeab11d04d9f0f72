import { memo, useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { priceAlertsEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { BottomTab } from '../sections'
import { ListSection } from './ListSection'

interface BottomTabsSectionProps {
  selected: BottomTab
  setSelectedTab: (tab: BottomTab) => void
}

const TABS: readonly BottomTab[] = ['overview', 'allPairs']
const TABS_WITH_ALERTS: readonly BottomTab[] = ['priceAlerts', ...TABS]

/** What there is to know of the market and its siblings. */
export const BottomTabsSection = memo(({ selected, setSelectedTab }: BottomTabsSectionProps) => {
  const { t } = useTranslation()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const hasAlerts = useSelector(priceAlertsEnabledSelector) && isSignedIn
  const tabs = useMemo(
    () =>
      (hasAlerts ? TABS_WITH_ALERTS : TABS).map(id => ({ id, label: t(`MarketDetails.sectionTabs.${id}`) })),
    [t, hasAlerts],
  )
  return <ListSection tabs={tabs} selected={selected} setSelectedTab={setSelectedTab} />
})

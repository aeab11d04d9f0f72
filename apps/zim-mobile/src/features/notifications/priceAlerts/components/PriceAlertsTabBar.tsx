import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { IconButton } from '@veltra/design/icon-button'
import { Close } from '@veltra/design/icons/Close'
import { NavBar } from '@veltra/design/nav-bar'
import { Tabs } from '@veltra/design/tabs'
import { Routes } from '@veltra/navigation/Routes'
import type { TopTabBarProps } from '@veltra/navigation/tabs/createTopTabNavigator'
import { useNavigatorTabBar } from '@veltra/navigation/tabs/useNavigatorTabBar'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAndroid } from '@veltra/platform/os'

const trackTab = (routeName: string) =>
  trackEvent(
    routeName === Routes.ActivePriceAlerts
      ? 'Active price alerts tab opened'
      : 'Price alerts history tab opened',
  )

/** Leads from the alerts that wait to those that have gone off, and out. */
export const PriceAlertsTabBar = (props: TopTabBarProps) => {
  const { t } = useTranslation()
  const { goBack: leave } = useNavigation()
  const routeNameTitleMap = useMemo(
    () => ({
      [Routes.ActivePriceAlerts]: t('priceAlerts.tabBar.active'),
      [Routes.HistoryPriceAlerts]: t('priceAlerts.tabBar.history'),
    }),
    [t],
  )
  const tabBar = useNavigatorTabBar({ ...props, routeNameTitleMap, trackOnChangeEvent: trackTab })
  const tabs = <Tabs {...tabBar} spacingHorizontal={5} />
  if (isAndroid) return <NavBar headerLeft={tabs} onBack={leave} />
  return (
    <NavBar
      headerLeft={tabs}
      headerRight={
        <IconButton
          icon={Close}
          size="sm"
          emphasis="medium"
          tone="neutral"
          accessibilityLabel={t('Shared.close')}
          spacingEnd={5}
          onPress={leave}
        />
      }
    />
  )
}

import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking'
import { TopBanners, type ExtraBanner } from '@veltra/common-components/banners/TopBanners'
import { IconButton } from '@veltra/design/icon-button'
import { BackHistory } from '@veltra/design/icons/BackHistory'
import { Layout } from '@veltra/design/layout'
import { Tabs } from '@veltra/design/tabs'
import { CountryWithMarginSelector } from '@veltra/market-data/pairs/pairFacts'
import { Routes } from '@veltra/navigation/Routes'
import type { TopTabBarProps } from '@veltra/navigation/tabs/createTopTabNavigator'
import { useNavigatorTabBar } from '@veltra/navigation/tabs/useNavigatorTabBar'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { TOP_TABS_BOTTOM_SPACING } from '@veltra/orders/filters/selectors'
import { useOpenCountLabels } from '@veltra/orders/hooks/useOpenCountLabels'
import type { HistoryTab } from '@veltra/orders/routes'

const BANNERS: readonly ExtraBanner[] = ['futures-status', 'belgium-regulatory', 'uk-regulatory']

const EVENTS: Readonly<Record<string, string | undefined>> = {
  [Routes.Orders]: 'Orders tab pressed',
  [Routes.Positions]: 'Positions tab pressed',
}
const HISTORY_TABS: Readonly<Record<string, HistoryTab | undefined>> = {
  [Routes.Orders]: 'orders',
  [Routes.Positions]: 'positions',
  [Routes.HistoricalTrades]: 'trades',
}

/** The tabs with their live counts, and the way to what is past. */
export const TradingActivityTabsBar = (props: TopTabBarProps) => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const { navigate } = useNavigation()
  const { orders, positions } = useOpenCountLabels()
  const hasMargin = useSelector(CountryWithMarginSelector)

  const { tabs, selectedTabId, onChange } = useNavigatorTabBar({
    ...props,
    routeNameTitleMap: {
      [Routes.Orders]: orders,
      ...(hasMargin && { [Routes.Positions]: positions }),
      [Routes.HistoricalTrades]: t('tradingActivity.tabs.trades'),
    },
    trackOnChangeEvent: routeName => trackEvent(EVENTS[routeName] ?? 'Trades tab pressed'),
  })

  const openHistory = () => {
    const tab = HISTORY_TABS[selectedTabId]
    trackEvent('Open history', { from: 'History button toolbar', tab })
    navigate(Routes.HistoryNavigator, { tab })
  }
  return (
    <View style={{ paddingTop: top }}>
      <TopBanners extraBanners={BANNERS} />
      <Layout horizontal align="center" spacingTop={3} spacingBottom={TOP_TABS_BOTTOM_SPACING}>
        <Layout flex>
          <Tabs tabs={tabs} selectedTabId={selectedTabId} onChange={onChange} spacingHorizontal={3} />
        </Layout>
        <IconButton
          icon={BackHistory}
          emphasis="none"
          tone="neutral"
          size="md"
          accessibilityLabel={t('tradingActivity.openHistory')}
          onPress={openHistory}
          spacingHorizontal={4}
        />
      </Layout>
    </View>
  )
}

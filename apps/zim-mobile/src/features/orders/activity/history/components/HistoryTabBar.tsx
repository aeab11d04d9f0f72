import { useEffect, useMemo, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Tabs, type TabsRef } from '@veltra/design/tabs'
import { isFuturesTradingAllowedToConnectSelector } from '@veltra/futures/slice/access'
import { Routes } from '@veltra/navigation/Routes'
import type { TopTabBarProps } from '@veltra/navigation/tabs/createTopTabNavigator'
import { useNavigatorTabBar } from '@veltra/navigation/tabs/useNavigatorTabBar'
import { TOP_TABS_BOTTOM_SPACING } from '@veltra/orders/filters/selectors'

const EVENTS: Readonly<Record<string, readonly [name: string, product: 'spotMargin' | 'futures']>> = {
  [Routes.OrdersHistory]: ['Open history orders tab', 'spotMargin'],
  [Routes.PositionsHistory]: ['Open history position tab', 'spotMargin'],
  [Routes.TradesHistory]: ['Open history trades tab', 'spotMargin'],
  [Routes.FuturesOrdersHistory]: ['Open history orders tab', 'futures'],
  [Routes.FuturesTradesHistory]: ['Open history trades tab', 'futures'],
}

const trackTab = (routeName: string) => {
  const [name, product] = EVENTS[routeName] ?? []
  if (name) trackEvent(name, { product })
}

export const HistoryTabBar = (props: TopTabBarProps) => {
  const { t } = useTranslation()
  const hasFutures = useSelector(isFuturesTradingAllowedToConnectSelector)
  const routeNameTitleMap = useMemo(
    () => ({
      [Routes.OrdersHistory]: t('tradingActivity.orders.tabTitle'),
      [Routes.PositionsHistory]: t('tradingActivity.positions.tabTitle'),
      [Routes.TradesHistory]: t('tradingActivity.trades.tabTitle'),
      ...(hasFutures && {
        [Routes.FuturesOrdersHistory]: t('tradingActivity.futures_orders.tabTitle'),
        [Routes.FuturesTradesHistory]: t('tradingActivity.trades.futuresTabTitle'),
      }),
    }),
    [hasFutures, t],
  )
  const { tabs, selectedTabId, onChange } = useNavigatorTabBar({
    ...props,
    routeNameTitleMap,
    trackOnChangeEvent: trackTab,
  })
  const tabsRef = useRef<TabsRef>(null)
  const isPressed = useRef(false)
  // A swipe, or the way back, may lead to a tab that is out of sight. One that was pressed stays below the finger.
  useEffect(() => {
    if (!isPressed.current) tabsRef.current?.scrollToTab(selectedTabId)
    isPressed.current = false
  }, [selectedTabId])

  return (
    <Tabs
      tabs={tabs}
      selectedTabId={selectedTabId}
      onChange={id => {
        isPressed.current = id !== selectedTabId
        onChange(id)
      }}
      tabsRef={tabsRef}
      scrollToTabOnLayout
      spacingHorizontal={5}
      spacingBottom={TOP_TABS_BOTTOM_SPACING}
    />
  )
}

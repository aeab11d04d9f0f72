import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { Tabs } from '@veltra/design/tabs'
import { Routes } from '@veltra/navigation/Routes'
import type { TopTabBarProps } from '@veltra/navigation/tabs/createTopTabNavigator'
import { useNavigatorTabBar } from '@veltra/navigation/tabs/useNavigatorTabBar'
import { OpenOrderSummary } from './OpenOrderSummary'

/** Leads from an order to the one that follows it. */
export const OpenOrderTabBar = ({
  hasConditionalOrder,
  ...props
}: TopTabBarProps & { hasConditionalOrder: boolean }) => {
  const { t } = useTranslation()
  const routeNameTitleMap = useMemo(
    () => ({
      [Routes.OpenOrderDetailScreen]: t('tradingActivity.tabs.details'),
      [Routes.ConditionalOrders]: t('tradingActivity.tabs.conditionalOrders'),
    }),
    [t],
  )
  const tabBar = useNavigatorTabBar({ ...props, routeNameTitleMap })
  return (
    <>
      <OpenOrderSummary />
      {hasConditionalOrder && <Tabs {...tabBar} spacingHorizontal={6} spacingTop={5} />}
    </>
  )
}

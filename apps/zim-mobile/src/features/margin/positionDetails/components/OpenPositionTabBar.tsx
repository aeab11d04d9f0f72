import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { Tabs } from '@veltra/design/tabs'
import { Routes } from '@veltra/navigation/Routes'
import type { TopTabBarProps } from '@veltra/navigation/tabs/createTopTabNavigator'
import { useNavigatorTabBar } from '@veltra/navigation/tabs/useNavigatorTabBar'
import { OpenBundledPositionSummary } from './bundledPosition'

/** Leads from a position to the single ones that it sums up. */
export const OpenPositionTabBar = ({ assetPairId, ...props }: TopTabBarProps & { assetPairId: string }) => {
  const { t } = useTranslation()
  const routeNameTitleMap = useMemo(
    () => ({
      [Routes.OpenPositionDetails]: t('tradingActivity.tabs.details'),
      [Routes.OpenPositionTrades]: t('tradingActivity.tabs.trades'),
    }),
    [t],
  )
  const tabBar = useNavigatorTabBar({ ...props, routeNameTitleMap })
  return (
    <>
      <OpenBundledPositionSummary assetPairId={assetPairId} />
      <Tabs {...tabBar} spacingHorizontal={6} spacingTop={5} />
    </>
  )
}

import { memo, useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { OpenBundledPositionsPoller } from '@veltra/margin/positions/pollers'
import { useNumberOfOpenPositions } from '@veltra/orders/hooks/useNumberOfOpenPositions'
import { openOrderLengthSelector } from '@veltra/orders/openOrders/selectors'
import type { MidTab } from '../sections'
import { ListSection } from './ListSection'

interface MidTabsSectionProps {
  selected: MidTab
  setSelectedTab: (tab: MidTab) => void
}

/** The user's own dealings, with how many orders and positions are open. */
export const MidTabsSection = memo(({ selected, setSelectedTab }: MidTabsSectionProps) => {
  const { t } = useTranslation()
  const orders = useSelector(openOrderLengthSelector)
  const positions = useNumberOfOpenPositions() ?? 0
  const tabs = useMemo(
    () => [
      { id: 'orders' as const, label: t('tradingActivity.tabs.orders', { count: orders }) },
      { id: 'positions' as const, label: t('tradingActivity.tabs.positions', { count: positions }) },
      { id: 'balances' as const, label: t('MarketDetails.sectionTabs.balances') },
      { id: 'trades' as const, label: t('MarketDetails.sectionTabs.trades') },
    ],
    [t, orders, positions],
  )
  return (
    <>
      <OpenBundledPositionsPoller />
      <ListSection tabs={tabs} selected={selected} setSelectedTab={setSelectedTab} />
    </>
  )
})

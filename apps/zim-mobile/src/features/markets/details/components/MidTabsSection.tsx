import { memo, useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { OpenBundledPositionsPoller } from '@veltra/margin/positions/pollers'
import { useOpenCountLabels } from '@veltra/orders/hooks/useOpenCountLabels'
import type { MidTab } from '../sections'
import { ListSection } from './ListSection'

interface MidTabsSectionProps {
  selected: MidTab
  setSelectedTab: (tab: MidTab) => void
}

/** The user's own dealings, with how many orders and positions are open. */
export const MidTabsSection = memo(({ selected, setSelectedTab }: MidTabsSectionProps) => {
  const { t } = useTranslation()
  const { orders, positions } = useOpenCountLabels()
  const tabs = useMemo(
    () => [
      { id: 'orders' as const, label: orders },
      { id: 'positions' as const, label: positions },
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

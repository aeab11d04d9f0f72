import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking'
import { Layout } from '@veltra/design/layout'
import { SegmentedControl } from '@veltra/design/segmented-control'
import type { RootState } from '@veltra/framework/state'
import { setSelectedPositionsSummaryTab, type PositionsSummaryTab } from '@veltra/margin/positions/actions'
import { positionsSummaryTabSelector } from '@veltra/margin/positions/selectors'
import { isFuturesRestrictedSelector } from '@veltra/market-data/futures'
import { FuturesMarginSummary } from '../../summary/FuturesMarginSummary'
import { MarginSummary } from '../../summary/MarginSummary'

const PRODUCTS: Record<PositionsSummaryTab, string> = { '1': 'spotMargin', '2': 'futures' }

/** How the accounts behind the positions stand. */
export const OpenPositionsScreenHeader = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()
  const isRestricted = useSelector(isFuturesRestrictedSelector)
  const [tab, setTab] = useState<PositionsSummaryTab>(() =>
    positionsSummaryTabSelector(getState()) === '2' ? '2' : '1',
  )

  const choose = (id: PositionsSummaryTab) => {
    trackEvent('Click Position summary', { product: PRODUCTS[id] })
    setTab(id)
    dispatch(setSelectedPositionsSummaryTab(id))
  }
  if (isRestricted) return <MarginSummary />
  return (
    <Layout gap={3}>
      <SegmentedControl<PositionsSummaryTab>
        size="sm"
        items={[
          { id: '1', label: t('Trades.Positions.marginOverview'), tone: 'primary' },
          { id: '2', label: t('Trades.Positions.futuresOverview'), tone: 'primary' },
        ]}
        value={tab}
        onChange={choose}
      />
      {tab === '2' ? <FuturesMarginSummary /> : <MarginSummary />}
    </Layout>
  )
}

import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { trackEvent } from '@veltra/app-shared/tracking'
import { ErrorState } from '@veltra/common-components/empty-states'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Container } from '@veltra/design/container'
import { Layout } from '@veltra/design/layout'
import { Tabs } from '@veltra/design/tabs'
import { mayHaveFuturesAccountSelector } from '@veltra/futures/slice/access'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import type { WithConversionFunctions } from '@veltra/portfolio/balances/conversion'
import type { FuturesBreakdownData } from '../breakdown'
import { useFuturesBalanceBreakdownData } from '../hooks/useFuturesBalanceBreakdownData'
import { FuturesBreakdownIsolatedDetails } from './FuturesBreakdownIsolatedDetails'
import { FuturesBreakdownOverviewCross } from './FuturesBreakdownOverviewCross'

const TABS = ['overview', 'cross', 'isolated'] as const
type TabId = (typeof TABS)[number]

const SKELETON_WIDTHS = [76, 52, 70]

const Loading = ({ quoteCommonName }: { quoteCommonName: string }) => (
  <>
    <Layout horizontal gap={2} spacingBottom={5}>
      {SKELETON_WIDTHS.map(width => (
        <SkeletonLoader.TabButton key={width} width={width} />
      ))}
    </Layout>
    <FuturesBreakdownOverviewCross tab="overview" quoteCommonName={quoteCommonName} />
  </>
)

const Figures = ({ data, quoteCommonName }: { data: FuturesBreakdownData; quoteCommonName: string }) => {
  const { t } = useTranslation()
  const [tab, setTab] = useState<TabId>('overview')
  const [chosen, setChosen] = useState<string>()
  const symbols = Object.keys(data.isolated).toSorted()
  /** The choice is kept for a position that comes back. */
  const shown = chosen && symbols.includes(chosen) ? chosen : symbols[0]
  if (!shown && tab !== 'overview') setTab('overview')

  const choose = (next: TabId) => {
    trackEvent(`Futures ${next} selected`)
    setTab(next)
  }
  const choosePosition = (pairId: string) => {
    trackEvent('Futures isolated tab -currency change', { pairId })
    setChosen(pairId)
  }
  return (
    <>
      {shown && (
        <Tabs
          tabs={TABS.map(id => ({ id, label: t(`Portfolio.futures.breakdown.tabs.${id}`) }))}
          selectedTabId={tab}
          onChange={choose}
          spacingBottom={5}
        />
      )}
      {tab === 'isolated' && shown ? (
        <FuturesBreakdownIsolatedDetails
          isolatedPositions={data.isolated}
          selectedPosition={shown}
          onChangePosition={choosePosition}
          quoteCommonName={quoteCommonName}
        />
      ) : (
        <FuturesBreakdownOverviewCross
          tab={tab === 'cross' ? 'cross' : 'overview'}
          details={tab === 'cross' ? data.cross : data.total}
          quoteCommonName={quoteCommonName}
        />
      )}
    </>
  )
}

interface FuturesBreakdownProps extends WithConversionFunctions {
  /** The wallet or the prices could not be loaded. */
  hasFailed: boolean
}

/** How the futures account stands. */
export const FuturesBreakdown = ({ hasFailed, conversionFunctions }: FuturesBreakdownProps) => {
  const { t } = useTranslation()
  const quote = useSelector(quoteSelector)
  const { formatter } = useGetFormattedValueAndCommonName({
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const data = useFuturesBalanceBreakdownData(formatter, conversionFunctions)
  const mayHaveAccount = useSelector(mayHaveFuturesAccountSelector)
  const quoteCommonName = getCommonAssetName(quote)
  // Others wait for nothing.
  if (!mayHaveAccount) return null

  const drawContent = () => {
    if (data) return <Figures data={data} quoteCommonName={quoteCommonName} />
    return hasFailed ? (
      <ErrorState spacingVertical={5} copy={t('Portfolio.errors.couldNotLoadFuturesOverview')} />
    ) : (
      <Loading quoteCommonName={quoteCommonName} />
    )
  }
  return (
    <Container spacingHorizontal={3} spacingTop={5} paddingSize="md">
      {drawContent()}
    </Container>
  )
}

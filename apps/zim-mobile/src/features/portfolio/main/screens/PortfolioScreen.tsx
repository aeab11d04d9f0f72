import { useSelector } from 'react-redux'
import { portfolioOnWebSocketEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { BelgiumRegulatoryBanner } from '@veltra/common-components/banners/BelgiumRegulatoryBanner'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { useConstCallback } from '@veltra/design/hooks'
import { EarnPoller } from '@veltra/earn/EarnPoller'
import { OpenBundledPositionsPoller } from '@veltra/margin/positions/pollers'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { FTUECard } from '@veltra/orders/firstSteps/FTUECard'
import { useFTUECardListStyle } from '@veltra/orders/firstSteps/useFTUECardListStyle'
import { useShownTotal } from '@veltra/portfolio/hooks/useShownTotal'
import { PortfolioSummaryProvider } from '@veltra/portfolio/summary/PortfolioSummaryProvider'
import { PortfolioChartContextProvider } from '../../components/chart/PortfolioChartContext'
import { PortfolioPageNavBar } from '../../components/header/PortfolioPageNavBar'
import { PortfolioSectionList } from '../../components/PortfolioSectionList'
import { ViewHistoryButton } from '../../components/ViewHistoryButton'
import { usePendingTransactions } from '../../hooks/usePendingTransactions'
import { PortfolioEmptyState } from '../components/PortfolioEmptyState'
import { PortfolioListHeader } from '../components/PortfolioListHeader'
import { PortfolioLoading } from '../components/PortfolioLoading'
import { useFigures } from '../hooks/useFigures'
import { useGetAllocationSection } from '../hooks/useGetAllocationSection'
import { usePortfolioLoads } from '../hooks/usePortfolioLoads'

interface ContentProps {
  figures: ReturnType<typeof useFigures>
  loads: ReturnType<typeof usePortfolioLoads>
}

const Content = ({ figures, loads }: ContentProps) => {
  const { navigate } = useNavigation()
  const { totalBalance, totalPnlValue, futuresPnl } = figures.totals
  const { balance, isLoading } = useShownTotal(totalBalance)
  const openHistory = useConstCallback(() => navigate(Routes.PortfolioHistory))
  const { listContainerStyle } = useFTUECardListStyle({ listHasMore: false, listIsEmpty: false })
  const pendingTransactions = usePendingTransactions()
  const allocation = useGetAllocationSection({
    isLoading: totalBalance.isLoading,
    conversionFunctions: figures.conversionFunctions,
    totalPortfolioBalance: totalBalance.value - (totalPnlValue ?? 0),
    totalPnlValue,
    futuresPnl,
  })
  return (
    <PortfolioChartContextProvider>
      <KeyboardAwareScreen
        scrollable
        estimatedNavBarChildrenSize={16}
        header={
          <PortfolioPageNavBar
            balance={balance}
            isLoading={isLoading}
            onHistoryPress={openHistory}
            testID={addTestID('portfolioBalance')}
          />
        }
      >
        <PortfolioSectionList
          sections={[pendingTransactions, allocation]}
          refreshControl={<RefreshControl isLoading={loads.isRefreshing} onRefresh={loads.refresh} />}
          contentContainerStyle={listContainerStyle}
          ListHeaderComponent={<PortfolioListHeader figures={figures} />}
          ListFooterComponent={
            <>
              <BelgiumRegulatoryBanner bannerLocation="bottom" spacingTop={3} />
              <ViewHistoryButton onHistoryPress={openHistory} />
            </>
          }
        />
        <FTUECard />
      </KeyboardAwareScreen>
    </PortfolioChartContextProvider>
  )
}

/** The whole portfolio at a glance. */
export const PortfolioScreenComponent = () => {
  useRunMarkerOnce('Portfolio')
  const loads = usePortfolioLoads()
  const figures = useFigures()
  const drawPage = () => {
    if (figures.isScreenLoading) return <PortfolioLoading />
    return figures.hasNoBalance ? <PortfolioEmptyState /> : <Content figures={figures} loads={loads} />
  }
  return (
    <>
      {drawPage()}
      <OpenBundledPositionsPoller />
      <EarnPoller />
      <TimeToRender
        name="Portfolio"
        readyToInteract={!figures.isScreenLoading && !figures.totals.totalBalance.isLoading}
      />
    </>
  )
}

export const PortfolioScreen = () =>
  useSelector(portfolioOnWebSocketEnabledSelector) ? (
    <PortfolioSummaryProvider>
      <PortfolioScreenComponent />
    </PortfolioSummaryProvider>
  ) : (
    <PortfolioScreenComponent />
  )

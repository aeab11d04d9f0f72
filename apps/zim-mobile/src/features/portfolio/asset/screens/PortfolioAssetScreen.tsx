import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { EarnPoller } from '@veltra/earn/EarnPoller'
import { OpenBundledPositionsPoller } from '@veltra/margin/positions/pollers'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { PortfolioChartContextProvider } from '../../components/chart/PortfolioChartContext'
import { PortfolioSectionList } from '../../components/PortfolioSectionList'
import { AssetListHeader } from '../components/AssetListHeader'
import { PortfolioAssetHeader } from '../components/PortfolioAssetHeader'
import { useAssetPage } from '../hooks/useAssetPage'

const NAME = 'PortfolioAsset'

/** All about what the user has of one asset. */
export const PortfolioAssetScreen = () => {
  useRunMarkerOnce(NAME)
  const { navigate } = useNavigation()
  const { assetId } = useParams<Routes.PortfolioAsset>()
  const { sections, areOrdersLoading, isRefreshing, refresh } = useAssetPage(assetId)
  const openHistory = () => {
    trackEvent('Portfolio Asset History Pressed', { assetId })
    navigate(Routes.PortfolioHistory, { assetId })
  }
  return (
    <PortfolioChartContextProvider>
      <Screen scrollable header={<PortfolioAssetHeader onHistoryPress={openHistory} />}>
        <PortfolioSectionList
          sections={sections}
          ListHeaderComponent={<AssetListHeader assetId={assetId} areOrdersLoading={areOrdersLoading} />}
          ListFooterComponent={<Layout spacingBottom={4} />}
          refreshControl={<RefreshControl isLoading={isRefreshing} onRefresh={refresh} />}
        />
        <TimeToRender name={NAME} />
        <OpenBundledPositionsPoller />
        <EarnPoller />
      </Screen>
    </PortfolioChartContextProvider>
  )
}

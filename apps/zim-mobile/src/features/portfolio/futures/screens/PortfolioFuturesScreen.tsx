import { useTranslation } from 'react-i18next'
import { TopBanners, type ExtraBanner } from '@veltra/common-components/banners/TopBanners'
import { NavBar } from '@veltra/design/nav-bar'
import { Screen } from '@veltra/design/screen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { useFuturesFigure } from '@veltra/portfolio/hooks/useFuturesFigure'
import { PortfolioChartContextProvider } from '../../components/chart/PortfolioChartContext'
import { HistoryIconButton } from '../../components/HistoryIconButton'
import { PortfolioSectionList } from '../../components/PortfolioSectionList'
import { ViewHistoryButton } from '../../components/ViewHistoryButton'
import { FuturesListHeader } from '../components/FuturesListHeader'
import { useFuturesCollateralSection } from '../hooks/useFuturesCollateralSection'

const BANNERS: readonly ExtraBanner[] = ['futures-status']

/** The futures account on its own. */
export const PortfolioFuturesScreen = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const conversionFunctions = useBalancesConversionFunctions()
  const { figure } = useFuturesFigure(conversionFunctions)
  const collateral = useFuturesCollateralSection(conversionFunctions, figure)
  const openHistory = () => navigate(Routes.PortfolioHistory, { defaultTab: 'futures' })

  return (
    <PortfolioChartContextProvider>
      <Screen
        scrollable
        header={
          <Screen.NavBar
            title={t('Portfolio.breakdown.futures')}
            onBack={goBack}
            headerRight={<HistoryIconButton onPress={openHistory} />}
          >
            <NavBar.Top>
              <TopBanners extraBanners={BANNERS} />
            </NavBar.Top>
          </Screen.NavBar>
        }
      >
        <PortfolioSectionList
          sections={[collateral]}
          ListHeaderComponent={
            <FuturesListHeader figure={figure} conversionFunctions={conversionFunctions} />
          }
          ListFooterComponent={<ViewHistoryButton spacingTop={4} onHistoryPress={openHistory} />}
        />
      </Screen>
    </PortfolioChartContextProvider>
  )
}

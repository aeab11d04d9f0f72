import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { Screen } from '@veltra/design/screen'
import { useAutoEarnAssets } from '@veltra/earn/autoEarnQueries'
import { EarnPoller } from '@veltra/earn/EarnPoller'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { spotValueHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { spotBalanceSelector } from '@veltra/portfolio/balances/totals'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { clearAllLedgerEntries } from '@veltra/portfolio/ledger/actions'
import { ledgerEntriesHasFiltersSelector } from '@veltra/portfolio/ledger/selectors'
import { PortfolioChartContextProvider } from '../../components/chart/PortfolioChartContext'
import { HistoryIconButton } from '../../components/HistoryIconButton'
import { PortfolioSectionList } from '../../components/PortfolioSectionList'
import { ViewHistoryButton } from '../../components/ViewHistoryButton'
import { SpotListHeader } from '../components/SpotListHeader'
import { useGetSpotAllocationSection } from '../hooks/useGetSpotAllocationSection'

/** The spot wallet on its own. */
export const PortfolioSpot = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()
  const conversionFunctions = useBalancesConversionFunctions()
  const { assets } = useAutoEarnAssets({ enabled: false, notifyOnChangeProps: ['data'] })
  const figure = {
    value: useParameterizedSelector(spotBalanceSelector, { conversionFunctions }) ?? undefined,
    hasFailed: useSelector(spotValueHasErrorSelector),
  }
  const section = useGetSpotAllocationSection(figure, conversionFunctions, assets)

  const openHistory = () => {
    if (ledgerEntriesHasFiltersSelector(getState())) dispatch(clearAllLedgerEntries())
    navigate(Routes.PortfolioHistory, { defaultTab: 'spot' })
  }
  return (
    <PortfolioChartContextProvider>
      <Screen
        scrollable
        header={
          <Screen.NavBar
            title={t('Portfolio.breakdown.spot')}
            onBack={goBack}
            headerRight={<HistoryIconButton onPress={openHistory} />}
          />
        }
      >
        <PortfolioSectionList
          sections={[section]}
          ListHeaderComponent={<SpotListHeader figure={figure} />}
          ListFooterComponent={<ViewHistoryButton spacingTop={4} onHistoryPress={openHistory} />}
        />
        <EarnPoller />
      </Screen>
    </PortfolioChartContextProvider>
  )
}

import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { ErrorState } from '@veltra/common-components/empty-states'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { Screen } from '@veltra/design/screen'
import { createLoadingSelector, getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { fetchPositionsHistory } from '@veltra/margin/history/actions'
import { isPositionsHistoryLoadingInitiallySelector } from '@veltra/margin/history/selectors'
import { fetchBundledPositions } from '@veltra/margin/positions/actions'
import { OpenBundledPositionsPoller } from '@veltra/margin/positions/pollers'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { marginAccountHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { isMarginAccountKnownSelector } from '@veltra/margin/account/marginFigures'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { useTradeBalanceData } from '@veltra/common-components/polling/useTradeBalanceData'
import { HistoryIconButton } from '../../components/HistoryIconButton'
import { PortfolioSectionList } from '../../components/PortfolioSectionList'
import { ViewHistoryButton } from '../../components/ViewHistoryButton'
import type { PortfolioSection } from '../../sections'
import { PortfolioMarginBreakdown } from '../components/PortfolioMarginBreakdown'
import { useClosedPositionsSection } from '../hooks/useClosedPositionsSection'
import { useCollateralAssetsSection } from '../hooks/useCollateralAssetsSection'
import { useOpenMarginHistory } from '../hooks/useOpenMarginHistory'
import { useOpenPositionsSection } from '../hooks/useOpenPositionsSection'

const arePositionsLoadingSelector = createLoadingSelector(fetchBundledPositions)
const isHistoryLoadingSelector = createLoadingSelector(fetchPositionsHistory)

/** What was known before a failure stays in sight. */
const isSomethingMissingSelector = (state: RootState) =>
  (marginAccountHasErrorSelector(state) && !isMarginAccountKnownSelector(state)) ||
  (getLoading(state, fetchPositionsHistory).hasFailed && isPositionsHistoryLoadingInitiallySelector(state))

const hasRows = ({ data }: PortfolioSection) => data.length > 0

/** The margin account: how it stands, what is open and closed, and what secures it. */
export const PortfolioMargin = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const openHistory = useOpenMarginHistory()
  const conversionFunctions = useBalancesConversionFunctions()
  const tradeBalance = useTradeBalanceData('portfolio-margin', useSelector(quoteSelector))
  const arePositionsLoading = useSelector(arePositionsLoadingSelector)
  const isHistoryLoading = useSelector(isHistoryLoadingSelector)
  const isSomethingMissing = useSelector(isSomethingMissingSelector)
  const sections = [
    useOpenPositionsSection(),
    useCollateralAssetsSection(conversionFunctions),
    useClosedPositionsSection(),
  ]
  const refresh = () => {
    dispatch(fetchBundledPositions())
    tradeBalance.fetch(true)
    dispatch(fetchPositionsHistory())
  }
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t('Portfolio.breakdown.margin')}
          onBack={goBack}
          headerRight={<HistoryIconButton onPress={openHistory} />}
        />
      }
    >
      <PortfolioSectionList
        sections={sections.filter(hasRows)}
        refreshControl={
          <RefreshControl
            isLoading={arePositionsLoading || tradeBalance.isLoading || isHistoryLoading}
            onRefresh={refresh}
          />
        }
        ListHeaderComponent={
          <>
            <PortfolioMarginBreakdown conversionFunctions={conversionFunctions} />
            {isSomethingMissing && (
              <ErrorState.Container
                copy={t('Components.listState.failed')}
                buttonCopy={t('Components.listState.retry')}
                spacingHorizontal={3}
                spacingTop={3}
                onPress={refresh}
              />
            )}
          </>
        }
        ListFooterComponent={<ViewHistoryButton onHistoryPress={openHistory} />}
      />
      <OpenBundledPositionsPoller />
    </Screen>
  )
}

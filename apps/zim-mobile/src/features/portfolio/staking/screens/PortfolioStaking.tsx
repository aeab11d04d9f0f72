import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { earnListAllocations, earnListStrategies } from '@veltra/earn/actions'
import { isStakingAvailableSelector, mayHaveStakesSelector } from '@veltra/earn/availability'
import { EarnPoller } from '@veltra/earn/EarnPoller'
import {
  isEarnAllocationsLoadingSelector,
  earnAllocationsHaveLoadedSelector,
  isAutoEarnEnabledSelector,
  isEarnListStrategiesLoadingFirstTimeSelector,
} from '@veltra/earn/strategies'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { hasNoBalancesSelector, openOrdersErrorSelector } from '@veltra/portfolio/balances/selectors'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { isAccreditedInvestorSelector } from '@veltra/user-account/identity'
import { PortfolioChartContextProvider } from '../../components/chart/PortfolioChartContext'
import { HistoryIconButton } from '../../components/HistoryIconButton'
import { PortfolioSectionList } from '../../components/PortfolioSectionList'
import { usePendingTransactions } from '../../hooks/usePendingTransactions'
import { StakingListHeader } from '../components/StakingListHeader'
import {
  useGetAvailableToStakeSection,
  useGetBuyStakeableAssetsSection,
  useGetEmptyInfoSection,
} from '../hooks/useEarnOffers'
import { useGetStakingActivitySection } from '../hooks/useGetStakingActivitySection'
import { useGetStakingAllocationSections } from '../hooks/useGetStakingAllocationSections'

/** What could earn depends on the balances, and on what open orders hold of them. */
const isFreeKnownSelector = (state: RootState) =>
  hasNoBalancesSelector(state) !== null && !openOrdersErrorSelector(state)

/** What earns, what could, and what has come of it. */
export const PortfolioStaking = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const dispatch = useDispatch()
  const conversionFunctions = useBalancesConversionFunctions()
  const isAvailable = useSelector(isStakingAvailableSelector)
  const mayHaveStakes = useSelector(mayHaveStakesSelector)
  const isAccredited = useSelector(isAccreditedInvestorSelector)
  const isRefreshing = useSelector(isEarnAllocationsLoadingSelector)
  const isLoading = useSelector(isEarnListStrategiesLoadingFirstTimeSelector)

  const allocations = useGetStakingAllocationSections(conversionFunctions, isLoading)
  const available = useGetAvailableToStakeSection(conversionFunctions)
  const invitation = useGetEmptyInfoSection()
  const toBuy = useGetBuyStakeableAssetsSection()
  const pending = usePendingTransactions()
  const activity = useGetStakingActivitySection()
  const areAllocationsKnown = useSelector(earnAllocationsHaveLoadedSelector)
  const isFreeKnown = useSelector(isFreeKnownSelector)
  const earnsByItself = useSelector(isAutoEarnEnabledSelector)
  const isKnown = areAllocationsKnown && isFreeKnown
  const hasNone = isKnown && allocations.length === 0 && !available && !earnsByItself
  const hasInvitation = isAvailable && !isLoading && hasNone

  const refresh = () => {
    if (!mayHaveStakes) return
    dispatch(earnListStrategies())
    dispatch(earnListAllocations())
  }
  const openHistory = () => {
    trackEvent('Staking History NavBar Icon Pressed')
    navigate(Routes.PortfolioHistory, {})
  }
  return (
    <PortfolioChartContextProvider>
      <Screen
        scrollable
        header={
          <Screen.NavBar
            title={t(isAccredited ? 'Portfolio.breakdown.rewards' : 'Portfolio.breakdown.staked')}
            onBack={goBack}
            headerRight={<HistoryIconButton onPress={openHistory} />}
          />
        }
      >
        <PortfolioSectionList
          sections={[
            ...allocations,
            isAvailable && available,
            hasInvitation && invitation,
            isAvailable && toBuy,
            pending,
            activity,
          ]}
          ListHeaderComponent={
            <StakingListHeader hasInvitation={hasInvitation} conversionFunctions={conversionFunctions} />
          }
          ListFooterComponent={<Layout spacingBottom={5} />}
          refreshControl={<RefreshControl isLoading={isRefreshing} onRefresh={refresh} />}
        />
        <EarnPoller />
      </Screen>
    </PortfolioChartContextProvider>
  )
}

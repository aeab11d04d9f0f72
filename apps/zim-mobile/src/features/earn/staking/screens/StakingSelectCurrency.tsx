import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { cryptoBalancesSelector, fiatBalancesSelector, tickersHasBeenInitialized } from '@veltra/api/apiSlice'
import { EmptyState } from '@veltra/common-components/empty-states'
import { useSearchAtDesk } from '@veltra/common-components/hooks/useSearchAtDesk'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { LoadFailure, useLoadedRows } from '@veltra/common-components/list-state'
import { CurrencySearchSkeletonLoader } from '@veltra/common-components/skeleton/CurrencySearchSkeletonLoader'
import { Button } from '@veltra/design/button'
import { Search } from '@veltra/design/icons/Search'
import { SearchInput } from '@veltra/design/input'
import { Screen } from '@veltra/design/screen'
import { earnListStrategies } from '@veltra/earn/actions'
import { earnStrategiesSelector } from '@veltra/earn/strategies'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { haveDocumentsFailedSelector } from '@veltra/onboarding/state/documentSelectors'
import { loadDocuments } from '@veltra/onboarding/state/verificationActions'
import { isVerificationStatusNotLoadedSelector } from '@veltra/onboarding/verification'
import { spotValueHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { reloadPortfolio } from '@veltra/portfolio/reloadPortfolio'
import { loadAccountProfile, loadAccountSettings } from '@veltra/user-account/actions'
import type { StrategyAssetData } from '../assets/getStakingAssets'
import { SectionTitle } from '../assets/SectionTitle'
import { StakingAssetRow } from '../assets/StakingAssetRow'
import { StakingSelectCurrencyFooter } from '../assets/StakingSelectCurrencyFooter'
import { StakingVerificationGatesBanner } from '../assets/StakingVerificationGatesBanner'
import { useStakingAvailableAssets } from '../assets/useStakingAvailableAssets'
import { useStakingSearchSections } from '../assets/useStakingSearchSections'
import { useStakingAssetPress } from '../hooks/useStakingAssetPress'

const HEADER_HEIGHT = 64

/** Without the account nobody can tell what the user may earn with. */
const LOADS = [earnListStrategies(), loadAccountProfile(), loadAccountSettings(), loadDocuments()]

const isLoadingSelector = (state: RootState) =>
  isVerificationStatusNotLoadedSelector(state) ||
  !tickersHasBeenInitialized(state) ||
  !cryptoBalancesSelector(state) ||
  !fiatBalancesSelector(state) ||
  !earnStrategiesSelector(state)

const keyExtractor = ({ strategy }: StrategyAssetData) => strategy.id

/** Asks with which asset the user wants to earn. */
export const StakingSelectCurrency = () => {
  const { t } = useTranslation()
  const field = useSearchAtDesk()
  const { closeFlow: close } = useNavigation()
  const loads = useLoadedRows(null, ...LOADS)
  const isLoading = useSelector(isLoadingSelector)
  const assets = useStakingAvailableAssets(useBalancesConversionFunctions())
  const { searchTerm, sections, isSearchEmpty, onSearchChange, resetSearch } =
    useStakingSearchSections(assets)
  const press = useStakingAssetPress()
  const hasSpotFailed = useSelector(spotValueHasErrorSelector)
  const haveDocumentsFailed = useSelector(haveDocumentsFailedSelector)
  const store = useStore<RootState>()
  const retry = () => {
    loads.refetch()
    if (hasSpotFailed) void reloadPortfolio(store, ['spot'])
  }

  const drawList = () => {
    if (isLoading && (loads.isError || haveDocumentsFailed || hasSpotFailed)) {
      return (
        <Screen.ScrollView>
          <LoadFailure refetch={retry} />
        </Screen.ScrollView>
      )
    }
    if (isLoading) return <CurrencySearchSkeletonLoader />
    return (
      <Screen.SectionList
        sections={sections}
        keyExtractor={keyExtractor}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        renderSectionHeader={({ section }) => <SectionTitle title={section.title} />}
        renderItem={({ item }) => <StakingAssetRow strategyAssetData={item} onRowPress={press} />}
        ListEmptyComponent={
          <EmptyState
            icon={Search}
            copy={t(isSearchEmpty ? 'Funding.noMatches' : 'Portfolio.noAssetsEligibleToStake')}
            spacingVertical={7}
          />
        }
        ListFooterComponent={<StakingSelectCurrencyFooter />}
      />
    )
  }
  return (
    <KeyboardAwareScreen
      scrollable
      estimatedNavBarChildrenSize={HEADER_HEIGHT}
      header={
        <Screen.NavBar
          title={t('Transfer.SelectAsset.title')}
          subtitle={t('Staking.earn')}
          onClose={close}
          estimatedChildrenSize={HEADER_HEIGHT}
        >
          <SearchInput
            ref={field}
            placeholder={t('Funding.searchAssets')}
            value={searchTerm}
            onChange={onSearchChange}
            spacingHorizontal={5}
            spacingBottom={4}
          />
          <StakingVerificationGatesBanner />
        </Screen.NavBar>
      }
      footer={
        !isLoading &&
        isSearchEmpty && (
          <Button
            emphasis="medium"
            spacingHorizontal={5}
            text={t('Funding.resetSearch')}
            onPress={resetSearch}
          />
        )
      }
    >
      {drawList()}
    </KeyboardAwareScreen>
  )
}

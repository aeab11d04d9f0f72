import type { FlashListRef } from '@shopify/flash-list'
import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { EmptyState } from '@veltra/common-components/empty-states'
import { useSearchAtDesk } from '@veltra/common-components/hooks/useSearchAtDesk'
import { useTopOfSearch } from '@veltra/common-components/hooks/useTopOfSearch'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { LoadFailure } from '@veltra/common-components/list-state'
import { CurrencySearchSkeletonLoader } from '@veltra/common-components/skeleton/CurrencySearchSkeletonLoader'
import { Button } from '@veltra/design/button'
import { useConstCallback } from '@veltra/design/hooks'
import { Search } from '@veltra/design/icons/Search'
import { SearchInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { FundingMode } from '@veltra/funding/fundingMode'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { CurrencyItem } from './CurrencyItem'
import { NoBalancesState } from './NoBalancesState'
import { useAssetSearch } from './useAssetSearch'
import { useCurrencyItemPress } from './useCurrencyItemPress'
import { useCurrencySearchBalances, type FundableAsset } from './useCurrencySearchBalances'

const HEADER_HEIGHT = 92

const keyExtractor = ({ symbol }: FundableAsset) => `funding-balances-${symbol}`

const ColumnLabels = () => {
  const { t } = useTranslation()
  return (
    <Layout horizontal justify="between" spacingHorizontal={5} spacingBottom={3}>
      <Text type="label2" tone="neutral">
        {t('Shared.assets')}
      </Text>
      <Text type="label2" tone="neutral">
        {t('Shared.availableBalance')}
      </Text>
    </Layout>
  )
}

/** Asks what is to be deposited or withdrawn. */
export const CurrencySearch = () => {
  const { t } = useTranslation()
  const field = useSearchAtDesk()
  const { navigate } = useNavigation()
  const { type, isFiat, showBack } = useParams<Routes.CurrencySearch>()
  const prices = useBalancesConversionFunctions({ useOwnedAssets: true })
  const list = useCurrencySearchBalances(type, prices, isFiat)
  const { found, typed, text, change, reset, hasNoMatch } = useAssetSearch(list.balances)
  const rows = useTopOfSearch<FlashListRef<FundableAsset>>(text)
  const { press, busyAssetId } = useCurrencyItemPress()
  const pressAsset = useConstCallback((assetId: string) => {
    const asset = list.balances.find(({ symbol }) => symbol === assetId)
    if (asset) press(asset)
  })
  const hasFailed = list.isError && list.balances.length === 0

  if (type === FundingMode.Withdraw && !list.isLoading && !hasFailed && list.balances.length === 0) {
    const close = () => {
      trackEvent('Asset Page: Cancel')
      navigate(Routes.Root)
    }
    return <NoBalancesState isDeposit={false} showBack={showBack} handleClose={close} />
  }

  const drawList = () => {
    if (list.isLoading) return <CurrencySearchSkeletonLoader />
    if (hasFailed) {
      return (
        <Screen.ScrollView>
          <LoadFailure refetch={list.refetch} />
        </Screen.ScrollView>
      )
    }
    return (
      <Screen.FlashList
        ref={rows}
        data={found}
        extraData={busyAssetId}
        keyExtractor={keyExtractor}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        renderItem={({ item: { symbol } }) => (
          <CurrencyItem
            assetId={symbol}
            onPress={pressAsset}
            isBusy={symbol === busyAssetId}
            isBalanceUnknown={list.areBalancesUnknown}
          />
        )}
        ListEmptyComponent={<EmptyState icon={Search} copy={t('Funding.noMatches')} spacingVertical={7} />}
      />
    )
  }
  return (
    <KeyboardAwareScreen
      scrollable
      estimatedNavBarChildrenSize={HEADER_HEIGHT}
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.CurrencySearch}
          mode={type}
          showBack={showBack}
          estimatedChildrenSize={HEADER_HEIGHT}
        >
          <SearchInput
            ref={field}
            placeholder={t('Funding.searchAssets')}
            value={typed}
            onChange={change}
            spacingHorizontal={5}
            spacingBottom={4}
          />
          {!hasNoMatch && <ColumnLabels />}
        </FundingNavBar>
      }
      footer={
        hasNoMatch && (
          <Button emphasis="medium" spacingHorizontal={5} text={t('Funding.resetSearch')} onPress={reset} />
        )
      }
    >
      {drawList()}
    </KeyboardAwareScreen>
  )
}

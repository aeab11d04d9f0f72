import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { EmptyState, ErrorState } from '@veltra/common-components/empty-states'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Layout } from '@veltra/design/layout'
import type { AutoEarnAssets } from '@veltra/earn/autoEarn'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { EMPTY_ARRAY } from '@veltra/market-data/collections'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { portfolioSpotAssetsHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { BalancesHasErrors, isBalancesLoadedSelector } from '@veltra/portfolio/balances/selectors'
import { spotBalanceSelector } from '@veltra/portfolio/balances/totals'
import { AllocationRow } from '../../components/rows/AllocationRow'
import { BalanceLoadingRow } from '../../components/rows/BalanceLoadingRow'
import { PortfolioAllocationPercentage } from '../../components/rows/PortfolioAllocationRow'
import { SectionSlice } from '../../components/SectionSlice'
import { SmallBalancesIconButton } from '../../components/SmallBalancesIconButton'
import { useCryptoAndFiatBalancesOrder, type SpotBalance } from '../../hooks/useCryptoAndFiatBalancesOrder'
import type { PortfolioSection } from '../../sections'

const CLOSING = { containerType: 'Bottom', spacingHorizontal: 3 } as const

/** What the spot wallet holds, as the section of its page. */
export const useGetSpotAllocationSection = (
  conversionFunctions: ConversionFunctions,
  autoEarnAssets?: AutoEarnAssets['assets'],
): PortfolioSection<SpotBalance> => {
  const { t } = useTranslation()
  const { balances = EMPTY_ARRAY, hasSmallBalances = false } =
    useCryptoAndFiatBalancesOrder(conversionFunctions) ?? {}
  const spotValue = useParameterizedSelector(spotBalanceSelector, { conversionFunctions })
  const areLoaded = useSelector(isBalancesLoadedSelector)
  const haveFailed = useSelector(BalancesHasErrors) && !areLoaded
  const hasError = useSelector(portfolioSpotAssetsHasErrorSelector) || haveFailed
  const hasAutoEarn = useSelector(autoEarnEnabledSelector)
  const { getConvertedPriceToAppCurrency: getPrice } = conversionFunctions

  return useMemo(() => {
    const held = balances.filter(({ balance }) => Number(balance) !== 0)
    const drawFooter = () => {
      if (hasError) {
        return <ErrorState.Container {...CLOSING} copy={t('Portfolio.errors.couldNotLoadAllocations')} />
      }
      if (!areLoaded) {
        return (
          <SectionSlice isLast>
            <BalanceLoadingRow />
          </SectionSlice>
        )
      }
      if (held.length === 0) return <EmptyState.Container {...CLOSING} copy={t('Portfolio.noAssets')} />
      return <Layout spacingBottom={3} />
    }
    return {
      title: t('Portfolio.assets'),
      data: hasError ? EMPTY_ARRAY : held,
      keyExtractor: ({ assetId }) => `spot-balances-${assetId}`,
      renderItem: ({ item: { assetId, balance }, index }) => {
        const isLast = index === held.length - 1
        return (
          <SectionSlice isLast={isLast}>
            <AllocationRow
              assetId={assetId}
              balance={Number(balance)}
              eventPressName="Spot asset selected"
              index={index}
              isLast={isLast}
              autoEarnEnabled={hasAutoEarn && !!autoEarnAssets?.[assetId]?.auto_allocate_enabled}
              secondRow={
                <PortfolioAllocationPercentage
                  totalPortfolioBalance={spotValue}
                  totalAssetBalance={Number(balance)}
                  assetPrice={getPrice(assetId)}
                  index={index}
                />
              }
            />
          </SectionSlice>
        )
      },
      rightActionButton: hasSmallBalances && (
        <SmallBalancesIconButton testID={addTestID('smallBalancesMenu')} />
      ),
      footer: drawFooter(),
    }
  }, [t, balances, hasSmallBalances, spotValue, areLoaded, hasError, hasAutoEarn, autoEarnAssets, getPrice])
}

import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { EmptyState, ErrorState } from '@veltra/common-components/empty-states'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Layout } from '@veltra/design/layout'
import type { AutoEarnAssets } from '@veltra/earn/autoEarn'
import { getFigureStatus, type Figure } from '@veltra/framework/sum'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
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
  spot: Figure,
  conversionFunctions: ConversionFunctions,
  autoEarnAssets?: AutoEarnAssets['assets'],
): PortfolioSection<SpotBalance> => {
  const { t } = useTranslation()
  const { balances = EMPTY_ARRAY, hasSmallBalances = false } =
    useCryptoAndFiatBalancesOrder(conversionFunctions) ?? {}
  const status = getFigureStatus(spot)
  const { value: spotValue = 0 } = spot
  const hasAutoEarn = useSelector(autoEarnEnabledSelector)
  const { getConvertedPriceToAppCurrency: getPrice } = conversionFunctions

  return useMemo(() => {
    const held = balances.filter(({ balance }) => Number(balance) !== 0)
    const drawFooter = () => {
      // What is held is known even while it can't be valued.
      if (held.length > 0) return <Layout spacingBottom={3} />
      if (status === 'missing') {
        return <ErrorState.Container {...CLOSING} copy={t('Portfolio.errors.couldNotLoadAllocations')} />
      }
      if (status === 'loading') {
        return (
          <SectionSlice isLast>
            <BalanceLoadingRow />
          </SectionSlice>
        )
      }
      const emptyText = hasSmallBalances ? 'Portfolio.onlySmallBalances' : 'Portfolio.noAssets'
      return <EmptyState.Container {...CLOSING} copy={t(emptyText)} />
    }
    return {
      title: t('Portfolio.assets'),
      data: held,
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
  }, [t, balances, hasSmallBalances, spotValue, status, hasAutoEarn, autoEarnAssets, getPrice])
}

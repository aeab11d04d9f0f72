import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { EarnAllocation } from '@veltra/api/operations/earnRecords'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { EmptyState, ErrorState } from '@veltra/common-components/empty-states'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { spotValueHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { useNftBalance } from '@veltra/portfolio/nft/useNftBalance'
import { BalanceLoadingRow } from '../../components/rows/BalanceLoadingRow'
import { SectionSlice } from '../../components/SectionSlice'
import { SmallBalancesIconButton } from '../../components/SmallBalancesIconButton'
import { useCombinedBalances } from '../../hooks/useCombinedBalances'
import type { PortfolioSection } from '../../sections'
import { AllocationItemRow } from '../components/AllocationItemRow'
import { getAllocationItems, isSpecialItem, type AllocationItem } from './allocationItems'

interface AllocationSectionParams {
  isLoading: boolean
  /** Of which the shares are counted. */
  totalPortfolioBalance?: number
  conversionFunctions: ConversionFunctions
  /** What open margin positions have gained or lost; absent until it is known, as with futures. */
  totalPnlValue?: number
  futuresPnl?: number
  /** By the code of their asset. */
  autoEarnAssets?: Readonly<Record<string, Pick<EarnAllocation, 'auto_allocate_enabled'>>>
}

type Row = AllocationItem | null
const LOADING_ROWS: readonly Row[] = [null, null, null, null, null]

const getKey = (row: Row, index: number) => {
  if (!row) return `portfolio-balances-loading-${index}`
  return isSpecialItem(row) ? row.itemType : `portfolio-balances-${row.assetId}`
}

/** How the portfolio is spread over assets, as a section of its page. */
export const useGetAllocationSection = ({
  isLoading,
  totalPortfolioBalance = 0,
  conversionFunctions,
  totalPnlValue,
  futuresPnl,
  autoEarnAssets,
}: AllocationSectionParams): PortfolioSection<Row> => {
  const { t } = useTranslation()
  const quote = useSelector(quoteSelector)
  const hasAutoEarn = useSelector(autoEarnEnabledSelector)
  const hasError = useSelector(spotValueHasErrorSelector)
  const nftValue = useNftBalance(conversionFunctions)
  const { balances, hasSmallBalances } = useCombinedBalances(conversionFunctions)
  const { getConvertedPriceToUsd, getConvertedPriceToAppCurrency } = conversionFunctions

  const items = useMemo(
    () =>
      getAllocationItems({
        balances,
        totalPnlValue,
        futuresPnl,
        nftValue,
        quote,
        getPriceInUsd: getConvertedPriceToUsd,
      }),
    [balances, totalPnlValue, futuresPnl, nftValue, quote, getConvertedPriceToUsd],
  )
  const data = isLoading ? LOADING_ROWS : items
  const EmptyFooter = (hasError ? ErrorState : EmptyState).Container
  const emptyText = hasSmallBalances ? 'Portfolio.onlySmallBalances' : 'Portfolio.noAssets'

  return useMemo(
    () => ({
      title: t('Portfolio.allocations'),
      rightActionButton: hasSmallBalances && (
        <SmallBalancesIconButton testID={addTestID('smallBalancesMenu')} />
      ),
      data,
      keyExtractor: getKey,
      renderItem: ({ item, index }) => {
        const isLast = index === data.length - 1
        return (
          <SectionSlice isLast={isLast}>
            {item ? (
              <AllocationItemRow
                item={item}
                index={index}
                isLast={isLast}
                totalPortfolioBalance={totalPortfolioBalance}
                getPrice={getConvertedPriceToAppCurrency}
                autoEarnEnabled={
                  hasAutoEarn &&
                  !isSpecialItem(item) &&
                  !!autoEarnAssets?.[item.assetId]?.auto_allocate_enabled
                }
              />
            ) : (
              <BalanceLoadingRow />
            )}
          </SectionSlice>
        )
      },
      footer: data.length === 0 && (
        <EmptyFooter
          containerType="Bottom"
          spacingHorizontal={3}
          copy={t(hasError ? 'Portfolio.errors.couldNotLoadAllocations' : emptyText)}
        />
      ),
    }),
    [
      t,
      data,
      hasError,
      EmptyFooter,
      emptyText,
      hasSmallBalances,
      hasAutoEarn,
      autoEarnAssets,
      totalPortfolioBalance,
      getConvertedPriceToAppCurrency,
    ],
  )
}

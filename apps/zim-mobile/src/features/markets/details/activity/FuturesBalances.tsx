import { sortBy } from 'es-toolkit/array'
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { getInverseCommonAssetName } from '@veltra/app-shared/assetNames'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { useFuturesAssetsBalances } from '@veltra/portfolio/hooks/useFuturesAssetsBalances'
import { useSectionRows } from '../hooks/useSectionRows'
import type { SectionProps } from '../sections'
import { BalanceAllocationRow } from './BalanceAllocationRow'
import { renderEmptyState, renderSectionHeader, ROW_SPACING } from '../components/cardRows'

/** What the futures wallet holds, the largest value first. */
export const FuturesBalances = (props: SectionProps) => {
  const { t } = useTranslation()
  const quantities = useFuturesAssetsBalances()
  const { getConvertedPriceToAppCurrency: getPrice } = useBalancesConversionFunctions({
    useOwnedAssets: true,
  })

  const rows = useMemo(() => {
    const held = Object.entries(quantities).filter(([, quantity]) => quantity > 0)
    const sorted = sortBy(held, [([currency, quantity]) => -quantity * (getPrice(currency) ?? 1)])
    return [
      renderSectionHeader({ title: t('MarketDetails.futuresBalances') }),
      ...sorted.map(([currency, quantity]) => ({
        key: `balance-${currency}`,
        content: (
          <BalanceAllocationRow
            {...ROW_SPACING}
            assetId={getInverseCommonAssetName(currency)}
            balance={quantity}
            value={quantity * (getPrice(currency) ?? 0)}
            totalPortfolioBalance={null}
          />
        ),
      })),
      ...(held.length === 0 ? [renderEmptyState(t('MarketDetails.emptyState.balance'))] : []),
    ]
  }, [t, quantities, getPrice])

  useSectionRows(props, rows)
  return null
}

import { sortBy } from 'es-toolkit/array'
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { BalanceLoadingRow } from '@veltra/common-components/asset-list-item/BalanceLoadingRow'
import type { RootState } from '@veltra/framework/state'
import { mayHaveFuturesAccountSelector } from '@veltra/futures/slice/access'
import { portfolioBalanceFuturesHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { useFuturesAssetsBalances } from '@veltra/portfolio/hooks/useFuturesAssetsBalances'
import { useFuturesBalance } from '@veltra/portfolio/hooks/useFuturesBalance'
import { useIsFuturesBalancesLoading } from '@veltra/portfolio/hooks/useIsFuturesBalancesLoading'
import { reloadPortfolio } from '@veltra/portfolio/reloadPortfolio'
import { useSectionRows } from '../hooks/useSectionRows'
import type { SectionProps } from '../sections'
import { BalanceAllocationRow } from './BalanceAllocationRow'
import {
  renderNothingOwned,
  renderFailure,
  renderLoading,
  renderSectionHeader,
  ROW_SPACING,
} from '../components/cardRows'

/** Who can't have a wallet there misses nothing. */
const isVenueMissingSelector = (state: RootState) =>
  mayHaveFuturesAccountSelector(state) && portfolioBalanceFuturesHasErrorSelector(state)

/** What the futures wallet holds, the largest value first. */
export const FuturesBalances = (props: SectionProps) => {
  const { t } = useTranslation()
  const quantities = useFuturesAssetsBalances()
  const store = useStore<RootState>()
  const conversionFunctions = useBalancesConversionFunctions({ useOwnedAssets: true })
  const { getConvertedPriceToAppCurrency: getPrice } = conversionFunctions
  const wallet = useFuturesBalance(conversionFunctions)
  const isLoading = useIsFuturesBalancesLoading(wallet)
  const hasFailed = useSelector(isVenueMissingSelector) && !wallet

  const rows = useMemo(() => {
    const held = Object.entries(quantities).filter(([, quantity]) => quantity > 0)
    const sorted = sortBy(held, [([currency, quantity]) => -quantity * (getPrice(currency) ?? 1)])
    const explainNothing = () => {
      if (hasFailed) return [renderFailure(() => void reloadPortfolio(store, ['futures']))]
      if (isLoading) return renderLoading(BalanceLoadingRow, 'futures-balances')
      return [renderNothingOwned(t('MarketDetails.emptyState.balance'))]
    }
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
      ...(held.length === 0 ? explainNothing() : []),
    ]
  }, [t, store, quantities, getPrice, isLoading, hasFailed])

  useSectionRows(props, rows)
  return null
}

import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { BalancesActions } from '@veltra/api/apiSlice'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { BalanceLoadingRow } from '@veltra/common-components/asset-list-item/BalanceLoadingRow'
import type { RootState } from '@veltra/framework/state'
import { usePositionPnl } from '@veltra/margin/usePositionPnl'
import { haveBalancesFailedSelector } from '@veltra/portfolio/balances/errorStates'
import { isBalancesLoadedSelector } from '@veltra/portfolio/balances/selectors'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { useMarketParams } from '../hooks/useMarketParams'
import { useSectionRows, type SectionRow } from '../hooks/useSectionRows'
import type { SectionProps } from '../sections'
import { BalanceAllocationRow } from './BalanceAllocationRow'
import {
  renderNothingOwned,
  renderFailure,
  renderLoading,
  renderSectionHeader,
  ROW_SPACING,
} from '../components/cardRows'
import { useGroupedBalancesByAssetPair, type BalanceItem } from './useGroupedBalancesByAssetPair'
import { useSectionTransactionList } from './useSectionTransactionList'

const areMissingSelector = (state: RootState) =>
  isAuthenticatedSelector(state) && !isBalancesLoadedSelector(state)

const renderBalance = ({ assetId, balance, value }: BalanceItem, total: number | null): SectionRow => ({
  key: `balance-${assetId}`,
  content: (
    <BalanceAllocationRow
      {...ROW_SPACING}
      assetId={assetId}
      balance={Number(balance)}
      value={value}
      totalPortfolioBalance={total}
    />
  ),
})

/** What the user holds of the pair's assets, then of all others. */
export const Balances = (props: SectionProps) => {
  const { t } = useTranslation()
  const { baseSymbol: base, quoteSymbol: quote } = useMarketParams()
  const dispatch = useDispatch()
  const areMissing = useSelector(areMissingSelector)
  const hasFailed = useSelector(haveBalancesFailedSelector) && areMissing
  const {
    totalBalance: total,
    balancesForAssetPair: own,
    balancesOtherAssets: others,
  } = useGroupedBalancesByAssetPair(
    base,
    quote,
    usePositionPnl().totalPnlValue,
    useBalancesConversionFunctions({ useOwnedAssets: true }),
  )
  const { areOtherItemsVisible, toggleOtherItemsButton } = useSectionTransactionList({
    currentTab: 'balances',
  })

  const rows = useMemo(() => {
    const title = `${getCommonAssetName(base)}/${getCommonAssetName(quote)}`
    const header = renderSectionHeader({ title })
    if (hasFailed) return [header, renderFailure(() => void dispatch(BalancesActions.fetchDirect()))]
    if (areMissing) return [header, ...renderLoading(BalanceLoadingRow, 'balances')]
    const hasOthers = others.length > 0
    const otherHeader = renderSectionHeader({
      title: t('MarketDetails.shared.other'),
      rightActionButton: toggleOtherItemsButton,
    })
    return [
      header,
      ...own.map(item => renderBalance(item, total)),
      ...(own.length === 0 ? [renderNothingOwned(t('MarketDetails.emptyState.balance'))] : []),
      ...(hasOthers ? [otherHeader] : []),
      ...(areOtherItemsVisible ? others.map(item => renderBalance(item, total)) : []),
    ]
  }, [
    t,
    dispatch,
    base,
    quote,
    areMissing,
    hasFailed,
    total,
    own,
    others,
    areOtherItemsVisible,
    toggleOtherItemsButton,
  ])

  useSectionRows(props, rows)
  return null
}

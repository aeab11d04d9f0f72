import { useFocusEffect } from '@react-navigation/native'
import { useCallback, type ReactNode } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { TradeBalancesActions } from '@veltra/api/apiSlice'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { MarginHealth } from '@veltra/margin/MarginHealth'
import { NumberWithCurrency } from '@veltra/order-form/NumberWithCurrency'
import { OptionRow } from '@veltra/order-form/rows/OptionRow'
import {
  currentLeverageOrderFormSelector,
  freeMarginOrderFormSelector,
  hasTradeBalanceLoadedForOrderFormSelector,
  marginLevelOrderFormSelector,
  projectedLeverageSelector,
  projectedMarginLevelSelector,
  requiredMarginSelector,
} from '@veltra/orders/form/margin'
import { useBalanceFormatter } from '@veltra/order-form/useAmountFormatter'
import { marginAccountHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { TOOLTIP } from '../options/tooltip'

const Amount = ({ value, asset }: { value: number | null; asset: string }) => {
  const formatter = useBalanceFormatter(asset)
  if (value === null) return <NumberWithCurrency value="–" />
  return <NumberWithCurrency value={formatter.format(value)} asset={getCommonAssetName(asset)} />
}

/** What the order needs of the margin account, and what it does to it. */
export const MarginSummaryV1 = ({ asset }: { asset: string }) => {
  const dispatch = useDispatch()
  useFocusEffect(useCallback(() => void dispatch(TradeBalancesActions.fetch(asset)), [dispatch, asset]))
  const isLoaded = useSelector(hasTradeBalanceLoadedForOrderFormSelector)
  const hasFailed = useSelector(marginAccountHasErrorSelector)
  const missing = hasFailed ? <NumberWithCurrency value="–" /> : <SkeletonLoader.Text width={56} />
  const once = (value: ReactNode) => (isLoaded ? value : missing)
  return (
    <>
      <OptionRow label="CreateTrade.marginSummary.availableMargin">
        {once(<Amount value={useSelector(freeMarginOrderFormSelector)} asset={asset} />)}
      </OptionRow>
      <OptionRow label="CreateTrade.marginSummary.requiredMargin">
        {once(<Amount value={useSelector(requiredMarginSelector)} asset={asset} />)}
      </OptionRow>
      <OptionRow
        label="CreateTrade.marginSummary.currentMarginLevel"
        tooltip="CreateTrade.tooltip.CurrentStateTooltip"
        {...TOOLTIP}
      >
        {once(
          <MarginHealth
            level={useSelector(marginLevelOrderFormSelector)}
            leverage={useSelector(currentLeverageOrderFormSelector)}
          />,
        )}
      </OptionRow>
      <OptionRow
        label="CreateTrade.marginSummary.projectedMarginLevel"
        tooltip="CreateTrade.tooltip.ProjectedStateTooltip"
        {...TOOLTIP}
      >
        {once(
          <MarginHealth
            level={useSelector(projectedMarginLevelSelector)}
            leverage={useSelector(projectedLeverageSelector)}
          />,
        )}
      </OptionRow>
    </>
  )
}

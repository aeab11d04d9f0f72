import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { TradingStatsQuery } from '@veltra/api/operations/margin'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue, type NumberRecord } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import {
  assetPairIdSelector,
  currentOrderFormSelector,
  leverageSelector,
  orderTypeSelector,
  tradeTypeSelector,
} from '@veltra/order-form/draft/selectors'
import { tradeSavedBaseAndQuoteSelector } from '@veltra/orders/form/market'
import { useRegularSelector } from '../hooks/useRegularSelector'
import { useSpotMarginTradingStats } from '../hooks/useSpotMarginTradingStats'
import { AvailableBalanceV2 } from './AvailableBalanceV2'
import { MarginSummaryV2 } from './MarginSummaryV2'

/** Between questions about an order that changes with each key and each price of the market. */
const PAUSE_MS = 1000

const write = (record: NumberRecord | null) => (record ? new NumberValue(record).toString() : undefined)

const getQuery = (state: RootState): TradingStatsQuery => {
  const { base = '', quote = '' } = tradeSavedBaseAndQuoteSelector(state)
  const { tradeType, orderType, amount, price, price2 } = currentOrderFormSelector(state)
  return {
    market: `${getCommonAssetName(base)}/${getCommonAssetName(quote)}`,
    transaction_type: tradeType,
    transaction_price: write(isTriggerWithLimitPriceOrderType(orderType) ? price2 : price),
    transaction_qty: write(amount),
  }
}

interface BalanceOrMarginV2Props {
  base: string
  quote: string
}

/** What the user has for the order as the exchange works it out: a balance, and margin if the order uses it. */
export const BalanceOrMarginV2 = (props: BalanceOrMarginV2Props) => (
  // Figures stand in for the next ones while these load, but not for those of another market or the other side.
  <Figures key={`${useSelector(assetPairIdSelector)} ${useSelector(tradeTypeSelector)}`} {...props} />
)

const Figures = ({ base, quote }: BalanceOrMarginV2Props) => {
  const { spotMarginTradingStats: tradingStats } = useSpotMarginTradingStats(
    useSelector(orderTypeSelector),
    useRegularSelector(getQuery, PAUSE_MS),
  )
  const props = { base, quote, tradeType: useSelector(tradeTypeSelector), tradingStats }
  return (
    <>
      <AvailableBalanceV2 {...props} />
      {!!useSelector(leverageSelector) && <MarginSummaryV2 {...props} />}
    </>
  )
}

import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/app-shared/assetNames'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import {
  amountSelector,
  leverageSelector,
  orderTypeSelector,
  price2Selector,
  priceSelector,
  tradeTypeSelector,
} from '@veltra/orders/form/selectors'
import { useSpotMarginTradingStats } from '../hooks/useSpotMarginTradingStats'
import { AvailableBalanceV2 } from './AvailableBalanceV2'
import { MarginSummaryV2 } from './MarginSummaryV2'

/** What the user has for the order as the exchange works it out: a balance, and margin if the order uses it. */
export const BalanceOrMarginV2 = ({ base, quote }: { base: string; quote: string }) => {
  const tradeType = useSelector(tradeTypeSelector)
  const hasBothPrices = isTriggerWithLimitPriceOrderType(useSelector(orderTypeSelector))
  const { spotMarginTradingStats: tradingStats } = useSpotMarginTradingStats({
    market: `${getCommonAssetName(base)}/${getCommonAssetName(quote)}`,
    transaction_type: tradeType,
    transaction_price: useSelector(hasBothPrices ? price2Selector : priceSelector)?.toString(),
    transaction_qty: useSelector(amountSelector)?.toString(),
  })
  const props = { base, quote, tradeType, tradingStats }
  return (
    <>
      <AvailableBalanceV2 {...props} />
      {!!useSelector(leverageSelector) && <MarginSummaryV2 {...props} />}
    </>
  )
}

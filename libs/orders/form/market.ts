import { createSelector } from 'reselect'
import type { RootState } from '@veltra/framework/state'
import { BaseAndQuoteParser } from '@veltra/market-data/assets/identifiers'
import { assetPairHasIndexSelector, GetAssetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import { assetPairIdSelector, currentOrderFormSelector } from '@veltra/order-form/draft/selectors'

// What the market of the current form says about it.

export const tradeAssetPairSelector = (state: RootState) =>
  GetAssetPairFromAssetPairId(state, { assetPairId: assetPairIdSelector(state) })

/** The exchange codes of the pair; either may be missing while the markets load. */
export const tradeSavedBaseAndQuoteSelector = createSelector(
  [BaseAndQuoteParser, assetPairIdSelector],
  (parse, assetPairId) => parse(assetPairId),
)

/** Without an index price, only the last trade can trigger an order. */
export const tradeHasIndexSelector = (state: RootState) => {
  const { base, quote } = tradeSavedBaseAndQuoteSelector(state)
  return !!base && !!quote && assetPairHasIndexSelector(state, { base, quote })
}

/** A market order for a sum of money buys as much as the sum is worth, whatever the price has become meanwhile. */
export const isVolumeInQuoteSelector = (state: RootState) => {
  const { orderType, tradeType, activeInput, leverage, total } = currentOrderFormSelector(state)
  return (
    orderType === 'market' && tradeType === 'buy' && activeInput === 'total' && !leverage && total !== null
  )
}

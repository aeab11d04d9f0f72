import { getOrderLeverageNumber } from '@veltra/app-shared/utils/orders'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import { openSideForm, setOrderFormState, storeAssetPairId } from '@veltra/order-form/draft/actions'
import { maxAvailableLeverageSelector } from '@veltra/market-data/pairs/leverages'

/**
 * Fills the ticket of the position's market with the order that closes it, or that settles it: the user then pays what was
 * borrowed. It only ever reduces the position, and the user still has to send it. The draft of the next order stays as it is.
 */
export const createClosingOrder = (
  state: RootState,
  { base, quote, pair, type, volume, volume_closed, leverage }: OpenPosition,
  isSettled = false,
): Action[] => {
  const opposite = type === 'buy' ? 'sell' : 'buy'
  const tradeType = isSettled ? type : opposite
  return [
    storeAssetPairId(pair),
    openSideForm(pair, 'closing'),
    setOrderFormState(pair, {
      orderType: isSettled ? 'settle-position' : 'market',
      tradeType,
      amount: new NumberValue(volume).subtract(volume_closed || 0).toRecord(),
      // Without any, the order would trade the user's own coins, and leave the position open.
      leverage:
        maxAvailableLeverageSelector(state, { base, quote, tradeType }) ??
        (getOrderLeverageNumber(String(leverage)) || 1),
      activeInput: 'amount',
      reduceOnly: true,
    }),
    setShowTradeTicket(true),
  ]
}

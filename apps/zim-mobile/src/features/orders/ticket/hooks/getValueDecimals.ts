import type { RootState } from '@veltra/framework/state'
import { assetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import type { Order } from '@veltra/orders/order'

/** The key of the order's market among pairs and forms: "XBTUSD". */
export const getPairId = ({ pair }: Pick<Order, 'pair'>) => pair.replace('/', '')

/** Of totals in the order's market. */
export const getValueDecimals = (state: RootState, order: Pick<Order, 'pair'>) => {
  const pair = assetPairFromAssetPairId(state, { assetPairId: getPairId(order) })
  return Math.max(pair?.lot_decimals ?? 0, pair?.pair_decimals ?? 0)
}

import type { RootState } from '@veltra/framework/state'
import { assetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import { getTotalDecimals } from '@veltra/orders/form/linkValues'
import type { Order } from '@veltra/orders/order'

/** The key of the order's market among pairs and forms: "XBTUSD". */
export const getPairId = ({ pair }: Pick<Order, 'pair'>) => pair.replace('/', '')

/** Of totals in the order's market. */
export const getValueDecimals = (state: RootState, order: Pick<Order, 'pair'>) =>
  getTotalDecimals(assetPairFromAssetPairId(state, { assetPairId: getPairId(order) }))

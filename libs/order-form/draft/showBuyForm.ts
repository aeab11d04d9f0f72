import type { Store } from 'redux'
import type { RootState } from '@veltra/framework/state'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { setTradeType } from './actions'
import { orderFormSelector } from './selectors'

/** Has the market that opens next show its order form to buy. A draft that the user has kept may sell. */
export const showBuyForm = (
  { getState, dispatch }: Pick<Store<RootState>, 'getState' | 'dispatch'>,
  pair: string,
) => {
  if (orderFormSelector(getState(), { pair }).tradeType !== 'buy') dispatch(setTradeType(pair, 'buy'))
  dispatch(setShowTradeTicket(true))
}

import { act } from '@testing-library/react'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import {
  createOrder,
  orderValidationDone,
  setOrderFormState,
  storeAssetPairId,
  validateOrder,
} from '@veltra/order-form/draft/actions'
import { reviewedOrderSelector } from '@veltra/orders/form/reviewedOrder'
import { MARKETS } from '@veltra/orders/testing'
import { setAccountSettings } from '@veltra/user-account/actions'

const of = (value: string) => ({ value })

/** The ticket of a market, filled with an order that waits in the book. */
export const FILLED_TICKET: readonly Action[] = [
  ...MARKETS,
  storeAssetPairId('XBTUSD'),
  setOrderFormState('XBTUSD', {
    orderType: 'limit',
    amount: of('0.5'),
    price: of('100'),
    total: of('50'),
  }),
]

/** The account asks for a second factor before it trades. */
export const PROTECTED = setAccountSettings({
  access_flags: { tfa_trades_new: true },
  tfa: { trade: { type: 'google_auth_totp' } },
} as never)

interface App {
  store: { dispatch: (action: Action) => unknown; getState: () => RootState }
  dispatched: readonly Action[]
}

/** Plays the exchange for the orders that a screen sends. */
export const playExchange = ({ store, dispatched }: App) => {
  const find = <Payload>(type: string) =>
    dispatched
      .filter(action => action.type === type)
      .map(action => (action as { payload: Payload } & Action).payload)
  type Callbacks = ReturnType<typeof createOrder>['payload']
  const getOrders = () => find<Callbacks>(createOrder.type)
  return {
    getOrders,
    /** Finds nothing wrong with the form. */
    approve: () =>
      act(() => {
        find<ReturnType<typeof validateOrder>['payload']>(validateOrder.type)
          .at(-1)
          ?.onValid?.(reviewedOrderSelector(store.getState())!)
        store.dispatch(orderValidationDone())
      }),
    answer: (tell: (order: Callbacks) => void) => act(() => tell(getOrders().at(-1)!)),
  }
}

import { act } from '@testing-library/react'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import {
  createOrder,
  orderValidationDone,
  setOrderFormState,
  storeAssetPairId,
  validateOrder,
  type PlacedOrder,
} from '@veltra/order-form/draft/actions'
import type { OrderOutcome } from '@veltra/order-form/outcome'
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

/** The exchange has taken the order, and nothing of it was traded yet. */
export const placedAs = (outcome: Partial<OrderOutcome> = {}): MoneyEnd<PlacedOrder> => ({
  name: 'accepted',
  result: {
    description: 'buy 0.5 XBTUSD @ limit 100',
    outcome: {
      orderId: 'OA1',
      size: '0.5',
      traded: { amount: '0', cost: '0', fee: '0', feeCurrency: 'USD' },
      rest: 'waits',
      ...outcome,
    } as OrderOutcome,
  },
})

export const refusedBy = (errorClass: string, type: string, more = {}): MoneyEnd<PlacedOrder> => ({
  name: 'refused',
  error: new VwebRequestError('', {
    response: new Response('', { status: 400 }),
    vwebErrors: [{ errorClass, type, ...more }],
  }),
})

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
  type Sent = ReturnType<typeof createOrder>['payload']
  const getOrders = () => find<Sent>(createOrder.type)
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
    /** Tells the last order how it has ended. */
    answer: (end: MoneyEnd<PlacedOrder>) => act(async () => getOrders().at(-1)!.tell?.(end)),
  }
}

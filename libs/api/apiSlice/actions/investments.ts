import { createAction } from '@veltra/framework/createAction'

/** The exchange has accepted an order. The pair's codes are joined by "/". */
export const createOrderSuccess = createAction(
  'ORDER_FORM/CREATE_SUCCESS',
  (orderType: string, pair: string) => ({ orderType, pair }),
)
/** An asset has been staked; its code is empty when the exchange names none. */
export const earnAllocationSuccess = createAction('EARN/ALLOCATE_SUCESS', (asset: string) => ({ asset }))
/** The futures exchange has accepted an order; null where it names none. */
export const submitFuturesOrderSuccess = createAction(
  'FUTURES_ORDER_FORM/SUBMIT_ORDER_SUCCESS',
  (orderId: string | null) => ({ orderId }),
)

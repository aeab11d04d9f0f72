import { ordersEffects } from '@veltra/orders/cancelling/effects'
import { ordersHistoryEffects } from '@veltra/orders/closedOrders/effects'
import { editOrderEffects } from '@veltra/orders/edit/effects'
import { spotCreateOrderEffects } from '@veltra/orders/form/effects'
import { openOrdersEffects } from '@veltra/orders/openOrders/effects'
import { tradesHistoryEffects } from '@veltra/orders/trades/effects'
import { tellLostOrders$ } from './lostOrders/notices.effects'

export const effects = [
  ...openOrdersEffects,
  ...editOrderEffects,
  ...tradesHistoryEffects,
  ...ordersEffects,
  ...ordersHistoryEffects,
  ...spotCreateOrderEffects,
  tellLostOrders$,
]

import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import type { NumberRecord } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import type { OrderForm } from '@veltra/order-form/draft/OrderForm'
import { currentOrderFormSelector } from '@veltra/order-form/draft/selectors'

const isFilled = (record: NumberRecord | null) => Number(record?.value ?? 0) > 0

const WITHOUT_PRICE: readonly OrderForm['orderType'][] = ['market', 'settle-position', 'trailing-stop']

const hasPrices = (type: OrderForm['orderType'], price: NumberRecord | null, price2: NumberRecord | null) =>
  WITHOUT_PRICE.includes(type) ||
  (isFilled(price) && (!isTriggerWithLimitPriceOrderType(type) || isFilled(price2)))

/** Whether all that the order needs is filled in. Whether the exchange would take it is checked when it is submitted. */
export const isValidOrderSelector = (state: RootState) => {
  const form = currentOrderFormSelector(state)
  const { closeOrderType } = form
  return (
    isFilled(form.amount) &&
    // Who has emptied the total has yet to say how much: the amount that still stands there is that of before.
    (form.activeInput !== 'total' || isFilled(form.total)) &&
    hasPrices(form.orderType, form.price, form.price2) &&
    (!closeOrderType || hasPrices(closeOrderType, form.closePrice, form.closePrice2))
  )
}

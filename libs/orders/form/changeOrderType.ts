import type { OrderType } from '@veltra/api/enumerations'
import { isTriggerOrderType, isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { DEFAULT_DEVIATION, type OrderForm } from '@veltra/order-form/draft/OrderForm'

type Change = (form: OrderForm) => Partial<OrderForm>

const NO_PRICES = { price: null, price2: null, followsMarket: true } as const
const NO_CLOSE_ORDER = { closeOrderType: null, closePrice: null, closePrice2: null } as const

const keepTrigger: Change = ({ trigger }) => ({ trigger: trigger ?? 'index' })
/** The order that follows may still wait for one. */
const keepCloseTrigger: Change = ({ closeOrderType, trigger }) => ({
  trigger: isTriggerOrderType(closeOrderType) ? trigger : null,
})

/** What each type rules out, beside the prices. */
const CHANGES: Readonly<Record<OrderType, Change>> = {
  market: form => ({ ...keepCloseTrigger(form), expirationDate: null }),
  limit: keepCloseTrigger,
  'stop-loss': keepTrigger,
  'take-profit': keepTrigger,
  'stop-loss-limit': keepTrigger,
  'take-profit-limit': keepTrigger,
  'trailing-stop': form => ({
    ...NO_PRICES,
    ...keepTrigger(form),
    trailingStopMaxDeviation: DEFAULT_DEVIATION,
    trailingStopDeviationUnit: 'percent',
  }),
  iceberg: () => ({ ...NO_CLOSE_ORDER, trigger: null }),
  'settle-position': () => ({ ...NO_PRICES, ...NO_CLOSE_ORDER, reduceOnly: true, expirationDate: null }),
}

/** The one price that a form had becomes the one that the order trades at. */
const carryPrice = ({ price, price2 }: OrderForm, orderType: OrderType) =>
  isTriggerWithLimitPriceOrderType(orderType)
    ? { price: null, price2: price2 ?? price }
    : { price: price ?? price2, price2: null }

/** The form in a shape that the other type accepts. Amount and total stay. */
export const changeOrderType = (form: OrderForm, orderType: OrderType): OrderForm => ({
  ...form,
  orderType,
  // A position is settled at its own price, which is none for an order.
  ...(form.orderType === 'settle-position' ? NO_PRICES : carryPrice(form, orderType)),
  // The other types show no choice of these, so nobody could turn them off.
  ...(orderType !== 'limit' && { postOnly: false, ioc: false }),
  ...(orderType !== 'iceberg' && { displayVolume: null }),
  ...CHANGES[orderType](form),
})

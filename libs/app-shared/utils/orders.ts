import type { OrderType } from '@veltra/api/enumerations'
import type { NumberFormatter } from '../formatting/numberFormatter'
import type { NumericValue } from '../formatting/writeDecimal'

/** The last is known from old orders alone. */
type AnyOrderType = OrderType | 'stop-loss-profit'

const isOneOf =
  <Type extends AnyOrderType>(...types: Type[]) =>
  (type: string | null | undefined): type is Type =>
    types.some(known => known === type)

/** Filled at whatever price the market gives, at once or when triggered. */
export const isMarketOrderType = isOneOf(
  'market',
  'stop-loss',
  'take-profit',
  'stop-loss-profit',
  'trailing-stop',
)
export const isLimitOrderType = isOneOf('limit', 'stop-loss-limit', 'take-profit-limit')
export const isTriggerMarketOrderType = isOneOf('stop-loss', 'take-profit', 'trailing-stop')
export const isTriggerWithLimitPriceOrderType = isOneOf('stop-loss-limit', 'take-profit-limit')
export const isStopLossOrderType = isOneOf('stop-loss', 'stop-loss-limit')
export const isTakeProfitOrderType = isOneOf('take-profit', 'take-profit-limit')
export const isTriggerOrderType = isOneOf(
  'stop-loss',
  'take-profit',
  'trailing-stop',
  'stop-loss-limit',
  'take-profit-limit',
)

const SHOWN_AT_EACH_END = 10

export const truncateCenterOrderId = (orderId: string) =>
  `${orderId.slice(0, SHOWN_AT_EACH_END)}...${orderId.slice(-SHOWN_AT_EACH_END)}`

/** 5 for "5:1". */
export const getOrderLeverageNumber = (leverage: string | null | undefined) =>
  leverage ? Number.parseFloat(leverage) : undefined

/** The trigger price of a trigger order, the limit price of a limit order; `price2` is a trigger order's limit price. */
interface OrderPrices {
  price: NumericValue
  price2: NumericValue
  triggered?: boolean
  formatter: Pick<NumberFormatter, 'format'>
}

/** Once triggered, an order with two prices waits for its limit. */
export const orderListItemTriggerLimitOrderPriceDisplay = ({
  formatter,
  price,
  price2,
  triggered,
}: OrderPrices) => formatter.format(triggered ? price2 : price)

interface PricePlace {
  type: AnyOrderType
  /** The heading shows the price that the order waits for, the details show the other one. */
  inHeading?: boolean
  triggered?: boolean
}

const choosePrice = ({ type, inHeading = false, triggered = false }: PricePlace) => {
  if (type === 'market') return 'averagePrice'
  return isTriggerWithLimitPriceOrderType(type) && inHeading === triggered ? 'price2' : 'price'
}

export const orderDetailPriceDisplay = ({
  formatter,
  ...order
}: PricePlace & OrderPrices & { averagePrice: NumericValue }) => formatter.format(order[choosePrice(order)])

/** Names the price that `orderDetailPriceDisplay` shows for the same order. */
export const orderDetailHeadingPriceType = ({ t, ...order }: PricePlace & { t: (key: string) => string }) => {
  const price = choosePrice(order)
  if (price === 'averagePrice') return t('OrderDetail.priceType.avg-price')
  if (price === 'price2' || !isTriggerOrderType(order.type))
    return t('Trades.Orders.DetailsTable.limit-price')
  return t(`OrderDetail.priceType.${isTakeProfitOrderType(order.type) ? 'take-profit' : 'stop-loss'}`)
}

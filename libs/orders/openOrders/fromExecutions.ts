import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { isTriggerOrderType, isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Order, OrderFlags } from '../order'
import type { Execution } from './Execution'
import { getPercentFill } from './percentFill'

const toDate = (text?: string) => (text ? new Date(text) : undefined)

const getFlags = (execution: Execution, base: string, quote: string): OrderFlags => {
  const { fees, post_only, cash_order_qty } = execution
  return {
    postOnly: !!post_only,
    feeInBaseCurrency: fees?.asset === base,
    feeInQuoteCurrency: !fees || fees.asset === quote,
    volumeInQuoteCurrency: cash_order_qty !== undefined && cash_order_qty !== null,
    noMarketPriceProtection: true,
  }
}

type Trailing = Pick<Order, 'side' | 'trailingMaxDeviation' | 'trailingUnit' | 'peakOrTroughPrice'>

/** A trailing stop sets off this far away from the best price until now; 0 while that isn't known. */
const getTrailingStopPrice = ({ side, trailingMaxDeviation, trailingUnit, peakOrTroughPrice }: Trailing) => {
  if (!peakOrTroughPrice) return 0
  const peak = new NumberValue(peakOrTroughPrice)
  const offset = new NumberValue(trailingMaxDeviation ?? 0)
  const distance = trailingUnit === 'percent' ? offset.multiply(peak).divide(100) : offset
  return (side === 'sell' ? peak.subtract(distance) : peak.add(distance)).toNumber()
}

const toSide = ({ side }: Execution) => (side === 'buy' ? 'buy' : 'sell')

const getPrice = (execution: Execution) => {
  const { order_type, limit_price, triggers } = execution
  if (order_type === 'trailing-stop') {
    return getTrailingStopPrice({ side: toSide(execution), ...getTrailing(execution) })
  }
  return Number((isTriggerOrderType(order_type) ? triggers?.price : limit_price) ?? 0)
}

const getPrices = (execution: Execution) => ({
  price: getPrice(execution),
  price2: isTriggerWithLimitPriceOrderType(execution.order_type) ? Number(execution.limit_price ?? 0) : null,
})

const getTrailing = ({ order_type, triggers }: Execution) => ({
  peakOrTroughPrice: triggers?.peak_price || null,
  trailingMaxDeviation: order_type === 'trailing-stop' ? Math.abs(triggers?.price ?? 0) : null,
  trailingUnit:
    order_type === 'trailing-stop'
      ? triggers?.price_type === 'pct'
        ? ('percent' as const)
        : ('quote_currency' as const)
      : null,
})

const toContingent = (contingent: NonNullable<Execution['contingent']>): Order['contingent'] => {
  const { order_type: orderType, price_type, trigger_price, limit_price } = contingent
  const price = trigger_price ?? limit_price
  if (price === undefined) return { orderType }
  return { orderType, price: price_type === 'pct' ? `${price}%` : String(price) }
}

/** What no list of orders tells, so that an order which came with one may still lack it. */
const getUnlisted = ({ display_qty, contingent }: Execution): Partial<Order> => ({
  ...(display_qty !== undefined && { displayVolume: String(display_qty) }),
  ...(contingent && { contingent: toContingent(contingent) }),
})

/** An order of which the feed tells for the first time. Only margin orders get the leverage. */
export const transformOpenOrderFromWebSocketsV2 = (execution: Execution, leverage: string): Order => {
  const { order_type: type = 'limit', order_qty = 0, cum_qty, avg_price, triggers } = execution
  const [base = '', quote = ''] = (execution.symbol ?? '').split('/')
  const codes = [base, quote].map(getInverseCommonAssetName)
  const flags = getFlags(execution, base, quote)
  return {
    type,
    side: toSide(execution),
    size: Number(order_qty),
    ticker: codes.join(''),
    pair: codes.join('/'),
    ...getPrices(execution),
    status: execution.order_status ?? '',
    leverage: execution.margin ? leverage : '',
    openedTime: toDate(execution.timestamp) ?? new Date(),
    startTime: toDate(execution.effective_time),
    expireTime: toDate(execution.expire_time),
    reduceOnly: !!execution.reduce_only,
    volumeExecuted: cum_qty || null,
    averagePrice: avg_price ?? null,
    cost: execution.cum_cost || null,
    fee: execution.fees?.qty ?? null,
    flags,
    conditionalClose: execution.contingent?.order_type ?? null,
    triggered: triggers?.status === 'triggered',
    percentFill: getPercentFill({
      executed: cum_qty,
      size: order_qty,
      averagePrice: avg_price,
      isInQuote: flags.volumeInQuoteCurrency,
    }),
    description: '',
    trigger: isTriggerOrderType(type) ? (triggers?.reference ?? 'last') : null,
    ...getUnlisted(execution),
    ...getTrailing(execution),
  }
}

/** A trailing stop moves along with the best price that the market has had. */
const followPeak = (order: Order, peak?: number): Partial<Order> => {
  if (order.type !== 'trailing-stop' || !peak) return {}
  const moved = { ...order, peakOrTroughPrice: peak }
  return { peakOrTroughPrice: peak, price: getTrailingStopPrice(moved) }
}

/** The order with what the feed says anew about it. */
export const transformPartialUpdateOpenOrderFromWebSocketsV2 = (
  execution: Execution,
  order: Order,
): Order => {
  const { order_qty, order_status, cum_qty, avg_price, cum_cost, fees, triggers } = execution
  return {
    ...order,
    ...(order_qty !== undefined && { size: Number(order_qty) }),
    ...(order_status && { status: order_status }),
    ...(cum_qty !== undefined && { volumeExecuted: cum_qty }),
    ...(avg_price !== undefined && {
      averagePrice: avg_price,
      percentFill: getPercentFill({
        executed: cum_qty,
        size: order.size,
        averagePrice: avg_price,
        isInQuote: order.flags.volumeInQuoteCurrency,
      }),
    }),
    ...(cum_cost !== undefined && { cost: cum_cost }),
    ...(fees && { fee: fees.qty ?? null }),
    ...(triggers?.status && { triggered: triggers.status === 'triggered' }),
    ...getUnlisted(execution),
    ...followPeak(order, triggers?.peak_price),
  }
}

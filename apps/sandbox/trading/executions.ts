import { averagePrice } from './match'
import { isOpen, limitOf, shapeOf, stopPriceOf, type Order } from './order'

/** What has happened to an order, as the private feed tells it. */
export type Execution = Record<string, unknown> & { order_id: string }

const ENDS = { closed: 'filled', canceled: 'canceled', expired: 'expired' }

const statusOf = ({ status, executed }: Order) =>
  status === 'open' ? (executed.isZero() ? 'new' : 'partially_filled') : ENDS[status]

const toDate = (seconds: number) => new Date(seconds * 1000).toISOString()

/** A trailing stop has a distance in place of a price. */
const priceTypeOf = ({ type, price = '' }: Pick<Order['terms'], 'type' | 'price'>) => {
  if (shapeOf(type).trigger !== 'trail') return 'static'
  return price.endsWith('%') ? 'pct' : 'quote'
}

function triggersOf(order: Order) {
  const { type, price = '0', signal } = order.terms
  const isTrailing = shapeOf(type).trigger === 'trail'
  return {
    price: Number(isTrailing ? price.replace(/[+%]/g, '') : price),
    price_type: priceTypeOf(order.terms),
    reference: signal,
    status: order.isTriggered ? 'triggered' : 'untriggered',
    ...(isTrailing && { peak_price: order.peak?.toNumber(), actual_price: stopPriceOf(order)?.toNumber() }),
  }
}

export function toExecution(order: Order, time: number, isNew = false): Execution {
  const { terms, executed, cost, fee } = order
  const { pair, followUp } = terms
  const volume = Number(terms.volume)
  const [baseName, quoteName] = pair.symbol.split('/')
  const limit = limitOf(terms)
  return {
    exec_type: isNew ? 'pending_new' : isOpen(order) && executed.gt(0) ? 'trade' : statusOf(order),
    order_id: order.id,
    symbol: pair.symbol,
    side: terms.side,
    order_type: terms.type,
    order_status: isNew ? 'pending_new' : statusOf(order),
    order_qty: volume,
    ...(terms.isInQuote && { cash_order_qty: volume }),
    ...(limit && { limit_price: Number(limit) }),
    ...(terms.displayVolume && { display_qty: Number(terms.displayVolume) }),
    post_only: terms.isPostOnly,
    margin: terms.leverage !== undefined,
    reduce_only: terms.isReduceOnly,
    timestamp: toDate(isNew || isOpen(order) ? order.openTime : time),
    ...(terms.expireTime && { expire_time: toDate(terms.expireTime) }),
    cum_qty: executed.toNumber(),
    cum_cost: cost.toNumber(),
    ...(executed.gt(0) && { avg_price: averagePrice({ volume: executed, cost }, pair).toNumber() }),
    fees: { asset: order.feeAsset === pair.base.code ? baseName : quoteName, qty: fee.toNumber() },
    ...(shapeOf(terms.type).trigger && { triggers: triggersOf(order) }),
    ...(followUp && {
      contingent: {
        order_type: followUp.type,
        ...(shapeOf(followUp.type).trigger
          ? {
              trigger_price: Number(followUp.price?.replace(/[+%]/g, '')),
              price_type: priceTypeOf(followUp),
            }
          : { limit_price: Number(followUp.price) }),
      },
    }),
    ...(order.reason && { reason: order.reason }),
  }
}

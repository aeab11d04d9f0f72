import { averagePrice } from './match'
import { limitOf, shapeOf, stopPriceOf, type Order, type Terms } from './order'

const FLAGS: [mark: string, has: (order: Order) => boolean][] = [
  ['viqc', ({ terms }) => terms.isInQuote],
  ['fcib', ({ terms, feeAsset }) => feeAsset === terms.pair.base.code],
  ['fciq', ({ terms, feeAsset }) => feeAsset === terms.pair.quote.code],
  ['post', ({ terms }) => terms.isPostOnly],
  ['OFL_PercPrice1', ({ terms }) => terms.price?.endsWith('%') === true],
]

const describePrice = (type: string, prices: { price?: string; price2?: string }) =>
  prices.price ? `${type} ${prices.price}${prices.price2 ? ` -> limit ${prices.price2}` : ''}` : type

/** An order in words, as in "buy 0.5 XBTUSD @ limit 50000", or for a sum of money "buy 500 USD of XBT @ market". */
export function describeOrder({ pair, side, volume, isInQuote, type, leverage, ...prices }: Terms): string {
  const amount = isInQuote ? `${volume} ${pair.quote.code} of ${pair.base.code}` : `${volume} ${pair.name}`
  const onMargin = leverage ? ` with ${leverage}:1 leverage` : ''
  return `${side} ${amount} @ ${describePrice(type, prices)}${onMargin}`
}

/** Which names an order's pair has: "XBT/USD", or "BTC/USD" as people know it. */
export const pairLabel = ({ base, quote, symbol }: Terms['pair'], hasCommonNames: boolean) =>
  hasCommonNames ? symbol : `${base.code}/${quote.code}`

const seconds = (time = 0) => (time ? time.toFixed(4) : '0')

export function toOrderRecord(order: Order, hasCommonNames: boolean) {
  const { terms, executed, cost } = order
  const { followUp, leverage, type } = terms
  const isTrailing = shapeOf(type).trigger === 'trail'
  const limit = isTrailing ? order.peak?.toString() : limitOf(terms)
  return {
    transaction_id: order.id,
    status: order.status,
    open_time: seconds(order.openTime),
    ...(order.closeTime && { close_time: seconds(order.closeTime) }),
    start_time: '0',
    expire_time: seconds(terms.expireTime),
    volume: terms.volume,
    volume_executed: String(executed),
    price: String(executed.isZero() ? 0 : averagePrice({ volume: executed, cost }, terms.pair)),
    cost: String(cost),
    fee: String(order.fee),
    stop_price: stopPriceOf(order)?.toString(),
    limit_price: limit,
    order_flags: FLAGS.filter(([, has]) => has(order)).map(([mark]) => mark),
    miscellaneous_flags: [
      ...(order.isTriggered ? ['stopped'] : []),
      ...(order.isForced ? ['liquidated'] : []),
    ],
    reduce_only: terms.isReduceOnly,
    margin: leverage !== undefined,
    trigger: shapeOf(type).trigger && terms.signal,
    reason: order.reason,
    details: {
      pair: pairLabel(terms.pair, hasCommonNames),
      type: terms.side,
      order_type: type,
      price: terms.price ?? '0',
      price2: terms.price2 ?? '0',
      leverage: leverage ? `${leverage}:1` : 'none',
      close: followUp ? `close position @ ${describePrice(followUp.type, followUp)}` : null,
      description: describeOrder(terms),
    },
  }
}

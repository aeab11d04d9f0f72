import { weakMapMemoize } from 'reselect'
import type { Order } from '@veltra/api/apiSlice/order'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { BaseAndQuote } from '@veltra/market-data/assets/identifiers'

type HoldingOrder = Pick<Order, 'side' | 'size' | 'type'> &
  Partial<
    Pick<Order, 'ticker' | 'pair' | 'price' | 'price2' | 'leverage' | 'volumeExecuted' | 'cost' | 'flags'>
  >

type PairParser = (assetPairId?: string) => BaseAndQuote

/** Orders name their pair in several ways, of which the parser knows the one without a slash. */
const findAssets = ({ ticker, pair }: HoldingOrder, parsePair: PairParser): BaseAndQuote => {
  const parsed = parsePair(ticker)
  if (parsed.base || !pair) return parsed
  const [base, quote] = pair.split('/')
  return { base, quote }
}

const hasLeverage = ({ leverage }: HoldingOrder) => !!leverage && leverage !== 'none'

/** What an open order keeps, and of which asset. Those with leverage borrow it. */
const getHold = (order: HoldingOrder, parsePair: PairParser) => {
  const price = (isTriggerWithLimitPriceOrderType(order.type) ? order.price2 : order.price) ?? 0
  // The size of some is the sum for which they trade.
  const isSum = !!order.flags?.volumeInQuoteCurrency
  if (hasLeverage(order) || (isSum && !price)) return {}
  const { base, quote } = findAssets(order, parsePair)
  const remaining = new NumberValue(order.size).subtract((isSum ? order.cost : order.volumeExecuted) ?? 0)
  return order.side === 'sell'
    ? { asset: base, amount: isSum ? remaining.divide(price) : remaining }
    : { asset: quote, amount: isSum ? remaining : remaining.multiply(price) }
}

type OpenOrders = Readonly<Record<string, HoldingOrder>>

/** What open orders keep, by asset. Screens ask for one asset after the other, so it is added up once for all. */
const getHeldAmounts = weakMapMemoize((orders: OpenOrders, parsePair: PairParser) => {
  const held = new Map<string, NumberValue>()
  for (const order of Object.values(orders)) {
    const { asset, amount } = getHold(order, parsePair)
    if (asset) held.set(asset, (held.get(asset) ?? new NumberValue(0)).add(amount))
  }
  return held
})

const NO_ORDERS: OpenOrders = {}

/**
 * What of a balance is free for a new order: without what open orders, offers for collectibles and earning hold. Null when
 * that can't be told, as after a failed load of the open orders.
 */
export const getAvailableBalance = (
  assetName: string,
  openOrders: OpenOrders | null,
  balance: number | null,
  nftOffers: Readonly<Record<string, number>>,
  openOrdersError: string | undefined,
  parsePair: PairParser,
  onHoldAmount = 0,
): number | null => {
  const orders = openOrders ?? NO_ORDERS
  if (balance === null || (openOrdersError && Object.keys(orders).length === 0)) return null
  const available = new NumberValue(balance)
    .subtract(getHeldAmounts(orders, parsePair).get(assetName) ?? 0)
    .subtract(nftOffers[assetName] ?? 0)
    .subtract(onHoldAmount)
  return Math.max(0, available.toNumber())
}

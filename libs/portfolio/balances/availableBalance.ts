import type { Order } from '@veltra/api/apiSlice/order'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { BaseAndQuote } from '@veltra/market-data/assets/identifiers'

type HoldingOrder = Pick<Order, 'side' | 'size' | 'type'> &
  Partial<Pick<Order, 'ticker' | 'pair' | 'price' | 'price2' | 'leverage' | 'volumeExecuted'>>

type PairParser = (assetPairId?: string) => BaseAndQuote

/** Orders name their pair in several ways, of which the parser knows the one without a slash. */
const findAssets = ({ ticker, pair }: HoldingOrder, parsePair: PairParser): BaseAndQuote => {
  const parsed = parsePair(ticker)
  if (parsed.base || !pair) return parsed
  const [base, quote] = pair.split('/')
  return { base, quote }
}

const hasLeverage = ({ leverage }: HoldingOrder) => !!leverage && leverage !== 'none'

/** What an open order keeps of the asset. Those with leverage borrow it. */
const getHeldAmount = (order: HoldingOrder, assetName: string, parsePair: PairParser) => {
  if (hasLeverage(order)) return new NumberValue(0)
  const { base, quote } = findAssets(order, parsePair)
  const remaining = new NumberValue(order.size).subtract(order.volumeExecuted ?? 0)
  if (order.side === 'sell') return base === assetName ? remaining : new NumberValue(0)
  const price = isTriggerWithLimitPriceOrderType(order.type) ? order.price2 : order.price
  return quote === assetName ? remaining.multiply(price ?? 0) : new NumberValue(0)
}

/**
 * What of a balance is free for a new order: without what open orders, offers for collectibles and earning hold. Null when
 * that can't be told, as after a failed load of the open orders.
 */
export const getAvailableBalance = (
  assetName: string,
  openOrders: Readonly<Record<string, HoldingOrder>> | null,
  balance: number | null,
  nftOffers: Readonly<Record<string, number>>,
  openOrdersError: string | undefined,
  parsePair: PairParser,
  onHoldAmount = 0,
): number | null => {
  const orders = Object.values(openOrders ?? {})
  if (balance === null || (orders.length === 0 && openOrdersError)) return null
  const available = orders
    .reduce(
      (rest, order) => rest.subtract(getHeldAmount(order, assetName, parsePair)),
      new NumberValue(balance),
    )
    .subtract(nftOffers[assetName] ?? 0)
    .subtract(onHoldAmount)
  return Math.max(0, available.toNumber())
}

import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import type { OrderType } from '@veltra/api/enumerations'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { isTriggerOrderType } from '@veltra/app-shared/utils/orders'
import type { ClosedOrder, ClosedOrderWithAssets, Order, OrderFlags } from '../order'
import { addBaseAndQuoteToOrders } from './assets'
import { getPercentFill } from './percentFill'

type WithId<Record extends Order> = Record & { readonly orderId: string }

export const setOrderFlags = (flags: readonly string[]): OrderFlags => ({
  volumeInQuoteCurrency: flags.includes('viqc'),
  feeInBaseCurrency: flags.includes('fcib'),
  feeInQuoteCurrency: flags.includes('fciq'),
  noMarketPriceProtection: flags.includes('nompp'),
  postOnly: flags.includes('post'),
  trailingUnit: flags.includes('OFL_PercPrice1') ? 'percent' : 'quote_currency',
})

const toNumber = (text?: string | null) => (text ? Number(text) : null)
const toDate = (seconds?: string) => new Date(Number(seconds) * 1000)
const toOptionalDate = (seconds?: string) => (Number(seconds) ? toDate(seconds) : undefined)

const CLOSE_ORDER_MARK = ' @ '
const getCloseOrder = (text?: string | null) => text?.split(CLOSE_ORDER_MARK).at(-1) || null

/** Of a trailing stop, `details` tells the distance: "+5%". */
const getTrailing = ({ details, limit_price }: InternalApiOrder) => {
  if (details.order_type !== 'trailing-stop') {
    return { peakOrTroughPrice: null, trailingMaxDeviation: null, trailingUnit: null }
  }
  const distance = String(details.price)
  return {
    peakOrTroughPrice: toNumber(limit_price),
    trailingMaxDeviation: Math.abs(Number(distance.replace('%', ''))),
    trailingUnit: distance.includes('%') ? ('percent' as const) : ('quote_currency' as const),
  }
}

export const transformOrderFromInternalApi = (order: InternalApiOrder): WithId<Order> => {
  const { details, order_flags = [], miscellaneous_flags = [] } = order
  const type = details.order_type as OrderType
  const flags = setOrderFlags(order_flags)
  const has = (mark: string) => miscellaneous_flags.includes(mark)
  return {
    type,
    side: details.type,
    size: Number(order.volume),
    ticker: details.pair,
    pair: details.pair.split('/').map(getInverseCommonAssetName).join('/'),
    price: Number((type === 'trailing-stop' ? order.stop_price : details.price) || 0),
    price2: Number(details.price2) || null,
    status: has('liquidated') ? 'liquidated' : order.status,
    leverage: details.leverage === 'none' ? '' : details.leverage,
    openedTime: toDate(order.open_time),
    startTime: toOptionalDate(order.start_time),
    expireTime: toOptionalDate(order.expire_time),
    reduceOnly: !!order.reduce_only,
    volumeExecuted: toNumber(order.volume_executed),
    averagePrice: toNumber(order.price),
    cost: toNumber(order.cost),
    fee: toNumber(order.fee),
    flags,
    conditionalClose: getCloseOrder(details.close),
    triggered: has('stopped') || has('touched'),
    percentFill: getPercentFill({
      executed: order.volume_executed,
      size: order.volume,
      averagePrice: order.price,
      isInQuote: flags.volumeInQuoteCurrency,
    }),
    description: details.description,
    trigger: isTriggerOrderType(type) ? (order.trigger ?? 'last') : null,
    orderId: String(order.transaction_id),
    ...getTrailing(order),
    margin: order.margin,
  }
}
export const transformOpenOrderFromInternalApi = transformOrderFromInternalApi

export const transformClosedOrderFromInternalApi = (order: InternalApiOrder): WithId<ClosedOrder> => ({
  ...transformOrderFromInternalApi(order),
  reason: order.reason,
  closedTime: toDate(order.close_time),
  triggerPrice: toNumber(order.stop_price) ?? undefined,
})

/** Old orders may have come without what tells them apart, and can't be shown. */
const hasDetails = ({ details }: Partial<InternalApiOrder>) => !!details

const createCollectionTransform =
  <Result extends Order>(transform: (order: InternalApiOrder) => WithId<Result>) =>
  (orders: readonly InternalApiOrder[]): Record<string, WithId<Result>> =>
    Object.fromEntries(
      orders.filter(hasDetails).map(order => [String(order.transaction_id), transform(order)]),
    )

/** By their ids. */
export const transformOpenOrdersCollectionFromInternalApi = createCollectionTransform(
  transformOpenOrderFromInternalApi,
)
export const transformClosedOrdersCollectionFromInternalApi = createCollectionTransform(
  transformClosedOrderFromInternalApi,
)

/** Closed orders with the codes of their assets. */
export const transformInternalApiOrder = (
  orders: readonly InternalApiOrder[] | null | undefined,
): ClosedOrderWithAssets[] =>
  addBaseAndQuoteToOrders(orders?.filter(hasDetails).map(transformClosedOrderFromInternalApi))

import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useAssetValueConversion } from '@veltra/market-data/conversion/hooks'
import { openOrdersCountSelector } from '@veltra/orders/openOrders/count'
import { openOrdersSelector } from '@veltra/orders/openOrders/selectors'
import { getUniqueAssetsOfOpenOrders } from '@veltra/orders/openOrders/sortOpenOrders'
import type { OpenOrder } from '@veltra/orders/order'

/** What the open part of an order is worth, in its quote asset. */
const getOpenValue = ({ type, price, price2, size, volumeExecuted }: OpenOrder) =>
  new NumberValue(size)
    .subtract(volumeExecuted ?? 0)
    .multiply((isTriggerWithLimitPriceOrderType(type) ? price2 : price) ?? 0)

/** A sum in the user's currency. Futures orders bind no money, and count nothing. */
export const sumUpOpenOrders = (
  orders: readonly OpenOrder[],
  getConvertedPrice: (asset: string) => number | null,
) =>
  orders
    .reduce(
      (total, order) =>
        order.quote
          ? total.add(getOpenValue(order).multiply(getConvertedPrice(getCommonAssetName(order.quote)) ?? 0))
          : total,
      new NumberValue(0),
    )
    .toNumber()

export const useOpenOrdersTotalValue = () => {
  const orders = useSelector(openOrdersSelector)
  const { isLoading, lacks } = useSelector(openOrdersCountSelector)
  const currency = getCommonAssetName(useSelector(quoteSelector))
  const assets = useMemo(() => getUniqueAssetsOfOpenOrders(orders).map(getCommonAssetName), [orders])
  const { loaded, getConvertedPrice } = useAssetValueConversion(assets, currency)
  return {
    isLoading: !loaded || (isLoading && !lacks.includes('spot')),
    totalValue: sumUpOpenOrders(orders, getConvertedPrice),
  }
}

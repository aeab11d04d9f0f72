import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { openOrdersWebSocketsHaveLoadedSelector } from '@veltra/api/apiSlice/selectors'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useAssetValueConversion } from '@veltra/market-data/conversion/hooks'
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
  const haveLoaded = useSelector(openOrdersWebSocketsHaveLoadedSelector)
  const currency = getCommonAssetName(useSelector(quoteSelector))
  const assets = useMemo(() => getUniqueAssetsOfOpenOrders(orders).map(getCommonAssetName), [orders])
  const { getConvertedPrice } = useAssetValueConversion(assets, currency)
  const totalValue = sumUpOpenOrders(orders, getConvertedPrice)
  // A sum of nothing means that the prices are still to come.
  return { isLoading: !haveLoaded || (totalValue === 0 && assets.length > 0), totalValue }
}

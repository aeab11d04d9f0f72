import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useAssetValueConversion } from '@veltra/market-data/conversion/hooks'
import { openOrdersCountSelector } from '@veltra/orders/openOrders/count'
import { openOrdersSelector } from '@veltra/orders/openOrders/selectors'
import type { OpenOrder } from '@veltra/orders/order'

/** What the open part of an order is worth, in its quote asset. */
const getOpenValue = ({ type, price, price2, size, volumeExecuted, cost, flags }: OpenOrder) =>
  flags?.volumeInQuoteCurrency
    ? new NumberValue(size).subtract(cost ?? 0)
    : new NumberValue(size)
        .subtract(volumeExecuted ?? 0)
        .multiply((isTriggerWithLimitPriceOrderType(type) ? price2 : price) ?? 0)

/** What orders are worth in each currency. Futures orders bind no money, and count nothing. */
const getOpenValues = (orders: readonly OpenOrder[]) => {
  const values = new Map<string, NumberValue>()
  for (const order of orders) {
    if (!order.quote) continue
    const currency = getCommonAssetName(order.quote)
    values.set(currency, (values.get(currency) ?? new NumberValue(0)).add(getOpenValue(order)))
  }
  return values
}

/** A sum in the user's currency. */
const convertValues = (
  values: ReadonlyMap<string, NumberValue>,
  getConvertedPrice: (asset: string) => number | null,
) =>
  [...values]
    .reduce(
      (total, [currency, value]) => total.add(value.multiply(getConvertedPrice(currency) ?? 0)),
      new NumberValue(0),
    )
    .toNumber()

export const sumUpOpenOrders = (
  orders: readonly OpenOrder[],
  getConvertedPrice: (asset: string) => number | null,
) => convertValues(getOpenValues(orders), getConvertedPrice)

/** The orders are added up when they change, and each price only counts once for its currency. */
export const useOpenOrdersTotalValue = () => {
  const orders = useSelectorWhenFocused(openOrdersSelector)
  const { isLoading, lacks } = useSelectorWhenFocused(openOrdersCountSelector)
  const currency = getCommonAssetName(useSelector(quoteSelector))
  const values = useMemo(() => getOpenValues(orders), [orders])
  const { loaded, getConvertedPrice } = useAssetValueConversion([...values.keys()], currency)
  return {
    isLoading: !loaded || (isLoading && !lacks.includes('spot')),
    /** Nothing where there are orders of which none counts: they would seem to be worth nothing. */
    totalValue: orders.length > 0 && values.size === 0 ? undefined : convertValues(values, getConvertedPrice),
  }
}

import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { useTickers } from '@veltra/market-data/tickers/hooks'
import {
  spotOpenOrdersDisplaySelector,
  spotOpenOrdersSortBySelector,
  spotOpenOrdersSortDirectionSelector,
} from '../filters/selectors'
import { openOrdersSelector } from '../openOrders/selectors'
import { getTickerOfOrder, sortOpenOrders } from '../openOrders/sortOpenOrders'

/** All open orders as the user has chosen to sort them. While another page is in front they stay as they were. */
export const useSortedOpenOrders = () => {
  const orders = useSelectorWhenFocused(openOrdersSelector)
  const sortBy = useSelector(spotOpenOrdersSortBySelector)
  const direction = useSelector(spotOpenOrdersSortDirectionSelector)
  const ordersDisplay = useSelector(spotOpenOrdersDisplaySelector)
  const isByDistance = sortBy === 'distanceToMarket'
  const tickerList = useMemo(
    () => (isByDistance ? orders.map(getTickerOfOrder) : EMPTY_ARRAY),
    [isByDistance, orders],
  )
  const { tickers } = useTickers(tickerList, { subscribeTo: ['price'] })
  // Only this one follows the prices.
  const prices = isByDistance ? tickers : undefined
  const openOrders = useMemo(
    () => sortOpenOrders(orders, sortBy, direction, prices),
    [orders, sortBy, direction, prices],
  )
  return { openOrders, ordersDisplay }
}

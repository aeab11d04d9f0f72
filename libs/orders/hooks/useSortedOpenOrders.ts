import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { useTickers } from '@veltra/market-data/tickers/hooks'
import {
  spotOpenOrdersDisplaySelector,
  spotOpenOrdersSortBySelector,
  spotOpenOrdersSortDirectionSelector,
} from '../filters/selectors'
import { openOrdersSelector } from '../openOrders/selectors'
import { getTickerOfOrder, sortOpenOrders } from '../openOrders/sortOpenOrders'

/** All open orders in the order that the user has chosen, with the prices that it takes. */
export const useSortedOpenOrders = () => {
  const orders = useSelector(openOrdersSelector)
  const sortBy = useSelector(spotOpenOrdersSortBySelector)
  const direction = useSelector(spotOpenOrdersSortDirectionSelector)
  const ordersDisplay = useSelector(spotOpenOrdersDisplaySelector)
  const tickerList = useMemo(() => orders.map(getTickerOfOrder), [orders])
  const { tickers } = useTickers(tickerList, {
    enabled: [sortBy, ordersDisplay].includes('distanceToMarket'),
    subscribeTo: ['price'],
  })
  const openOrders = useMemo(
    () => sortOpenOrders(orders, sortBy, direction, tickers),
    [orders, sortBy, direction, tickers],
  )
  return { openOrders, tickers, ordersDisplay }
}

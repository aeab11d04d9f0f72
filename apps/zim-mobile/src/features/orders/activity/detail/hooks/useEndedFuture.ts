import { useQuery } from '@tanstack/react-query'
import { queryClient } from '@veltra/api/queryClient'
import { isTriggerOrderType, isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { futuresApiService } from '@veltra/futures/api/service'
import type { FuturesHistoryOrder } from '@veltra/futures/symbols/orderHistory'
import { getHistoricSize, isEnded, readFuturesOrder } from '@veltra/futures/trading/outcome'
import type { OpenOrder } from '@veltra/orders/order'
import { useIsOrderOver } from './useIsOrderOver'

/** It may have traded in the moment in which it was changed, before anybody saw its new terms. */
const applyTerms = (order: OpenOrder, terms: FuturesHistoryOrder | undefined): OpenOrder => {
  if (!terms) return order
  const read = (price: string | undefined, before: number | null) => (price ? Number(price) : before)
  const { type, price, price2 } = order
  const last = {
    size: getHistoricSize(terms).toNumber(),
    price: read(isTriggerOrderType(type) ? terms.stopPrice : terms.limitPrice, price),
    price2: isTriggerWithLimitPriceOrderType(type) ? read(terms.limitPrice, price2) : price2,
  }
  return Object.assign({}, order, last)
}

/** An order as it was when its screen came, or, of a future that has ended since, as the venue's history has it. */
export const useEndedFuture = (order: OpenOrder | null | undefined) => {
  const orderId = order?.orderId ?? ''
  const isOver = useIsOrderOver(orderId)
  const { data } = useQuery(
    {
      queryKey: ['endedFuture', orderId],
      queryFn: () => readFuturesOrder({ orderId, isDecided: isEnded }, futuresApiService),
      enabled: !!order?.instrument && isOver,
    },
    queryClient,
  )
  return { order: order && applyTerms(order, data?.terms), outcome: data?.outcome }
}

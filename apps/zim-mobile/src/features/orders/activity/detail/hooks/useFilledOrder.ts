import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { getPollingInterval } from '@veltra/app-shared/polling/getPollingInterval'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import type { OrderHistoryData } from '@veltra/orders/closedOrders/historyPage'
import { orderHistoryOptions } from '@veltra/orders/closedOrders/orderHistoryQuery'
import { useSingleClosedOrder } from '@veltra/orders/closedOrders/useOrdersHistory'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/**
 * Looks for an order that a link names. The history may hold older answers, so that only one that came after the question
 * can say that there is no such order; the screen closes then.
 */
export const useFilledOrder = (orderId: string) => {
  const queryClient = useQueryClient()
  const leave = useLeaveScreen()
  const { order } = useSingleClosedOrder({ orderId, refetchInterval: getPollingInterval() })
  const [search, setSearch] = useState({ hasFailed: false, count: 1 })

  const judge = useEffectEvent(({ pages }: OrderHistoryData) => {
    const isFound = pages.some(({ closed }) =>
      closed.some(({ transaction_id }) => String(transaction_id) === orderId),
    )
    if (!isFound) leave()
  })
  useEffect(() => {
    let isOver = false
    queryClient.infiniteQuery(orderHistoryOptions).then(
      history => isOver || judge(history),
      () => isOver || setSearch(({ count }) => ({ hasFailed: true, count })),
    )
    return () => {
      isOver = true
    }
  }, [queryClient, orderId, search.count])

  return {
    order,
    hasFailed: search.hasFailed,
    searchAgain: () => setSearch(({ count }) => ({ hasFailed: false, count: count + 1 })),
  }
}

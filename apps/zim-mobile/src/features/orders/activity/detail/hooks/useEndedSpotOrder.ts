import { useQuery } from '@tanstack/react-query'
import { readOrder } from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import { queryOf } from '@veltra/api/queryOf'
import { transformInternalApiOrder } from '@veltra/orders/openOrders/fromInternalApi'
import { isStillOpen } from './useFilledOrder'

const POLL_MS = 1000

/** What became of a spot order that was open when the screen came. */
export const useEndedSpotOrder = (orderId: string, enabled = true) => {
  const { data, isError } = useQuery(
    {
      ...queryOf(readOrder, { path: { orderId } }),
      enabled,
      // The order that takes the place of a changed one may be known here before the list of open orders has it.
      refetchInterval: ({ state }) => isStillOpen(state.data?.result) && POLL_MS,
    },
    queryClient,
  )
  const [closed] = enabled && data && !isStillOpen(data) ? transformInternalApiOrder([data]) : []
  return { closed, isError }
}

import { useQuery } from '@tanstack/react-query'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { readOrder } from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isReplacementSelector } from '@veltra/orders/edit/selectors'
import { readKnownRecord, readNewRecord } from '@veltra/orders/form/records'
import { transformInternalApiOrder } from '@veltra/orders/openOrders/fromInternalApi'
import { isStillOpen } from './useFilledOrder'

const POLL_MS = 1000

const isEnded = (order?: InternalApiOrder) => !!order && !isStillOpen(order)

/** What became of a spot order that was open when the screen came, or of the one that has taken its place. */
export const useEndedSpotOrder = (orderId: string, enabled = true) => {
  const isNew = useParameterizedSelector(isReplacementSelector, { orderId })
  const read = isNew ? readNewRecord : readKnownRecord
  const { data, isError } = useQuery(
    {
      queryKey: readOrder.cacheKeys({ path: { orderId } }),
      queryFn: async ({ signal }) => ({ result: await read(orderId, signal) }),
      enabled,
      // A new order may be known here before the exchange's lists have it.
      refetchInterval: ({ state }) => !!state.data && !isEnded(state.data.result) && POLL_MS,
    },
    queryClient,
  )
  const order = data?.result
  const [closed] = enabled && order && isEnded(order) ? transformInternalApiOrder([order]) : []
  return { closed, isError }
}

import { skipToken, useQuery } from '@tanstack/react-query'
import { queryClient } from '@veltra/api/queryClient'
import type { OrderOutcome } from './outcome'

const PAUSE_IN_MS = 2000
/** Nobody is kept waiting by these reads, so that an exchange that is merely slow gets its time. */
const PATIENCE_IN_MS = 20_000

const isKnown = (outcome: OrderOutcome | undefined) => !!outcome && outcome.rest !== 'unknown'

/**
 * What has become of an order that the exchange has taken. Its records may tell that long after the answer: then they are
 * asked for as long as somebody looks.
 */
export const useLaterOutcome = (
  outcome: OrderOutcome | undefined,
  read: ((orderId: string, patience: number) => Promise<OrderOutcome>) | undefined,
) => {
  const orderId = outcome?.rest === 'unknown' ? outcome.orderId : ''
  const { data } = useQuery(
    {
      queryKey: ['laterOutcome', orderId],
      queryFn: orderId && read ? () => read(orderId, PATIENCE_IN_MS) : skipToken,
      refetchInterval: ({ state }) => (isKnown(state.data) ? false : PAUSE_IN_MS),
    },
    queryClient,
  )
  return isKnown(data) ? data : outcome
}

import { skipToken, useQuery } from '@tanstack/react-query'
import { queryClient } from '@veltra/api/queryClient'
import { isUnfilled, LONGEST_PAUSE_IN_MS, type OrderOutcome } from './outcome'

/** An order may wait for days, and its review stay open as long. */
const PAUSE_WHILE_IT_WAITS_IN_MS = 5000
/** Nobody is kept waiting by these reads, so that an exchange that is merely slow gets its time. */
const PATIENCE_IN_MS = 20_000

type Outcome = OrderOutcome | undefined

const PAUSES = {
  unknown: LONGEST_PAUSE_IN_MS,
  waits: PAUSE_WHILE_IT_WAITS_IN_MS,
  none: false,
  canceled: false,
} as const

/** A look that tells nothing changes nothing. Who cancels an order that waited hears of that where they do it. */
const learn = (known: Outcome, news: Outcome) => {
  const isNews = news?.rest !== 'unknown' && !(known?.rest === 'waits' && news && isUnfilled(news))
  return isNews ? news : known
}

/**
 * What has become of an order that the exchange has taken. Its records may tell that long after the answer, and an order that
 * waits is filled later: they are asked for as long as somebody looks.
 */
export const useLaterOutcome = (
  outcome: Outcome,
  read: ((orderId: string, patience: number) => Promise<OrderOutcome>) | undefined,
) => {
  const isOver = !outcome || !PAUSES[outcome.rest]
  const { data } = useQuery<Outcome>(
    {
      // A changed order keeps its id.
      queryKey: ['laterOutcome', outcome],
      queryFn: isOver || !read ? skipToken : () => read(outcome.orderId, PATIENCE_IN_MS),
      initialData: outcome,
      structuralSharing: (known, news) => learn(known as Outcome, news as Outcome),
      refetchInterval: ({ state }) => PAUSES[state.data?.rest ?? 'unknown'],
    },
    queryClient,
  )
  return data
}

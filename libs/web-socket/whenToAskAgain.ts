import {
  asyncScheduler,
  EMPTY,
  exhaustMap,
  filter,
  switchMap,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { FeedMessage } from './openConnection'

interface AskedFeed {
  readonly socket: Observable<FeedMessage>
  readonly socketSubject: Observable<unknown>
}

const getPause = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 1000, maxDelay: 30_000 })

/** A subscription for which the feed wanted another token is asked for with that. */
const isRefusal = ({ method, success, event, error }: FeedMessage) =>
  (method === 'subscribe' && success === false && !/token|session/i.test(String(error))) || event === 'error'

/**
 * Who asks a feed for much at once is refused some of it, and the feed never comes back to that. Emits when it can be asked
 * again for what it tells nothing of, later each time.
 */
export const whenToAskAgain = (
  { socket, socketSubject }: AskedFeed,
  scheduler: SchedulerLike = asyncScheduler,
) =>
  socketSubject.pipe(
    switchMap(connection => {
      if (connection === null) return EMPTY
      let pauses = 0
      return socket.pipe(
        filter(isRefusal),
        exhaustMap(() => timer(getPause(++pauses), scheduler)),
      )
    }),
  )

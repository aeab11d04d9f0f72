import {
  asyncScheduler,
  distinctUntilChanged,
  EMPTY,
  map,
  startWith,
  switchMap,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { appConnectionStatusSelector, appStateSelector } from '@veltra/app-shared/appShared'
import { getPollingInterval } from '@veltra/app-shared/polling/getPollingInterval'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import type { RootState, Selector } from '@veltra/framework/state'

interface FedData {
  feed: { socket: Observable<unknown> }
  /** Whether the feed, or an answer, has brought it. */
  isKnown: Selector<boolean>
  /** Asks for it by a request. */
  ask: () => Action
}

const PATIENCE_IN_MS = 5000
/** Nothing tells a feed without news from one that has died. */
const LONGEST_SILENCE_IN_MS = 15_000

const isWanted = (state: RootState) =>
  isAuthenticatedSelector(state) &&
  appConnectionStatusSelector(state) === 'CONNECTED' &&
  appStateSelector(state) === 'active'

/** Asks for what the user's feed should bring, for as long as the feed owes it or says nothing. */
export const createAskWithoutFeed =
  ({ feed, isKnown, ask }: FedData, scheduler: SchedulerLike = asyncScheduler): Effect =>
  (_action$, state$) => {
    const askAfter = (patience: number) => timer(patience, getPollingInterval(), scheduler)
    return state$.pipe(
      map(state => isWanted(state) && (isKnown(state) ? 'known' : 'owed')),
      distinctUntilChanged(),
      switchMap(status => {
        if (status === 'owed') return askAfter(PATIENCE_IN_MS)
        if (status !== 'known') return EMPTY
        return feed.socket.pipe(
          startWith(undefined),
          switchMap(() => askAfter(LONGEST_SILENCE_IN_MS)),
        )
      }),
      map(ask),
    )
  }

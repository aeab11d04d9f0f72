import { distinctUntilChanged, EMPTY, map, switchMap, type Observable } from 'rxjs'
import type { StateStream } from '@veltra/framework/effects'
import { validWebSocketAuthTokenSelector } from './selectors'

/** Runs a stream for as long as the user's token holds, and anew for the next token. */
export const whileTokenHolds = <Value>(state$: StateStream, run: (token: string) => Observable<Value>) =>
  state$.pipe(
    map(validWebSocketAuthTokenSelector),
    distinctUntilChanged(),
    switchMap(token => (token ? run(token) : EMPTY)),
  )

import {
  bufferTime,
  distinctUntilChanged,
  EMPTY,
  filter,
  map,
  merge,
  skipWhile,
  startWith,
  switchMap,
  type Observable,
} from 'rxjs'
import { filterSignOutAction } from '@veltra/authentication/auth'
import { ofType, type Effect } from '@veltra/framework/effects'
import { getAvailableFeeds } from './feeds'
import { withoutTokens } from './reporting'
import { addWebSocketDebugMessage, clearWebSocketDebugMessages, type LoggedMessage } from './state/actions'
import { enableWebSocketDebugScreenSelector, isNotRehydrated } from './state/selectors'

/** Whoever reads the log looks at it once a second. */
const WRITE_INTERVAL_IN_MS = 500

const getMessages = (): Observable<LoggedMessage> =>
  merge(
    ...getAvailableFeeds('V1', 'V2', 'FRONTEND', 'V1_PRIVATE', 'V2_PRIVATE', 'FUTURES').flatMap(
      ({ version, socket, outgoingSocket }) => [
        socket.pipe(map(message => ({ version, isIncoming: true, message: withoutTokens(message) }))),
        outgoingSocket.pipe(
          map(message => ({ version, isIncoming: false, message: withoutTokens(message) })),
        ),
      ],
    ),
  )

/** Writes down what the feeds receive and send, while testers want to see it. */
export const webSocketMessagesLogger$: Effect = (action$, state$) => {
  // What waits to be written goes with the rest, or a user's last messages would outlive the sign-out.
  const emptied$ = merge(filterSignOutAction(action$), action$.pipe(ofType(clearWebSocketDebugMessages)))
  const log = () =>
    emptied$.pipe(
      startWith(undefined),
      switchMap(() => getMessages().pipe(bufferTime(WRITE_INTERVAL_IN_MS))),
      filter(messages => messages.length > 0),
      map(addWebSocketDebugMessage),
    )
  return state$.pipe(
    skipWhile(isNotRehydrated),
    map(enableWebSocketDebugScreenSelector),
    distinctUntilChanged(),
    switchMap(isOn => (isOn ? log() : EMPTY)),
  )
}

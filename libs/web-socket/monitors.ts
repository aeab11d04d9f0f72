/*
 * Turns the feeds' error messages and acknowledgements into actions, reports and breadcrumbs. Two
 * factories build the effects: `watchErrors` passes an error's text to a reaction, which may
 * answer with an action, and `watchAcknowledgements` leaves a breadcrumb and dispatches nothing.
 * Both ask for the available feeds when the effect runs, not at import. For a feed without an
 * address the merge has no source and completes at once.
 */
import { filter, ignoreElements, map, merge, tap } from 'rxjs'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import { getAvailableFeeds } from './feeds'
import type { FeedMessage } from './openConnection'
import { addSubscribedBreadcrumb, recordError } from './reporting'
import { setAuthToken, setEquitiesDataToken } from './state/actions'
import { enableSubscriptionErrorStatusLoggingSelector } from './state/selectors'
import type { WebSocketService } from './WebSocketService'
import type { WebSocketVersion } from './WebSocketVersion'

const SESSION_ERRORS: readonly unknown[] = ['ESession:Invalid session', "Token doesn't match current session"]

type Reaction = (errorText: unknown, feed: WebSocketService) => Action | undefined

/** The subscriptions come back with the next token. */
const renewSession: Reaction = (errorText, feed) => {
  // The text has to match exactly; after another error the connection stays up and no action
  // follows.
  if (!SESSION_ERRORS.includes(errorText)) return undefined
  feed.close()
  feed.start()
  return setAuthToken()
}

/**
 * Unlike a session error, a refused data token leaves the connection open. The two versions word
 * the refusal differently, so the caller passes the text.
 */
const dropDataTokenOn =
  (refusal: string): Reaction =>
  errorText =>
    errorText === refusal ? setEquitiesDataToken() : undefined

const watchErrors =
  (version: WebSocketVersion, field: 'error' | 'errorMessage', react: Reaction): Effect =>
  (_action$, state$) =>
    merge(
      ...getAvailableFeeds(version).map(feed =>
        feed.socket.pipe(
          filter(message => field in message),
          tap(message => {
            // The flag is read at each error, so a change counts from the next one. It governs the
            // report alone: the reaction below runs either way.
            if (enableSubscriptionErrorStatusLoggingSelector(state$.value)) recordError(version, message)
          }),
          map(message => react(message[field], feed)),
          filter(action => action !== undefined),
        ),
      ),
    )

const watchAcknowledgements =
  (version: WebSocketVersion, isAcknowledgement: (message: FeedMessage) => boolean): Effect =>
  () =>
    merge(...getAvailableFeeds(version).map(feed => feed.socket.pipe(filter(isAcknowledgement)))).pipe(
      tap(message => addSubscribedBreadcrumb(version, message)),
      ignoreElements(),
    )

export const webSocketV1AuthErrorMonitor$ = watchErrors('V1_PRIVATE', 'errorMessage', renewSession)
export const webSocketV2AuthErrorMonitor$ = watchErrors('V2_PRIVATE', 'error', renewSession)
export const webSocketV1ErrorMonitor$ = watchErrors(
  'V1',
  'errorMessage',
  dropDataTokenOn('Invalid equities auth token'),
)
export const webSocketV2ErrorMonitor$ = watchErrors(
  'V2',
  'error',
  dropDataTokenOn('Invalid ticker auth token'),
)
export const webSocketV2FrontendErrorMonitor$ = watchErrors(
  'FRONTEND',
  'error',
  dropDataTokenOn('Invalid ticker auth token'),
)

/**
 * `{ method: 'subscribe', success: true }` counts, while a success without a method does not; the
 * public feeds of version 2 ask for success alone.
 */
export const webSocketV2AuthSubscribedMonitor$ = watchAcknowledgements(
  'V2_PRIVATE',
  ({ method, success }) => method !== undefined && success === true,
)
export const webSocketV1AuthSubscribedMonitor$ = watchAcknowledgements(
  'V1_PRIVATE',
  ({ status }) => status === 'subscribed',
)
export const webSocketV2SubscribedMonitor$ = watchAcknowledgements('V2', ({ success }) => success === true)
export const webSocketV2FrontendSubscribedMonitor$ = watchAcknowledgements(
  'FRONTEND',
  ({ success }) => success === true,
)
export const webSocketV1SubscribedMonitor$ = watchAcknowledgements(
  'V1',
  ({ status }) => status === 'subscribed',
)

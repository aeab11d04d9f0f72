/*
 * Keeps the exchange's list of markets for volatility alerts in step with the user's favourite
 * pairs. One effect watches the state and dispatches an action when the favourites change; the
 * other takes these actions, thins them out and sends the pairs. Both run side by side, joined by
 * the action alone.
 */
import { distinctUntilChanged, filter, map, throttleTime, type SchedulerLike } from 'rxjs'
import type { updateVolatilityAlertsSubscription } from '@veltra/api/operations/notifications'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { volatilityAlertsEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { isAndroid } from '@veltra/platform/os'
import { spotFavoritedPairsSelector } from '@veltra/user-account/selectors'
import * as actions from './actions'

export interface VolatilityClient {
  updateVolatilityAlertsSubscription: typeof updateVolatilityAlertsSubscription
}

/**
 * Milliseconds.
 */
const PAUSE = 3000

/**
 * Undefined while signed out or with the feature off, which the watcher takes as nothing to send.
 * An empty list of favourites still passes, so removing the last one is sent too.
 */
const followedPairsSelector = (state: RootState) =>
  isAuthenticatedSelector(state) && volatilityAlertsEnabledSelector(state)
    ? spotFavoritedPairsSelector(state)
    : undefined

/**
 * The comparison is by reference, so a state change that leaves the selected list untouched
 * dispatches nothing.
 */
const watchFavorites$: Effect = (_action$, state$) =>
  state$.pipe(
    map(followedPairsSelector),
    distinctUntilChanged(),
    filter(pairs => !!pairs),
    map(pairs => actions.updateVolatilityAlertsSubscription(pairs)),
  )

/** Tells the exchange of which markets the user wants to hear when their prices jump: the favourites. */
export const createVolatilityEffects = (
  client: VolatilityClient,
  scheduler?: SchedulerLike,
): readonly Effect[] => {
  const update$ = createLoadingStateEpic(
    actions.updateVolatilityAlertsSubscription,
    ({ payload }, state) =>
      client.updateVolatilityAlertsSubscription({
        payload: {
          'asset-pairs': payload.spotFavoritedPairs.map(({ instrument }) => instrument),
          'default-currency': quoteSelector(state),
          platform: isAndroid ? 'android' : 'ios',
          product: 'zim',
        },
      }),
    (_result, { payload }) =>
      trackEvent('Volatility alert pairs changed', {
        pairs: payload.spotFavoritedPairs.map(({ instrument }) => instrument),
      }),
    {
      // Checked again here, as the throttle can hold an action back until after the user has
      // signed out.
      filter: (_action, state) => isAuthenticatedSelector(state),
      // Retries have no limit, so a change of session has to end them; otherwise one user's pairs
      // could still be sent in the next session.
      cancelStream: () => sessionChange$,
      retries: Infinity,
      retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60_000 }),
      scheduler,
    },
  )
  // With changes at 0, 1 and 2 seconds, the first goes out at once and the third at 3 seconds; the
  // second is dropped.
  return [
    watchFavorites$,
    // The last change of several counts, and ends the tries of those before.
    (action$, state$) =>
      update$(
        action$.pipe(
          ofType(actions.updateVolatilityAlertsSubscription),
          throttleTime(PAUSE, scheduler, { leading: true, trailing: true }),
        ),
        state$,
      ),
  ]
}

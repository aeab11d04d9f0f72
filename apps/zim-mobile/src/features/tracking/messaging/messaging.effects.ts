import { EMPTY, first, ignoreElements, tap } from 'rxjs'
import { brazeTrackingEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags'
import { setMessagingEvents } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import { setBrazeFeatureFlagAttribute } from './attributes'
import { brazeEvents } from './events'

/** Lets the events through while the flag is on. */
export const chooseMessagingEvents$: Effect = (_action$, state$) => {
  setMessagingEvents(name => brazeEvents.includes(name) && brazeTrackingEnabledSelector(state$.value))
  return EMPTY
}

export const onFeatureFlagsLoaded$: Effect = (_action$, state$) =>
  state$.pipe(
    first(featureFlagsHaveLoadedSelector, undefined),
    tap(state => state && setBrazeFeatureFlagAttribute(state)),
    ignoreElements(),
  )

import { delay, ignoreElements, race, take, tap, timer } from 'rxjs'
import { appReady } from '@veltra/app-shared/appShared'
import { recordError } from '@veltra/app-shared/recordError'
import { configureTrackingPlan } from '@veltra/app-shared/tracking'
import { ofType, type Effect } from '@veltra/framework/effects'
import { startSendingAnalytics } from '@veltra/platform/analytics'

/** The first screen still loads its prices. */
const PAUSE_AFTER_START_IN_MS = 2_000
/** A start that fails is worth reporting too. */
const LONGEST_START_IN_MS = 20_000

/** Events wait on the device until the first screen stands, so that the start has the network for itself. */
export const startDelivery$: Effect = action$ =>
  race(action$.pipe(ofType(appReady), delay(PAUSE_AFTER_START_IN_MS)), timer(LONGEST_START_IN_MS)).pipe(
    take(1),
    tap(() => {
      startSendingAnalytics()
      configureTrackingPlan().catch(recordError)
    }),
    ignoreElements(),
  )

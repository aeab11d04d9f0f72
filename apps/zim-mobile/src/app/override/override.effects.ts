import {
  asyncScheduler,
  concat,
  defer,
  from,
  ignoreElements,
  switchMap,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { AssetClass } from '@veltra/api/operations/marketRecords'
import * as actions from '@veltra/api/apiSlice/actions/override'
import { apiOverrideSelector } from '@veltra/api/apiSlice'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { authenticatedSelector } from '@veltra/authentication/auth'
import { settleLeftSessions } from '@veltra/authentication/leftSession'
import { ofType, type Effect } from '@veltra/framework/effects'
import { signOut } from '@veltra/framework/signOut'
import { syncStorageService } from '@veltra/framework/storage'
import { storedSession } from '@veltra/framework/storedSession'
import { storeState } from '@veltra/framework/storeState'
import { setAssets, setPairs } from '@veltra/market-data/assets'
import { restartApp } from '@veltra/platform/restartApp'

/** What is on its way to other services still has to leave. */
const RESTART_DELAY_IN_MS = 1000

const SWITCH_OFF = [
  actions.storeApiOverrideCfId(),
  actions.storeApiOverrideCfSecret(),
  actions.storeApiOverrideSiteUrl(),
  actions.setWsUrl(),
  actions.setWsPrivateUrl(),
  actions.setWsFrontendUrl(),
  actions.storeApiOverrideEnabled(false),
  actions.setFuturesUrl(),
  actions.setFuturesWebSocketUrl(),
]

const restart = async () => {
  // A slow phone may not have told the exchange yet that the user has left.
  await settleLeftSessions(new AbortController().signal).catch(recordError)
  await storeState().catch(recordError)
  await restartApp()
}

/**
 * Has the app start again at the other exchange, with nothing of the first. Until then it stays where it is, and ends the
 * user's session: the other exchange can't.
 */
export const createOverrideSwitch =
  (restartWith = restart, scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(actions.setApiOverrideEnabled),
      switchMap(({ payload: { isEnabled } }) => {
        const { siteUrl } = apiOverrideSelector(state$.value)
        storedSession.surviveClearing(syncStorageService.clearAll)
        if (isEnabled) trackEvent('Environment Overriden', { siteUrl })
        return concat(
          from([
            ...(authenticatedSelector(state$.value) ? [signOut('Valid')] : []),
            ...(isEnabled ? [actions.storeApiOverrideEnabled(true)] : SWITCH_OFF),
            setAssets([], AssetClass.Currency),
            setPairs([], AssetClass.Currency),
          ]),
          timer(RESTART_DELAY_IN_MS, scheduler).pipe(
            switchMap(() => defer(restartWith)),
            ignoreElements(),
          ),
        )
      }),
    )

export const onApiOverrideEnabledChange$ = createOverrideSwitch()

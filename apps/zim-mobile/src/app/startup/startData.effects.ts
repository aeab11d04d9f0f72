import {
  concat,
  distinctUntilChanged,
  EMPTY,
  filter,
  from,
  map,
  mergeMap,
  switchMap,
  take,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { RefreshActions } from '@veltra/api/apiSlice'
import { notificationCenterEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { loadRequiredAppStartData } from '@veltra/authentication/zimAuth'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { getLoading, type Loading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadAllDepositMethods } from '@veltra/funding/deposits/actions'
import { loadNotificationPreferences } from '@veltra/notifications/preferences/actions'
import { loadTradesHistory } from '@veltra/orders/trades/actions'
import { rawTradesHistorySelector } from '@veltra/orders/trades/selectors'
import {
  loadAccountAvailablePairs,
  loadAccountPreferences,
  loadAccountProfile,
  loadAccountSettings,
} from '@veltra/user-account/actions'
import { loadContentCards } from '@veltra/notifications/contentCards/actions'
import { fetchLedgerEntries } from '@veltra/portfolio/ledger/actions'
import {
  hasLedgersEntriesSelector,
  ledgerEntriesAssetFilterSelector,
  ledgerEntriesTypeFilterSelector,
} from '@veltra/portfolio/ledger/selectors'

const LOAD_LEDGER = fetchLedgerEntries({ isPullToRefresh: false })
const LOAD_TRADES = loadTradesHistory()

/** What every screen of a signed-in user needs. */
export const onLoadRequiredAppStartData$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(loadRequiredAppStartData),
    switchMap(() =>
      concat(
        from([
          loadAccountSettings(),
          loadAccountPreferences(),
          loadAccountProfile(),
          loadAccountAvailablePairs(),
          loadNotificationPreferences(),
          RefreshActions.markAllRequiringUpdate(),
          loadAllDepositMethods(),
          LOAD_LEDGER,
          LOAD_TRADES,
        ]),
        // The flags of a user may come only after their account.
        state$.pipe(
          filter(notificationCenterEnabledSelector),
          take(1),
          map(() => loadContentCards()),
        ),
      ),
    ),
  )

const RETRY_DELAY_IN_MS = 10_000

/** With the filters that the user may have chosen in the history since. */
const loadLedgerAgain = (state: RootState) =>
  fetchLedgerEntries({
    isPullToRefresh: false,
    params: { type: ledgerEntriesTypeFilterSelector(state), asset: ledgerEntriesAssetFilterSelector(state) },
  })

/**
 * What new users are asked and offered next depends on whether they have moved money or traded. These loads give up when they
 * fail, as the pages that show them offer another try.
 */
const DECISIVE_LOADS = [
  { getLoad: loadLedgerAgain, isMissing: (state: RootState) => hasLedgersEntriesSelector(state) === null },
  { getLoad: () => LOAD_TRADES, isMissing: (state: RootState) => !rawTradesHistorySelector(state) },
]

const hasGivenUp = ({ hasFailed, running }: Loading) => hasFailed && running === 0

export const createStartDataRetry =
  (scheduler?: SchedulerLike): Effect =>
  (_action$, state$) =>
    from(DECISIVE_LOADS).pipe(
      mergeMap(({ getLoad, isMissing }) =>
        state$.pipe(
          map(state => isMissing(state) && hasGivenUp(getLoading(state, getLoad(state).type))),
          distinctUntilChanged(),
          switchMap(isDue => (isDue ? timer(RETRY_DELAY_IN_MS, scheduler) : EMPTY)),
          map((): Action => getLoad(state$.value)),
        ),
      ),
    )

export const onStartDataMissing$ = createStartDataRetry()

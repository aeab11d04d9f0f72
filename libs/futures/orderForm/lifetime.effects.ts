import { asyncScheduler, delay, filter, map, take, type SchedulerLike } from 'rxjs'
import { REHYDRATE } from 'redux-persist'
import { ofType, type Effect } from '@veltra/framework/effects'
import { setPersistOrderFormDetails, storeAssetPairId } from '@veltra/orders/form/actions'
import { persistOrderFormDetailsSelector } from '@veltra/orders/form/selectors'
import { resetAllFuturesOrderForms, setFuturesOrderFormActiveInstrument } from './actions'
import { futuresCreateOrderActiveInstrumentSelector } from './selectors'

/** All slices have been restored by then. */
const RESTORING_IN_MS = 3000

/** Spot and futures forms follow the same choices of the user. */
export const futuresClearOrderActiveInstrument$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(storeAssetPairId),
    filter(() => futuresCreateOrderActiveInstrumentSelector(state$.value) !== undefined),
    map(() => setFuturesOrderFormActiveInstrument()),
  )

export const futuresClearPersistedOrdersOnDeactivatePersist$: Effect = action$ =>
  action$.pipe(
    ofType(setPersistOrderFormDetails),
    filter(({ payload }) => !payload.active),
    map(() => resetAllFuturesOrderForms()),
  )

export const createClearOnRestore =
  (scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(REHYDRATE),
      take(1),
      delay(RESTORING_IN_MS, scheduler),
      filter(() => !persistOrderFormDetailsSelector(state$.value)),
      map(() => resetAllFuturesOrderForms()),
    )

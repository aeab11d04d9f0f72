import { filter, map } from 'rxjs'
import { ofType, type Effect } from '@veltra/framework/effects'
import { setPersistOrderFormDetails, storeAssetPairId } from '@veltra/order-form/draft/actions'
import { resetAllFuturesOrderForms, setFuturesOrderFormActiveInstrument } from './actions'
import { futuresCreateOrderActiveInstrumentSelector } from './selectors'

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

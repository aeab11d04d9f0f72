import { map, mergeMap } from 'rxjs'
import { defaultOrderTypeExperimentSelector } from '@veltra/app-shared/flags/featureSelectors'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import {
  resetOrderForm,
  setOrderFormAssetPairId,
  setOrderFormState,
  setOrderType,
  storeAssetPairId,
} from '@veltra/order-form/draft/actions'

const getDefaultOrderType = (state: RootState) =>
  defaultOrderTypeExperimentSelector(state) === 'A' ? 'market' : 'limit'

const selectPair$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(setOrderFormAssetPairId),
    map(({ payload }) =>
      storeAssetPairId(payload.assetPairId, { initOrderType: getDefaultOrderType(state$.value) }),
    ),
  )

const resetForm$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(resetOrderForm),
    mergeMap(({ payload: { pair } }) => [
      setOrderFormState(pair, {}),
      setOrderType(pair, getDefaultOrderType(state$.value)),
    ]),
  )

export const orderFormPairEffects: readonly Effect[] = [selectPair$, resetForm$]

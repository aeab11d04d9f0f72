/*
 * Turns two requests about the order form, choosing a market and starting its form afresh, into
 * the actions that carry them out. Both take the initial order type from the state at the moment
 * the request arrives, and both leave a form alone that must survive.
 */
import { filter, map, mergeMap } from 'rxjs'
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
import { assetPairIdSelector } from '@veltra/order-form/draft/selectors'
import { findSideForm } from '@veltra/order-form/draft/sideForms'

/**
 * Anything but 'A', a missing variant included, gives 'limit'.
 */
const getDefaultOrderType = (state: RootState) =>
  defaultOrderTypeExperimentSelector(state) === 'A' ? 'market' : 'limit'

const selectPair$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(setOrderFormAssetPairId),
    map(({ payload }) =>
      storeAssetPairId(payload.assetPairId, { initOrderType: getDefaultOrderType(state$.value) }),
    ),
  )

/**
 * A reset for a market other than the current one is dropped. The order type is set second because
 * setOrderFormState builds the whole form anew and would overwrite it.
 */
const resetForm$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(resetOrderForm),
    filter(({ payload: { pair } }) => assetPairIdSelector(state$.value) === pair),
    mergeMap(({ payload: { pair, tradeType } }) => {
      const initOrderType = getDefaultOrderType(state$.value)
      // What lies in front of the draft stays as it is.
      return findSideForm(state$.value.spotCreateOrder, pair)
        ? [storeAssetPairId(pair, { initOrderType })]
        : [setOrderFormState(pair, { tradeType }), setOrderType(pair, initOrderType)]
    }),
  )

export const orderFormPairEffects: readonly Effect[] = [selectPair$, resetForm$]

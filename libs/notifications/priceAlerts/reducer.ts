import { uniqBy } from 'es-toolkit/array'
import { mapValues } from 'es-toolkit/object'
import type { AlertId, MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import { createReducer } from '@veltra/framework/createReducer'
import type { NumberValue } from '@veltra/framework/NumberValue'
import * as actions from './actions'

type Triggers = readonly MarketAlertTrigger[]

export interface PriceAlertsState {
  /** Null until they have loaded. */
  readonly activeItems: Triggers | null
  /** By the symbol of a future, or by both exchange codes with a slash. */
  readonly activeItemsByAssetPair: Readonly<Record<string, Triggers>>
  /** Those of the last request to delete some. */
  readonly deletingItemsId: readonly AlertId[]
  readonly panelSelectedAsset: string
  /** Null before a form was filled in for the first time. */
  readonly panelCurrentPrice: NumberValue | null
  readonly predicate: MarketAlertTrigger['condition']['predicate']
  readonly panelInstrument?: string | null
}

declare module '@veltra/framework/state' {
  interface RootState {
    priceAlerts: PriceAlertsState
  }
}

const INITIAL_STATE: PriceAlertsState = Object.freeze<PriceAlertsState>({
  activeItems: null,
  activeItemsByAssetPair: {},
  deletingItemsId: [],
  panelSelectedAsset: 'XBT/USD',
  panelCurrentPrice: null,
  predicate: 'ge',
})

export const priceAlertsReducer = createReducer<PriceAlertsState>(INITIAL_STATE, on => [
  on(actions.storeActivePriceAlerts, (state, { payload: { items } }) => ({
    ...state,
    activeItems: uniqBy(items, ({ id }) => id),
  })),
  on(actions.storeActivePriceAlertsByAssetPair, (state, { payload: { assetPair, items } }) => ({
    ...state,
    activeItemsByAssetPair: { ...state.activeItemsByAssetPair, [assetPair]: items },
  })),
  on(actions.deleteActivePriceAlerts, (state, { payload: { params } }) => ({
    ...state,
    deletingItemsId: params.ids,
  })),
  on(actions.removeActivePriceAlerts, (state, { payload: { affected_ids: ids } }) => {
    const keep = (items: Triggers) => items.filter(({ id }) => !ids.includes(id))
    return {
      ...state,
      activeItems: keep(state.activeItems ?? []),
      activeItemsByAssetPair: mapValues(state.activeItemsByAssetPair, keep),
    }
  }),
  on(actions.setAlertForm, (state, { payload: { asset, predicate, price, instrument } }) => ({
    ...state,
    panelSelectedAsset: asset ?? state.panelSelectedAsset,
    predicate: predicate ?? state.predicate,
    panelCurrentPrice: price ?? state.panelCurrentPrice,
    panelInstrument: instrument === undefined ? state.panelInstrument : instrument,
  })),
])

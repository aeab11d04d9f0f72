/*
 * Keeps the price alerts of the user and the state of the alert form. Active alerts are held
 * twice, in one overall list and in lists by market, so adding, changing and removing go through
 * addAlert or changeLists to keep both in step. Loads replace a list as a whole, while the flags
 * for further pages and the errors are set by actions of their own. The form fields hold their
 * values between alerts until setAlertForm or resetPriceAlertForm changes them.
 */
import { uniqBy } from 'es-toolkit/array'
import { mapValues } from 'es-toolkit/object'
import type { AlertId, MarketAlertTrigger, MarketAlertTriggerLog } from '@veltra/api/operations/alertRecords'
import { createReducer } from '@veltra/framework/createReducer'
import type { NumberRecord } from '@veltra/framework/NumberValue'
import * as actions from './actions'
import * as formActions from './formActions'
import { getMarketOfAlert } from './priceAlertItem'

type Triggers = readonly MarketAlertTrigger[]

export interface PriceAlertsState {
  /** Null until they have loaded. */
  readonly activeItems: Triggers | null
  /**
   * True from the start, before any load has told whether there is more.
   */
  readonly hasMoreActive: boolean
  /** By the symbol of a future, or by both exchange codes with a slash. */
  readonly activeItemsByAssetPair: Readonly<Record<string, Triggers>>
  /** Null until they have loaded. */
  readonly historyItems: readonly MarketAlertTriggerLog[] | null
  readonly hasMoreHistory: boolean
  /** Those of the last request to delete some. */
  readonly deletingItemsId: readonly AlertId[]
  /** What the last load failed with. */
  readonly errorsActiveAlerts?: unknown
  readonly errorsHistoryAlerts?: unknown

  /** Codes of the exchange. */
  readonly createAlertError?: string | null
  readonly editAlertError?: string | null
  /**
   * Stays true until it is set again or the form is reset, so a form opened later would still see
   * the old success without a reset.
   */
  readonly createAlertSuccess: boolean
  readonly editAlertSuccess: boolean
  /** The market of the form, as both exchange codes with a slash. */
  readonly panelSelectedAsset: string
  /**
   * A plain record, which setAlertForm gets from the NumberValue with toRecord.
   */
  readonly panelCurrentPrice: NumberRecord
  readonly predicate: actions.AlertPredicate
  /**
   * In setAlertForm undefined leaves it as it is, while null clears it, as when the form moves
   * from a future to a pair.
   */
  readonly panelInstrument?: string | null
}

/**
 * Merges this slice into the shared RootState type, so selectors can read state.priceAlerts with
 * its type. It adds nothing at run time.
 */
declare module '@veltra/framework/state' {
  interface RootState {
    priceAlerts: PriceAlertsState
  }
}

/**
 * Freezing is shallow: the nested objects are not protected by it, so the handlers have to copy
 * them and not write to them.
 */
const INITIAL_STATE: PriceAlertsState = Object.freeze<PriceAlertsState>({
  activeItems: null,
  hasMoreActive: true,
  activeItemsByAssetPair: {},
  historyItems: null,
  hasMoreHistory: true,
  deletingItemsId: [],
  errorsActiveAlerts: null,
  errorsHistoryAlerts: null,
  createAlertError: null,
  editAlertError: null,
  createAlertSuccess: false,
  editAlertSuccess: false,
  panelSelectedAsset: 'XBT/USD',
  panelCurrentPrice: { value: '30000' },
  predicate: 'ge',
})

/**
 * Puts a new alert at the front of the overall list and of its market's list. A list that is null
 * or absent becomes one with just this alert.
 */
const addAlert = (state: PriceAlertsState, item: MarketAlertTrigger): PriceAlertsState => {
  const { activeItems, activeItemsByAssetPair: byMarket } = state
  // Uses the same form of key as the lists: "BTC/USD" gives "XBT/USD", and a future gives its own
  // symbol. It is undefined for an alert that isn't about a market price, which then goes into the
  // overall list alone.
  const key = getMarketOfAlert(item)
  // A list that has loaded since the request was sent may hold it already.
  const addTo = (items?: Triggers | null) => uniqBy([item, ...(items ?? [])], ({ id }) => id)
  // uniqBy keeps the first of equal ids, so the new item wins over an older copy further down.
  return {
    ...state,
    activeItems: addTo(activeItems),
    activeItemsByAssetPair: key ? { ...byMarket, [key]: addTo(byMarket[key]) } : byMarket,
  }
}

/**
 * Applies one change to the overall list and to each list by market. An overall list that is still
 * null stays null, so it isn't mistaken for a loaded one.
 */
const changeLists = (state: PriceAlertsState, change: (items: Triggers) => Triggers): PriceAlertsState => ({
  ...state,
  activeItems: state.activeItems && change(state.activeItems),
  activeItemsByAssetPair: mapValues(state.activeItemsByAssetPair, change),
})

/**
 * Each handler returns a new state and leaves the old one alone. An update swaps the alert by id
 * and keeps its place, and an id that is in no list changes nothing. The ids being deleted are not
 * cleared when the request ends; deletingPriceAlertIdsSelector hides them then. A reset clears the
 * results, errors and future of the form, but keeps its market, price and predicate.
 */
export const priceAlertsReducer = createReducer<PriceAlertsState>(INITIAL_STATE, on => [
  on(actions.storeActivePriceAlerts, (state, { payload: { items } }) => ({
    ...state,
    activeItems: uniqBy(items, ({ id }) => id),
  })),
  on(actions.setHasMoreActivePriceAlerts, (state, { payload }) => ({
    ...state,
    hasMoreActive: payload.hasMore,
  })),
  on(actions.errorFetchActiveAlerts, (state, { payload }) => ({
    ...state,
    errorsActiveAlerts: payload.error,
  })),
  on(actions.storeActivePriceAlertsByAssetPair, (state, { payload: { assetPair, items } }) => ({
    ...state,
    activeItemsByAssetPair: { ...state.activeItemsByAssetPair, [assetPair]: items },
  })),
  on(actions.addCreatedActivePriceAlert, (state, { payload }) => addAlert(state, payload.item)),
  on(actions.updateActivePriceAlert, (state, { payload: { item } }) =>
    changeLists(state, items => items.map(old => (old.id === item.id ? item : old))),
  ),
  on(actions.deleteActivePriceAlerts, (state, { payload: { params } }) => ({
    ...state,
    deletingItemsId: params.ids,
  })),
  on(actions.removeActivePriceAlerts, (state, { payload: { affected_ids: ids } }) =>
    changeLists({ ...state, activeItems: state.activeItems ?? [] }, items =>
      items.filter(({ id }) => !ids.includes(id)),
    ),
  ),

  on(actions.storeHistoryPriceAlerts, (state, { payload }) => ({ ...state, historyItems: payload.items })),
  on(actions.setHasMoreHistoryPriceAlerts, (state, { payload }) => ({
    ...state,
    hasMoreHistory: payload.hasMore,
  })),
  on(actions.errorFetchHistoryAlerts, (state, { payload }) => ({
    ...state,
    errorsHistoryAlerts: payload.error,
  })),

  on(formActions.setCreateAlertSuccess, (state, { payload }) => ({
    ...state,
    createAlertSuccess: payload.isSuccess,
  })),
  on(formActions.setEditAlertSuccess, (state, { payload }) => ({
    ...state,
    editAlertSuccess: payload.isSuccess,
  })),
  on(formActions.setCreateAlertError, (state, { payload }) => ({
    ...state,
    createAlertError: payload.error,
  })),
  on(formActions.setEditAlertError, (state, { payload }) => ({ ...state, editAlertError: payload.error })),
  on(formActions.setAlertForm, (state, { payload: { asset, predicate, price, instrument } }) => ({
    ...state,
    panelSelectedAsset: asset ?? state.panelSelectedAsset,
    predicate: predicate ?? state.predicate,
    panelCurrentPrice: price?.toRecord() ?? state.panelCurrentPrice,
    panelInstrument: instrument === undefined ? state.panelInstrument : instrument,
  })),
  on(formActions.resetPriceAlertForm, state => ({
    ...state,
    createAlertSuccess: false,
    editAlertSuccess: false,
    createAlertError: null,
    editAlertError: null,
    panelInstrument: undefined,
  })),
])

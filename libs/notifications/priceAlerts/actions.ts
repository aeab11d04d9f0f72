import type {
  AlertId,
  AlertsQuery,
  MarketAlertTrigger,
  MarketAlertTriggerLog,
} from '@veltra/api/operations/alertRecords'
import { createAction } from '@veltra/framework/createAction'

export interface AlertMarket {
  /** Exchange codes. */
  base: string
  quote: string
  /** The symbol of a future. */
  instrument?: string
}

export type AlertPredicate = MarketAlertTrigger['condition']['predicate']
type Triggers = readonly MarketAlertTrigger[]

// Alerts that haven't gone off

export const loadActivePriceAlerts = createAction('PRICE_ALERTS/LOAD_ACTIVE', (params: AlertsQuery = {}) => ({
  params,
}))
export const loadMoreActivePriceAlerts = createAction(
  'PRICE_ALERTS/LOAD_MORE_ACTIVE',
  (params: AlertsQuery = {}) => ({ params }),
)
/** Loads as many as there are in the list, and a page at least. */
export const refetchActivePriceAlerts = createAction('PRICE_ALERTS/REFETCH_ACTIVE')
export const storeActivePriceAlerts = createAction('PRICE_ALERTS/STORE_ACTIVE', (items: Triggers) => ({
  items,
}))
export const setHasMoreActivePriceAlerts = createAction(
  'PRICE_ALERTS/SET_HAS_MORE_ACTIVE',
  (hasMore: boolean) => ({ hasMore }),
)
export const errorFetchActiveAlerts = createAction(
  'PRICE_ALERTS/ERROR_FETCHING_ACTIVE',
  (error?: unknown) => ({ error }),
)

export const loadActivePriceAlertsByAssetPair = createAction(
  'PRICE_ALERTS/LOAD_ACTIVE_BY_ASSET_PAIR',
  (params: AlertMarket & { limit?: number }) => ({ params }),
)
/** The market is named by the symbol of a future, or by both exchange codes with a slash. */
export const storeActivePriceAlertsByAssetPair = createAction(
  'PRICE_ALERTS/STORE_ACTIVE_BY_ASSET_PAIR',
  (assetPair: string, items: Triggers) => ({ assetPair, items }),
)

export const addCreatedActivePriceAlert = createAction(
  'PRICE_ALERTS/ADD_CREATED_ACTIVE',
  (item: MarketAlertTrigger) => ({ item }),
)
export const updateActivePriceAlert = createAction(
  'PRICE_ALERTS/UPDATE_ACTIVE',
  (item: MarketAlertTrigger) => ({ item }),
)
export const deleteActivePriceAlerts = createAction(
  'PRICE_ALERTS/DELETE',
  (params: { ids: readonly AlertId[] }) => ({ params }),
)
export const removeActivePriceAlerts = createAction('PRICE_ALERTS/REMOVE', (ids: readonly AlertId[]) => ({
  affected_ids: ids,
}))

// Alerts that have gone off

export const loadHistoryPriceAlerts = createAction(
  'PRICE_ALERTS/LOAD_HISTORY',
  (params: AlertsQuery = {}) => ({ params }),
)
export const loadMoreHistoryPriceAlerts = createAction(
  'PRICE_ALERTS/LOAD_MORE_HISTORY',
  (params: AlertsQuery = {}) => ({ params }),
)
/** Loads as many as there are in the list, and a page at least. */
export const refetchHistoryPriceAlerts = createAction('PRICE_ALERTS/REFETCH_HISTORY')
export const storeHistoryPriceAlerts = createAction(
  'PRICE_ALERTS/STORE_HISTORY',
  (items: readonly MarketAlertTriggerLog[]) => ({ items }),
)
export const setHasMoreHistoryPriceAlerts = createAction(
  'PRICE_ALERTS/SET_HAS_MORE_HISTORY',
  (hasMore: boolean) => ({ hasMore }),
)
export const errorFetchHistoryAlerts = createAction(
  'PRICE_ALERTS/ERROR_FETCHING_HISTORY',
  (error?: unknown) => ({ error }),
)

// Sudden moves of the user's favourite markets

export const updateVolatilityAlertsSubscription = createAction(
  'PRICE_ALERT/UPDATE_VOLATILITY_ALERTS_SUBSCRIPTION',
  /** Each by the name that the exchange has for the pair. */
  (spotFavoritedPairs: readonly { instrument: string }[]) => ({ spotFavoritedPairs }),
)

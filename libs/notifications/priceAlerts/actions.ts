import type { AlertId, AlertsQuery, MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import { createAction } from '@veltra/framework/createAction'
import type { NumberValue } from '@veltra/framework/NumberValue'

export interface AlertMarket {
  /** Exchange codes. */
  base: string
  quote: string
  /** The symbol of a future. */
  instrument?: string
}

export const loadActivePriceAlerts = createAction('PRICE_ALERTS/LOAD_ACTIVE', (params: AlertsQuery = {}) => ({
  params,
}))
export const loadActivePriceAlertsByAssetPair = createAction(
  'PRICE_ALERTS/LOAD_ACTIVE_BY_ASSET_PAIR',
  (params: AlertMarket & { limit?: number }) => ({ params }),
)
export const storeActivePriceAlerts = createAction(
  'PRICE_ALERTS/STORE_ACTIVE',
  (items: readonly MarketAlertTrigger[]) => ({ items }),
)
/** The market is named by the symbol of a future, or by both exchange codes with a slash. */
export const storeActivePriceAlertsByAssetPair = createAction(
  'PRICE_ALERTS/STORE_ACTIVE_BY_ASSET_PAIR',
  (assetPair: string, items: readonly MarketAlertTrigger[]) => ({ assetPair, items }),
)

export const deleteActivePriceAlerts = createAction(
  'PRICE_ALERTS/DELETE',
  (params: { ids: readonly AlertId[] }) => ({ params }),
)
export const removeActivePriceAlerts = createAction('PRICE_ALERTS/REMOVE', (ids: readonly AlertId[]) => ({
  affected_ids: ids,
}))

export interface AlertForm {
  /** Both exchange codes with a slash. */
  asset?: string
  predicate?: MarketAlertTrigger['condition']['predicate']
  price?: NumberValue
  /** The symbol of a future; null for a pair, and when absent the form keeps its own. */
  instrument?: string | null
}

/** Fills in the form of a new alert. What isn't given stays. */
export const setAlertForm = createAction(
  'PRICE_ALERTS/SET_ALERT_FORM',
  ({ asset, predicate, price, instrument }: AlertForm) => ({ asset, predicate, price, instrument }),
)

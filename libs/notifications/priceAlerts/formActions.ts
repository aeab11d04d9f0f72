import type { AlertId } from '@veltra/api/operations/alertRecords'
import { createAction } from '@veltra/framework/createAction'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { AlertPredicate } from './actions'

interface NewAlert {
  /** Common names with a slash: "BTC/USD". */
  pairName: string
  predicate: AlertPredicate
  /** A decimal text. */
  price: string
  /** The symbol of a future. */
  instrument?: string | null
  onSuccess?: () => void
  /** Gets the code of what went wrong; it may be empty. */
  onError?: (code: string) => void
}

export const createPriceAlert = createAction(
  'PRICE_ALERTS/CREATE',
  ({ pairName, instrument, ...alert }: NewAlert) => ({
    ...alert,
    pairName: instrument || pairName,
    isFutures: !!instrument,
  }),
)
export const setCreateAlertSuccess = createAction('PRICE_ALERTS/CREATE_SUCCESS', (isSuccess: boolean) => ({
  isSuccess,
}))
export const setCreateAlertError = createAction('PRICE_ALERTS/SET_CREATE_ERROR', (error?: string | null) => ({
  error,
}))

export const editPriceAlert = createAction(
  'PRICE_ALERT/EDIT',
  (
    alertId: AlertId,
    predicate: AlertPredicate,
    price: string,
    pairName: string,
    instrument?: string | null,
    onError?: NewAlert['onError'],
  ) => ({ alertId, predicate, price, pairName: instrument || pairName, isFutures: !!instrument, onError }),
)
export const setEditAlertSuccess = createAction('PRICE_ALERTS/EDIT_SUCCESS', (isSuccess: boolean) => ({
  isSuccess,
}))
export const setEditAlertError = createAction('PRICE_ALERTS/SET_EDIT_ERROR', (error?: string | null) => ({
  error,
}))

export interface AlertForm {
  /** Both exchange codes with a slash. */
  asset?: string
  predicate?: AlertPredicate
  price?: NumberValue
  /** The symbol of a future; null for a pair, and when absent the form keeps its own. */
  instrument?: string | null
}

/** Fills in the form of an alert. What isn't given stays. */
export const setAlertForm = createAction(
  'PRICE_ALERTS/SET_ALERT_FORM',
  ({ asset, predicate, price, instrument }: AlertForm) => ({ asset, predicate, price, instrument }),
)
/** Market, price and condition stay for the next alert. */
export const resetPriceAlertForm = createAction('PRICE_ALERT/RESET_FORM')

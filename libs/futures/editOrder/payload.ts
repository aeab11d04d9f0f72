import { pick } from 'es-toolkit/object'
import { toSentDeviation, toSentPrice, toSentSize } from '../orderForm/decimals'
import type { FuturesOrderType, TrailingStopUnit } from '../symbols/records'
import type { FuturesEditOrderForm } from './state'

export interface FuturesOrderEdit {
  orderId: string
  size: number
  limitPrice?: number | null
  stopPrice?: number | null
  trailingStopDeviationUnit?: TrailingStopUnit | null
  trailingStopMaxDeviation?: number | null
}

const CHANGED_FIELDS: Readonly<Record<FuturesOrderType, readonly (keyof FuturesOrderEdit)[]>> = {
  market: [],
  limit: ['limitPrice'],
  'trailing-stop': ['trailingStopDeviationUnit', 'trailingStopMaxDeviation'],
  'stop-loss': ['stopPrice'],
  'take-profit': ['stopPrice'],
  'stop-loss-limit': ['limitPrice', 'stopPrice'],
  'take-profit-limit': ['limitPrice', 'stopPrice'],
}

export const cleanEditOrderPayload = (
  orderId: string,
  form: FuturesEditOrderForm,
  quantityDecimals: number,
  priceDecimals: number,
): FuturesOrderEdit => {
  const { trailingStopDeviationUnit: unit } = form
  const all: FuturesOrderEdit = {
    orderId,
    size: toSentSize(form.size, quantityDecimals),
    limitPrice: toSentPrice(form.limitPrice, priceDecimals),
    stopPrice: toSentPrice(form.stopPrice, priceDecimals),
    trailingStopDeviationUnit: unit,
    trailingStopMaxDeviation: toSentDeviation(form.trailingStopMaxDeviation, unit, priceDecimals),
  }
  return pick(all, ['orderId', 'size', ...CHANGED_FIELDS[form.orderType]]) as FuturesOrderEdit
}

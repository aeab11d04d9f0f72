import {
  API_BM_ACQUISITION_LIMIT_EXCEEDED,
  API_BM_LIMIT_EXCEEDED,
  API_EBM_CAL_LIMIT_EXCEEDED,
  convertIAPIErrorToEAPIError,
  getApiErrorCode,
  getApiErrors,
} from '@veltra/api/errorCodes'
import type { ReduceOnlyReason } from '@veltra/order-form/draft/actions'

/** Why the exchange has refused an order, as far as the user can do something about it. */
export type OrderRefusal =
  | { readonly name: 'reduce-only'; readonly reason: ReduceOnlyReason }
  /** The second factor is missing, or wrong. */
  | { readonly name: 'code' }
  /** The exchange asks whether the order suits the user. */
  | { readonly name: 'suitability' }
  /** A limit of Canadian clients. */
  | { readonly name: 'canadian-limit' }
  | { readonly name: 'other' }

/** The exchange's reasons for letting somebody only reduce a position. */
export const ecpErrorMap: Readonly<Record<string, ReduceOnlyReason | undefined>> = {
  'Order:Reduce only': 'reduce-only',
  'Order:Reduce only:Non-ECP': 'non-ecp',
  'Order:Reduce only:Insufficient Tier': 'tier',
}

const BY_CODE = new Map<unknown, OrderRefusal>([
  [API_BM_LIMIT_EXCEEDED, { name: 'suitability' }],
  [API_EBM_CAL_LIMIT_EXCEEDED, { name: 'canadian-limit' }],
  [API_BM_ACQUISITION_LIMIT_EXCEEDED, { name: 'canadian-limit' }],
])

/** In the exchange's own words: "Order:Insufficient funds". */
export const getRefusalMessage = (error: unknown) =>
  (convertIAPIErrorToEAPIError(error) as Partial<Error>).message ?? ''

export const explainRefusal = (error: unknown): OrderRefusal => {
  const reason = ecpErrorMap[getRefusalMessage(error)]
  if (reason) return { name: 'reduce-only', reason }
  if (getApiErrors(error)?.[0]?.type === 'Permission denied') return { name: 'code' }
  return BY_CODE.get(getApiErrorCode(error)) ?? { name: 'other' }
}

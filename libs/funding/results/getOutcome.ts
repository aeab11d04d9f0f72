import { API_FUNDING_OUTCOME_UNKNOWN, type ApiErrorCode } from '@veltra/api/errorCodes'

/** What became of a request for money. When it is unknown, the money may be on its way. */
export type FundingOutcome =
  { readonly status: 'accepted' } | { readonly status: 'refused' | 'unknown'; readonly error: ApiErrorCode }

/** Nothing while there is neither an answer nor an error. */
export const getOutcome = (response?: object, error?: ApiErrorCode): FundingOutcome | undefined => {
  if (response) return { status: 'accepted' }
  return error && { status: error === API_FUNDING_OUTCOME_UNKNOWN ? 'unknown' : 'refused', error }
}

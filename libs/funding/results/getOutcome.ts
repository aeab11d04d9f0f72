import { API_FUNDING_OUTCOME_UNKNOWN, type ApiErrorCode } from '@veltra/api/errorCodes'
import type { DepositOutcome } from '../flow/useSubmitDeposit'

/** What became of a request for money; nothing while there is neither an answer nor an error. */
export const getOutcome = (response?: object, error?: ApiErrorCode): DepositOutcome | undefined => {
  if (response) return { status: 'accepted' }
  return error && { status: error === API_FUNDING_OUTCOME_UNKNOWN ? 'unknown' : 'refused', error }
}

import { API_CONNECTION_ERROR, ApiErrorCode, getApiErrorCode } from '@veltra/api/errorCodes'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

const PLAID_GENERIC = ApiErrorCode.from('API_ERROR.FUNDING.PLAID_GENERIC')

/** Gives what puts the error screen in place of one whose work with a linked bank has failed. */
export const usePlaidErrorHandler = () => {
  const { replace } = useNavigation()
  const { assetId, context } = useParams<Routes.PlaidBankConnecting>()
  return (failure?: unknown) => {
    // Whoever couldn't sign in at their bank has no use for advice about their connection.
    const defaultErrorCode = failure instanceof TypeError ? API_CONNECTION_ERROR : PLAID_GENERIC
    const error = getApiErrorCode(failure, { defaultErrorCode })
    trackEvent('Plaid: Error', { assetId, context, error: error.value })
    replace(Routes.PlaidNewDepositError, { descriptioni18n: error.value })
  }
}

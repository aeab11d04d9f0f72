import { getApiErrorCode, hasApiErrorCodeTranslation } from '@veltra/api/errorCodes'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

/** Gives what puts the error screen in place of one whose work with a linked bank has failed. */
export const usePlaidErrorHandler = () => {
  const { replace } = useNavigation()
  const { assetId, context } = useParams<Routes.PlaidBankConnecting>()
  return (failure?: unknown) => {
    const error = getApiErrorCode(failure)
    trackEvent('Plaid: Error', { assetId, context, error: error.value })
    replace(Routes.PlaidNewDepositError, {
      descriptioni18n: hasApiErrorCodeTranslation(error) ? error.value : 'API_ERROR.FUNDING.PLAID_GENERIC',
    })
  }
}

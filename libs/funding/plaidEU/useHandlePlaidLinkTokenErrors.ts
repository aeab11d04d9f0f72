import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { API_AUTH_PERMISSION_DENIED, API_GENERAL_PERMISSION_DENIED } from '@veltra/api/errorCodes'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { loadPlaidLinkToken } from './actions'
import { plaidErrorSelector } from './selectors'

/** By these the exchange asks for a second factor. */
const ASKS_FOR_TFA = [API_GENERAL_PERMISSION_DENIED.value, API_AUTH_PERMISSION_DENIED.value]

/** Leads to the error screen when a payment can't be prepared. */
export const useHandlePlaidLinkTokenErrors = () => {
  const { navigate } = useNavigation()
  const params = useParams<Routes.PlaidConfirmation>()
  const error = useParameterizedSelector(plaidErrorSelector, { action: loadPlaidLinkToken.type })
  const isShown = useIsFocused()

  const show = useEffectEvent(() => navigate(Routes.PlaidDepositError, { ...params, type: 'connection' }))
  useEffect(() => {
    if (isShown && error && !ASKS_FOR_TFA.includes(error.value)) show()
  }, [isShown, error, params])
}

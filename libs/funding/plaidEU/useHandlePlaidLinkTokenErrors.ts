/*
 * Watches the error that a failed token request leaves in the state and reacts while the screen is
 * focused. A permission error means that a one-time code is needed and opens a dialog; every other
 * error leads to the error screen with the payment's parameters.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import {
  API_AUTH_PERMISSION_DENIED,
  API_GENERAL_PERMISSION_DENIED,
  type ApiErrorCode,
} from '@veltra/api/errorCodes'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { loadPlaidLinkToken, setError } from './actions'
import { plaidErrorSelector } from './selectors'

const action = loadPlaidLinkToken.type

/** By these the exchange asks for a second factor. */
const ASKS_FOR_TFA = [API_GENERAL_PERMISSION_DENIED.value, API_AUTH_PERMISSION_DENIED.value]

/** Leads to the error screen when a payment can't be prepared. */
export const useHandlePlaidLinkTokenErrors = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const params = useParams<Routes.PlaidConfirmation>()
  const error = useParameterizedSelector(plaidErrorSelector, { action })
  const isShown = useIsFocused()

  const show = useEffectEvent(({ value }: ApiErrorCode) => {
    if (!ASKS_FOR_TFA.includes(value)) {
      return navigate(Routes.PlaidDepositError, { ...params, type: 'connection' })
    }
    // The error is forgotten as soon as it is shown. Otherwise it would still be in the state when
    // the screen regains focus, and the dialog would open again.
    dispatch(setError(action))
    void showDialog({
      title: t('Funding.plaid.error.codeNeededTitle'),
      message: t('Funding.plaid.error.codeNeededBody'),
      buttons: [{ text: t('Shared.ok'), style: 'cancel' }],
      cancelable: true,
    })
  })
  // An error that comes while another screen is on top waits here: the effect runs again when the
  // focus returns.
  useEffect(() => {
    if (isShown && error) show(error)
  }, [isShown, error])
}

import { StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { showRetryDialog } from '@veltra/onboarding/showRetryDialog'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useSubmitCanadaClientCertification } from '@veltra/user-account/marginEligibility/useSubmitCanadaClientCertification'

const ERROR = 'Account.settings.clientCertification.submitError'
/** Long enough to read that it worked. */
const SUCCESS_MS = 500

/** Leaves the panel around and the form beneath it; what may have opened above them stays. */
const useLeaveForm = () => {
  const navigation = useNavigation()
  const { key } = useRoute()
  return () =>
    navigation.dispatch({ ...StackActions.pop(2), source: key, target: navigation.getState()?.key })
}

/** Sends the certification, and closes its form once it is there. */
export const useCertify = () => {
  const { t } = useTranslation()
  const { submit, retry, isLoading, success, error } = useSubmitCanadaClientCertification()
  const leave = useEffectEvent(useLeaveForm())
  useEffect(() => {
    if (!success) return undefined
    const timer = setTimeout(leave, SUCCESS_MS)
    return () => clearTimeout(timer)
  }, [success])

  const askForRetry = useEffectEvent(async () => {
    const failure = { title: t(`${ERROR}.title`), message: t(`${ERROR}.description`) }
    if (await showRetryDialog(failure)) retry()
  })
  useEffect(() => {
    if (error) void askForRetry()
  }, [error])
  return { certify: submit, isLoading, isDone: success }
}

import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { showRetryDialog } from '@veltra/onboarding/showRetryDialog'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useSubmitCanadaClientCertification } from '@veltra/user-account/marginEligibility/useSubmitCanadaClientCertification'

const ERROR = 'Account.settings.clientCertification.submitError'
/** Long enough to read that it worked. */
const SUCCESS_MS = 500

/** Sends the certification, and closes its form once it is there. */
export const useCertify = () => {
  const { t } = useTranslation()
  const { submit, retry, isLoading, success, error } = useSubmitCanadaClientCertification()
  const leave = useEffectEvent(useLeaveScreen(2))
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

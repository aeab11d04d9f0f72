import { useState } from 'react'
import { getUsernameByEmail } from '@veltra/api/operations/account'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isValidEmail } from '@veltra/app-shared/utils/email'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { ForgotUsername } from '../components/ForgotUsername'
import { contactSupport } from '../contactSupport'
import { useRecovery } from '../hooks/useRecovery'

/** Has the user's name mailed to them. */
export const SignInForgotUsername = () => {
  const { navigate, goBack } = useNavigation()
  const [email, setEmail] = useState('')
  const { submit, ...progress } = useRecovery(() => navigate(Routes.SignInForgotUsernameSuccess))
  const address = email.trim()

  return (
    <ForgotUsername
      {...progress}
      email={email}
      isDisabled={!isValidEmail(address)}
      onEmail={setEmail}
      onSubmit={() => {
        trackEvent('Onboarding - Recover username: Recover')
        void submit(attempt => getUsernameByEmail({ payload: { email: address }, ...attempt }))
      }}
      onContactSupport={() => {
        trackEvent('Onboarding - Recover username: Contact support')
        contactSupport()
      }}
      onBack={goBack}
    />
  )
}

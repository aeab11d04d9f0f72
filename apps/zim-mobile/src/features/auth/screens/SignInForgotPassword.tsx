import { useState } from 'react'
import { useSelector } from 'react-redux'
import { beginResetPassword } from '@veltra/api/operations/account'
import { forgotPasswordWithoutUsernameSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isValidEmail } from '@veltra/app-shared/utils/email'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { ForgotPassword } from '../components/ForgotPassword'
import { useRecovery } from '../hooks/useRecovery'

const SHORTEST_USERNAME = 5

/** Has a link mailed with which the user sets a new password. */
export const SignInForgotPassword = () => {
  const { navigate, goBack } = useNavigation()
  const isEmailEnough = useSelector(forgotPasswordWithoutUsernameSelector)
  const [username, setUsername] = useState('')
  const [email, setEmail] = useState('')
  const { submit, ...progress } = useRecovery(() => navigate(Routes.SignInForgotPasswordSuccess))

  const address = email.trim()
  const name = username.trim()
  const send = () => {
    if (!address || (!isEmailEnough && !name)) return
    const payload = { email: address, ...(!isEmailEnough && { username: name }) }
    void submit(attempt => beginResetPassword({ payload, ...attempt }))
  }

  return (
    <ForgotPassword
      {...progress}
      username={isEmailEnough ? undefined : username}
      email={email}
      isDisabled={!isValidEmail(address) || (!isEmailEnough && name.length < SHORTEST_USERNAME)}
      onUsername={setUsername}
      onEmail={setEmail}
      onDone={send}
      onSubmit={() => {
        trackEvent('Onboarding - Reset password: Reset password')
        send()
      }}
      onForgotUsername={() => {
        trackEvent('Onboarding - Reset password: Forgot username')
        navigate(Routes.SignInForgotUsername)
      }}
      onBack={goBack}
    />
  )
}

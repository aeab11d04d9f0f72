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

  const account = { email: email.trim(), ...(!isEmailEnough && { username: username.trim() }) }
  const isComplete =
    isValidEmail(account.email) && (account.username?.length ?? SHORTEST_USERNAME) >= SHORTEST_USERNAME
  const send = () => {
    if (isComplete) void submit(attempt => beginResetPassword({ payload: account, ...attempt }))
  }

  return (
    <ForgotPassword
      {...progress}
      email={email}
      onEmail={setEmail}
      username={isEmailEnough ? undefined : username}
      onUsername={setUsername}
      isDisabled={!isComplete}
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

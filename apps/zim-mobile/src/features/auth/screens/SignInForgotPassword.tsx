import { useState } from 'react'
import { useSelector } from 'react-redux'
import { beginResetPassword } from '@veltra/api/operations/account'
import { forgotPasswordWithoutUsernameSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isValidEmail } from '@veltra/app-shared/utils/email'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { usernameRemovalEnabledSelector } from '@veltra/onboarding/state/flagSelectors'
import { ForgotPassword } from '../components/ForgotPassword'
import { useRecovery } from '../hooks/useRecovery'

/** Has a link mailed with which the user sets a new password. */
export const SignInForgotPassword = () => {
  const { navigate, goBack } = useNavigation()
  const isEmailEnough = useSelector(forgotPasswordWithoutUsernameSelector)
  /** New accounts have no name of their own, while older ones are found by theirs. */
  const isNameOptional = useSelector(usernameRemovalEnabledSelector)
  const [username, setUsername] = useState('')
  const [email, setEmail] = useState('')
  const { submit, ...progress } = useRecovery(() => navigate(Routes.SignInForgotPasswordSuccess))

  const name = username.trim()
  const isNameLeftOut = isEmailEnough || (isNameOptional && !name)
  const account = { email: email.trim(), ...(!isNameLeftOut && { username: name }) }
  const isComplete = isValidEmail(account.email) && (isNameLeftOut || !!name)
  const send = () => {
    if (isComplete) void submit(attempt => beginResetPassword({ payload: account, ...attempt }))
  }

  return (
    <ForgotPassword
      {...progress}
      email={email}
      onEmail={setEmail}
      username={isEmailEnough ? undefined : username}
      isNameOptional={isNameOptional}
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

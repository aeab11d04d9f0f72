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
  const [name, setName] = useState('')
  const { submit, ...progress } = useRecovery(() => navigate(Routes.SignInForgotPasswordSuccess))

  const wanted = name.trim()
  const isEmail = isEmailEnough || wanted.includes('@')
  const isComplete = isEmail ? isValidEmail(wanted) : wanted.length >= SHORTEST_USERNAME
  const send = () => {
    if (!isComplete) return
    const payload = isEmail ? { email: wanted } : { username: wanted }
    void submit(attempt => beginResetPassword({ payload, ...attempt }))
  }

  return (
    <ForgotPassword
      {...progress}
      name={name}
      isEmailEnough={isEmailEnough}
      isDisabled={!isComplete}
      onName={setName}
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

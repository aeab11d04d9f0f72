import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { SignInForm } from '../components/SignInForm'
import { useAfterLoginAttempt } from '../hooks/useAfterLoginAttempt'
import { useForgotten } from '../hooks/useForgotten'
import { useSignIn } from '../hooks/useSignIn'

/** Asks for the name and the password. Accounts with a second factor are asked for it on a screen above. */
export const SignInScreen = () => {
  const signIn = useSignIn()
  const forgotten = useForgotten()
  const { navigate, closeFlow: leave } = useNavigation()
  useAfterLoginAttempt()

  const close = () => {
    trackEvent('Sign In Username Password Input Close')
    leave()
  }
  useAndroidBackButton(() => {
    close()
    return true
  })
  return (
    <SignInForm
      {...signIn}
      {...forgotten}
      onClose={close}
      onCreateAccount={() => navigate(Routes.OnboardingSignUp, { screen: 'OnboardingEmail' })}
    />
  )
}

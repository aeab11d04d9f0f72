import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Illustration } from '@veltra/common-components/illustration'
import { Screen } from '@veltra/design/screen'
import { OnboardingWrapperView } from '@veltra/onboarding/frame/OnboardingWrapperView'
import { useSignInAnew } from '../hooks/useSignInAnew'

const CheckMark = () => <Illustration name="checkMark" style={{ marginTop: 72 }} />

export const CreateNewPasswordSuccess = () => {
  const signInAnew = useSignInAnew()
  const signIn = () => {
    trackEvent('Onboarding - New password success: sign in')
    signInAnew()
  }
  return (
    <OnboardingWrapperView
      intlPrefix="AUTH.CREATE_NEW_PASSWORD_SUCCESS"
      Header={Screen.NavBar}
      Subheader={CheckMark}
      primaryButtonText="AUTH.CREATE_NEW_PASSWORD_SUCCESS.BUTTON_TITLE"
      onPrimaryButtonPress={signIn}
    />
  )
}

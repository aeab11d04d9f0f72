import { useDispatch } from 'react-redux'
import { signOut } from '@veltra/framework/signOut'
import { VerifyEmailHeader } from '@veltra/onboarding/frame/VerifyEmailHeader'
import { OnboardingWrapperView } from '@veltra/onboarding/frame/OnboardingWrapperView'
import { leaveSignUp } from '../leaveSignUp'

/**
 * For a link that is followed while somebody uses the app: a new session would replace theirs under their open screens. New
 * users get here by the browser's back button, too, and mean to stay.
 */
export const SignOutFirst = () => {
  const dispatch = useDispatch()
  return (
    <OnboardingWrapperView
      intlPrefix="ONBOARDING.SIGN_OUT_FIRST"
      Header={VerifyEmailHeader}
      primaryButtonText="ONBOARDING.SIGN_OUT_FIRST.STAY"
      onPrimaryButtonPress={leaveSignUp}
      secondaryButtonText="ONBOARDING.SIGN_OUT_FIRST.NEXT"
      onSecondaryButtonPress={() => dispatch(signOut('Valid'))}
    />
  )
}

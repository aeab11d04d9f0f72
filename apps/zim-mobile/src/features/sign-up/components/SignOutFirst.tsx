import { useDispatch } from 'react-redux'
import { signOut } from '@veltra/framework/signOut'
import { VerifyEmailHeader } from '@veltra/onboarding/frame/VerifyEmailHeader'
import { OnboardingWrapperView } from '@veltra/onboarding/frame/OnboardingWrapperView'
import { leaveSignUp } from '../leaveSignUp'

/** For a code that comes while somebody uses the app. Their session would be replaced under their open screens. */
export const SignOutFirst = () => {
  const dispatch = useDispatch()
  return (
    <OnboardingWrapperView
      intlPrefix="ONBOARDING.VERIFY_EMAIL.SIGN_OUT_FIRST"
      Header={VerifyEmailHeader}
      primaryButtonText="ONBOARDING.VERIFY_EMAIL.SIGN_OUT_FIRST.NEXT"
      onPrimaryButtonPress={() => dispatch(signOut('Valid'))}
      secondaryButtonText="ONBOARDING.VERIFY_EMAIL.SIGN_OUT_FIRST.STAY"
      onSecondaryButtonPress={leaveSignUp}
    />
  )
}

import { useSelector } from 'react-redux'
import { hasBlockingVerificationRemediationFlowSelector } from '../state/kycFlowSelectors'
import { intlPrefixForRoute } from './intlPrefixForRoute'
import { OnboardingWrapperView, type OnboardingFrameProps } from './OnboardingWrapperView'
import { ONBOARDING_SCREEN_SECTION, ONBOARDING_SIGN_UP_SCREEN_SECTION } from './sections'

interface ScreenWrapperProps extends OnboardingFrameProps {
  /** The name of the screen, from which its texts and its progress follow. */
  route: string
}

/** What follows from the name. */
const getFrame = ({ route, primaryButtonText, ...props }: ScreenWrapperProps) => {
  const intlPrefix = intlPrefixForRoute(route)
  return { ...props, intlPrefix, primaryButtonText: primaryButtonText ?? `${intlPrefix}.NEXT` }
}

/** Frames a step of the sign-up. */
export const SignUpScreenWrapper = (props: ScreenWrapperProps) => (
  <OnboardingWrapperView {...getFrame(props)} section={ONBOARDING_SIGN_UP_SCREEN_SECTION[props.route]} />
)

/** Frames a step of the verification, which nobody may leave while the exchange insists on it. */
export const ScreenWrapper = (props: ScreenWrapperProps) => {
  const isBlocked = useSelector(hasBlockingVerificationRemediationFlowSelector)
  return (
    <OnboardingWrapperView
      {...getFrame(props)}
      section={ONBOARDING_SCREEN_SECTION[props.route]}
      noClose={props.noClose || isBlocked}
    />
  )
}

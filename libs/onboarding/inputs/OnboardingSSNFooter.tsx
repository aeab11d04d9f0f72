/*
 * Shows the note about the number, whose one link calls onLearnMorePress, and renders nothing when
 * isPartial is set.
 */
import { OnboardingTermsText } from '../signUp/OnboardingTermsText'

interface OnboardingSSNFooterProps {
  isPartial: boolean
  onLearnMorePress: () => void
}

/** Four digits need no explanation. */
export const OnboardingSSNFooter = ({ isPartial, onLearnMorePress }: OnboardingSSNFooterProps) =>
  isPartial ? null : (
    <OnboardingTermsText translationKey="ONBOARDING.SSN.NOTE" linkHandlers={[onLearnMorePress]} />
  )

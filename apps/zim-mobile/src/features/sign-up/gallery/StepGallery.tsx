import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { OnboardingError } from '@veltra/onboarding/frame/OnboardingError'
import { OnboardingWrapperView } from '@veltra/onboarding/frame/OnboardingWrapperView'
import { DefaultOnboardingTerms } from '@veltra/onboarding/signUp/DefaultOnboardingTerms'

const doNothing = () => undefined

const Step = () => (
  <OnboardingWrapperView
    intlPrefix="ONBOARDING.FTUE.panel.createAccount"
    title="ONBOARDING.FTUE.panel.createAccount.title"
    subtitle="ONBOARDING.FTUE.panel.createAccount.subtitle"
    section="CREATE_ACCOUNT"
    InfoText={<DefaultOnboardingTerms countryCode="CA" textAlign="center" />}
    primaryButtonText="ONBOARDING.FTUE.panel.createAccount.buttonCTA"
    onPrimaryButtonPress={doNothing}
    secondaryButtonText="ONBOARDING.FTUE.panel.createAccount.buttonCancel"
    onSecondaryButtonPress={doNothing}
  >
    <OnboardingError
      title="This didn’t work"
      errorText="Try again in a moment."
      linkText="Contact support"
      onLinkPress={doNothing}
    />
  </OnboardingWrapperView>
)

export const StepGallery = () => (
  <Specimens title="a step that has failed">
    <SampleScreen component={Step} height={640} />
  </Specimens>
)

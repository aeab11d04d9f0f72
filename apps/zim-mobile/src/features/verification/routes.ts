import type { CertificationStatusKey } from '@veltra/margin/account/eligibility'
import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'
import '@veltra/onboarding/routes'
import type { CanadaCertificationType } from '@veltra/user-account/marginEligibility/actions'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    /** As what the user is certified. */
    [Routes.CanadaClientCertificationDescriptionPanel]: { option: CertificationStatusKey }
    /** As what they want to be. */
    [Routes.ConfirmCanadaClientCertificationPanel]: { option: CanadaCertificationType }
  }
}

export const links = [
  // Who reloads the page in the middle goes on with what is still asked.
  link('zim-mobile-verify', Routes.VerificationDeeplinkingView, {
    isPrivate: true,
    isPanel: true,
    standsFor: Routes.Onboarding,
  }),
  link('accountClosure', 'AccountClosureReason', { isPrivate: true }),
]

import type { CertificationStatusKey } from '@veltra/margin/account/eligibility'
import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'
import '@veltra/onboarding/routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    /** As what the user is certified. */
    [Routes.CanadaClientCertificationDescriptionPanel]: { option: CertificationStatusKey }
  }
}

export const links = [
  link('zim-mobile-verify', Routes.VerificationDeeplinkingView, { isPrivate: true }),
  link('accountClosure', 'AccountClosureReason', { isPrivate: true }),
]

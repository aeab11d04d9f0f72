import type { CertificationStatusKey } from '@veltra/margin/account/eligibility'
import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.OnboardingSignUp]: { screen: 'OnboardingEmail' | 'OnboardingVerifyEmail' } | undefined
    OnboardingEmail: undefined
    /** The key comes by e-mail. */
    OnboardingVerifyEmail: { key?: string } | undefined
    OnboardingPhoneNumber: undefined
    AccountClosure: undefined
    AccountClosureReason: undefined
    ExpressVerificationSuccess: undefined
    ExpressVerificationFailed: undefined
    /** As what the user is certified. */
    [Routes.CanadaClientCertificationDescriptionPanel]: { option: CertificationStatusKey }
    [Routes.DepositAdditionalVerificationPanel]: { assetId: string }
    [Routes.WithdrawalAdditionalVerificationPanel]: { isFiat: boolean }
  }
}

export const links = [
  link('zim-mobile-verify', Routes.VerificationDeeplinkingView, { isPrivate: true }),
  link('accountClosure', 'AccountClosureReason'),
  link('zim-mobile-activate-account', 'OnboardingVerifyEmail', { secret: 'key' }),
]

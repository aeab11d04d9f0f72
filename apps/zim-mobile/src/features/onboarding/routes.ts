import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.OnboardingSignUp]: { screen: 'OnboardingEmail' | 'OnboardingVerifyEmail' } | undefined
    [Routes.DepositAdditionalVerificationPanel]: { assetId: string }
    [Routes.WithdrawalAdditionalVerificationPanel]: { isFiat: boolean }
  }
}

export const links: readonly Link[] = [
  { path: 'zim-mobile-verify', to: Routes.VerificationDeeplinkingView, isPrivate: true },
  { path: 'accountClosure', to: 'AccountClosureReason' },
  { path: 'zim-mobile-activate-account', to: 'OnboardingVerifyEmail', secret: 'key' },
]

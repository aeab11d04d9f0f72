import { link } from '@veltra/navigation/Link'
import '@veltra/onboarding/routes'

export const links = [
  // A page that is reloaded goes on with the sign-up.
  link('zim-mobile-sign-up', 'OnboardingEmail'),
  link('zim-mobile-activate-account', 'OnboardingVerifyEmail', { secret: 'key' }),
  link('zim-mobile-sign-up/activate', 'OnboardingVerifyEmail'),
]

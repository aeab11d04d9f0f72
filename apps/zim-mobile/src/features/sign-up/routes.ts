import { link } from '@veltra/navigation/Link'
import '@veltra/onboarding/routes'

const ACTIVATION = 'zim-mobile-activate-account'

/** Both screens have an address, so that a page that is reloaded goes on with the sign-up. */
export const links = [
  link('zim-mobile-sign-up', 'OnboardingEmail'),
  link(ACTIVATION, 'OnboardingVerifyEmail', { secret: 'key', getAddress: () => ACTIVATION }),
]

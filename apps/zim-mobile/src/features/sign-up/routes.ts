import { link } from '@veltra/navigation/Link'
import '@veltra/onboarding/routes'

export const links = [link('zim-mobile-activate-account', 'OnboardingVerifyEmail', { secret: 'key' })]

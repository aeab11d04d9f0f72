import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { openPrivacy } from './legalPages'

/** Says what the exchange does with a social security number. */
export const learnAboutSSN = () => {
  trackEvent('Onboarding - US SSN or ITIN: Learn more')
  openPrivacy()
}

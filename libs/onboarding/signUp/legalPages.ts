import { recordError } from '@veltra/app-shared/recordError'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { openSupportService } from '@veltra/support/openSupportService'
import type { SitePage } from '@veltra/support/sitePages'

const open = (page: SitePage) => void openInAppBrowser(page).catch(recordError)

/** Those of the country, where it has its own. */
export const openTerms = (countryCode?: string) =>
  open(countryCode === 'CA' ? 'canadaOnboardingToS' : 'terms')
export const openPrivacy = () => open('privacy')
export const openDisclaimers = () => open('canadaOnboardingDisclaimers')

/** Says where the exchange can't serve anybody. */
export const openAccountRestrictionsInfo = () =>
  void openSupportService.openArticle('360001368823-Geographic-Restrictions').catch(recordError)

/** Says how to reach the people who can help with an account. */
export const openHelp = () => void openSupportService.openArticle('215601908').catch(recordError)

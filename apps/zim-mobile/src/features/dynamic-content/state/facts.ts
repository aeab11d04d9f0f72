import { createSelector } from 'reselect'
import { startCount } from '@veltra/app-shared/appState/selectors'
import { localeSelector } from '@veltra/app-shared/appShared/selectors'
import { getUtcDate } from '@veltra/app-shared/utils/time'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { isAutoEarnEnabledSelector } from '@veltra/earn/strategies'
import { device } from '@veltra/platform/device'
import { accountProfileSelector } from '@veltra/user-account/identity'

export type DynamicContentFacts = Readonly<Record<string, string | number | boolean | undefined>>

/** Content that is due from a day on comes with the first start of that day or later. */
const currentDate = getUtcDate()

/** What decides which content a user sees. */
export const dynamicContentFactsSelector = createSelector(
  [isAuthenticatedSelector, isAutoEarnEnabledSelector, localeSelector, startCount, accountProfileSelector],
  (isAuthenticated, isAutoEarnEnabled, locale, starts, profile): DynamicContentFacts => ({
    isAuthenticated,
    isAutoEarnEnabled,
    locale,
    startCount: starts,
    tier: profile?.tier,
    accountProfileCountry: profile?.country,
    accountProfileProvinceId: profile?.province?.id,
    accountProfileProvinceName: profile?.province?.name,
    version: device.version,
    currentDate,
  }),
)

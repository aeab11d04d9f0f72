import {
  EMPTY,
  concatMap,
  distinctUntilChanged,
  filter,
  from,
  ignoreElements,
  map,
  pairwise,
  skipWhile,
  startWith,
  switchMap,
  take,
  tap,
} from 'rxjs'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { getUnifiedLDUserContextAttributes, setupLaunchDarkly } from '@veltra/app-shared/flags'
import { recordError } from '@veltra/app-shared/recordError'
import { DEFAULT_USER_DATA, trackEvent, trackingService } from '@veltra/app-shared/tracking'
import type { Effect, StateStream } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { hasCompleteAccountCreation } from '@veltra/onboarding/state/accountSelectors'
import { customerMessaging } from '@veltra/platform/customerMessaging'
import {
  accountProfileLoadedSelector,
  accountProfileSelector,
  accountSettingsLoadedSelector,
  accountSettingsSelector,
  hasLoggedInSelector,
  userAccountRehydratedSelector,
  userHashSelector,
} from '@veltra/user-account/identity'
import { setBrazeCustomAttributes } from '../messaging/attributes'
import { defaultUserTraits } from '../userTraits'

interface Account {
  profile: AccountProfile
  settings: AccountSettings
  state: RootState
}

const getAccount = (state: RootState): Account | undefined => {
  // What the device has stored of them is not all that the services ask for.
  if (!accountProfileLoadedSelector(state) || !accountSettingsLoadedSelector(state)) return undefined
  const [profile, settings] = [accountProfileSelector(state), accountSettingsSelector(state)]
  return profile && settings && { profile, settings, state }
}

const setFlagContext = (userId: string, { profile, settings }: Account) =>
  setupLaunchDarkly(
    userId,
    profile,
    getUnifiedLDUserContextAttributes({
      app: 'ZX',
      appBuild: DEFAULT_USER_DATA['Build Number'],
      appSemVer: DEFAULT_USER_DATA['Application Version'],
      accountProfile: profile,
      accountSettings: settings,
    }),
  )

const getTraits = (userId: string, { profile, settings, state }: Account) => ({
  ...defaultUserTraits(),
  country: profile.country,
  tier: profile.tier,
  tierBucket: profile.tier_bucket,
  userId,
  defaultCurrency: quoteSelector(state),
  ...(typeof settings.is_vip === 'boolean' && { isVip: settings.is_vip }),
})

/** Events of the sign-in wait for the identification, so that they count as the user's. */
const identify = (userId: string, account: Account) => {
  setFlagContext(userId, account)
  // Else the attributes would become those of the last user.
  customerMessaging.changeUser(userId)
  setBrazeCustomAttributes(account.profile)
  const isNewAccount = hasCompleteAccountCreation(account.state)
  return from(trackingService.identify(userId, getTraits(userId, account), isNewAccount)).pipe(
    tap(() => {
      if (isNewAccount) trackEvent('Account creation successful')
      if (isNewAccount || hasLoggedInSelector(account.state)) trackEvent('Login Successful')
    }),
  )
}

const identifyOnceKnown = (userId: string, state$: StateStream) =>
  state$.pipe(
    map(getAccount),
    filter(account => account !== undefined),
    take(1),
    concatMap(account => identify(userId, account)),
  )

const forget = (previousId: string | undefined) => {
  if (previousId) trackingService.resetUser().catch(recordError)
  setupLaunchDarkly()
  return EMPTY
}

/** Tells the outside services who uses the app, as soon as that is known and each time it changes. */
export const identifyUserOnAuthenticationUpdated$: Effect = (_action$, state$) =>
  state$.pipe(
    skipWhile(state => !userAccountRehydratedSelector(state)),
    map(userHashSelector),
    distinctUntilChanged(),
    startWith(undefined),
    pairwise(),
    switchMap(([previousId, userId]) => (userId ? identifyOnceKnown(userId, state$) : forget(previousId))),
    ignoreElements(),
  )

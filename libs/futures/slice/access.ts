import { createSelector } from 'reselect'
import { appConnectionStatusSelector, appStateSelector } from '@veltra/app-shared/appShared'
import {
  futuresEnabledSelector,
  futuresFtueCountryRestrictionsSelector,
  futuresTradingEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import {
  accountSettingsLoadedSelector,
  isFuturesEligibleSelector,
  userCountrySelector,
} from '@veltra/user-account/identity'
import {
  areFuturesKnownRestrictedSelector,
  futuresErrorSelector,
  hasFuturesInstrumentsLoadedSelector,
  isCountryIn,
  isFuturesRestrictedSelector,
} from '@veltra/market-data/futures'

export const hasFuturesAccountSelector = ({ futures }: RootState) => futures.hasFuturesAccount
export { hasFuturesAccountSelector as getHasFuturesAccountSelector }
export const isFuturesSignedInSelector = ({ futures }: RootState) => futures.isFuturesSignedIn

const NOTHING: readonly unknown[] = [undefined, null]
export const hasFuturesSignInErrorSelector = (state: RootState) =>
  !NOTHING.includes(futuresErrorSelector(state).futuresSignIn)

/** Before that the venue refuses whatever is asked about the user. */
export const isFuturesSignInSettledSelector = (state: RootState) =>
  isFuturesSignedInSelector(state) || hasFuturesSignInErrorSelector(state)

/** Whether the user has an account at the venue, or may turn out to have one. */
export const mayHaveFuturesAccountSelector = (state: RootState) => {
  if (!isAuthenticatedSelector(state) || areFuturesKnownRestrictedSelector(state)) return false
  const hasAccount = hasFuturesAccountSelector(state)
  return hasAccount ?? (!accountSettingsLoadedSelector(state) || isFuturesEligibleSelector(state))
}

/** Whether the user may not open an account at the venue. */
export const isFuturesFTUERestrictedSelector = (state: RootState) =>
  isFuturesRestrictedSelector(state) ||
  isCountryIn(futuresFtueCountryRestrictionsSelector(state), userCountrySelector(state)) ||
  (accountSettingsLoadedSelector(state) && !isFuturesEligibleSelector(state))

/** Where a link to futures leads; undefined while that can't be told. */
export const checkFuturesAvailabilitySelector = (
  state: RootState,
): 'disabled' | 'ftueStart' | 'ftueEnd' | undefined => {
  if (!futuresEnabledSelector(state)) return 'disabled'
  const hasAccount = hasFuturesAccountSelector(state)
  if (isAuthenticatedSelector(state) && hasAccount === null && !accountSettingsLoadedSelector(state)) {
    return undefined
  }
  return hasAccount ? 'ftueEnd' : 'ftueStart'
}

/**
 * Whether the user's own feeds of the venue may be followed. Their first messages tell of markets, so they have to wait
 * for these.
 */
export const isFuturesTradingAllowedToConnectSelector = (state: RootState) =>
  !isFuturesRestrictedSelector(state) &&
  futuresTradingEnabledSelector(state) &&
  isFuturesSignedInSelector(state) &&
  hasFuturesInstrumentsLoadedSelector(state)

const isTradeSocketOfflineSelector = (state: RootState) => {
  const { tradeWebsocket } = state.futures.status
  // The wallet of who has one is told also while nobody knows whether futures are offered.
  const isOffered = isFuturesSignedInSelector(state)
    ? !areFuturesKnownRestrictedSelector(state)
    : !isFuturesRestrictedSelector(state)
  return (
    !isOffered ||
    appStateSelector(state) !== 'active' ||
    appConnectionStatusSelector(state) !== 'CONNECTED' ||
    tradeWebsocket === 'offline' ||
    tradeWebsocket === 'maintenance'
  )
}

/** The feed runs unless it is offline, with the user's session when there is one. */
export const futuresWebSocketConnectionManagerSelector = createSelector(
  [isFuturesSignedInSelector, isTradeSocketOfflineSelector],
  (isSignedIn, tradeWSOffline) => ({ isSignedIn, tradeWSOffline }),
)

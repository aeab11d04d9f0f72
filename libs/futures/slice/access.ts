import { createSelector } from 'reselect'
import { appConnectionStatusSelector, appStateSelector } from '@veltra/app-shared/appShared'
import { futuresFtueCountryRestrictionsSelector } from '@veltra/app-shared/flags/featureSelectors'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import {
  accountSettingsLoadedSelector,
  isFuturesEligibleSelector,
  userCountrySelector,
} from '@veltra/user-account/identity'
import {
  areFuturesKnownRestrictedSelector,
  areFuturesOfferedSelector,
  futuresErrorSelector,
  hasFuturesInstrumentsLoadedSelector,
  isCountryIn,
  isFuturesRestrictedSelector,
  isFuturesTradingOfferedSelector,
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

/** Whether the user has an account at the venue; null while nobody knows, which is no reason to tell that there is none. */
export const knownFuturesAccountSelector = (state: RootState) =>
  hasFuturesAccountSelector(state) ?? (mayHaveFuturesAccountSelector(state) ? null : false)

/** Whether the user may not open an account at the venue. */
export const isFuturesFTUERestrictedSelector = (state: RootState) =>
  isFuturesRestrictedSelector(state) ||
  isCountryIn(futuresFtueCountryRestrictionsSelector(state), userCountrySelector(state)) ||
  (accountSettingsLoadedSelector(state) && !isFuturesEligibleSelector(state))

/** Where a link to futures leads; undefined while that can't be told. */
export const checkFuturesAvailabilitySelector = (
  state: RootState,
): 'disabled' | 'ftueStart' | 'ftueEnd' | undefined => {
  if (!areFuturesOfferedSelector(state)) return featureFlagsHaveLoadedSelector(state) ? 'disabled' : undefined
  const hasAccount = knownFuturesAccountSelector(state)
  if (hasAccount === null) return undefined
  if (hasAccount) return 'ftueEnd'
  // Visitors may live elsewhere than their device says.
  return isAuthenticatedSelector(state) && isFuturesFTUERestrictedSelector(state) ? 'disabled' : 'ftueStart'
}

/**
 * Whether the user trades futures, also while their session at the venue begins anew. The first messages of their own feeds
 * tell of markets, so they have to wait for these.
 */
export const isFuturesTradingAllowedToConnectSelector = (state: RootState) =>
  !isFuturesRestrictedSelector(state) &&
  isFuturesTradingOfferedSelector(state) &&
  hasFuturesAccountSelector(state) === true &&
  hasFuturesInstrumentsLoadedSelector(state)

const isTradeSocketOfflineSelector = (state: RootState) => {
  const { tradeWebsocket } = state.futures.status
  return (
    isFuturesRestrictedSelector(state) ||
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

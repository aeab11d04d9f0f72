// Part of the package's interface; the app's own screens don't call it.

import { useSelector } from 'react-redux'
import { futuresEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { accountSettingsLoadedSelector, isFuturesEligibleSelector } from '@veltra/user-account/identity'
import { hasFuturesAccountSelector, isFuturesSignedInSelector } from '../slice/access'
import { getFuturesAccount, setHasFuturesAccount } from '../slice/actions'

const isFuturesSignInLoadingSelector = (state: RootState) => {
  if (!futuresEnabledSelector(state)) return false
  if (loadingActionSelector(state, setHasFuturesAccount.type)) return true
  if (isFuturesSignedInSelector(state)) return false
  if (!accountSettingsLoadedSelector(state)) return true
  // A session of before is looked for first, and only then an account.
  const isUnknown = hasFuturesAccountSelector(state) === null
  return (
    isFuturesEligibleSelector(state) && (isUnknown || loadingActionSelector(state, getFuturesAccount.type))
  )
}

/** Whether the sign-in to the futures venue is still pending. */
export const useFuturesIsSignInLoading = () => useSelector(isFuturesSignInLoadingSelector)

import { useSelector } from 'react-redux'
import { showSetUpFundingTfaSelector } from '@veltra/app-shared/appState/selectors'
import type { RootState } from '@veltra/framework/state'
import { accountSettingsSelector } from '@veltra/user-account/identity'
import {
  hasFundingTfaForWithdrawsSelector,
  mainTfaMethodSelector,
} from '@veltra/user-account/tradingProtection'
import { requestSignInTfaOnWithdrawFeatureEnabledSelector } from '../withdrawals/selectors'

/** Who signs in with a second factor may decline the advice for good. */
const isTfaWarningDueSelector = (state: RootState) => {
  if (!requestSignInTfaOnWithdrawFeatureEnabledSelector(state)) return false
  // Until the account has told, everybody would seem to lack one.
  if (!accountSettingsSelector(state)) return false
  if (hasFundingTfaForWithdrawsSelector(state)) return false
  return mainTfaMethodSelector(state) ? showSetUpFundingTfaSelector(state) : true
}

/** Whether a withdrawal begins with the advice to protect it by a second factor. */
export const useShowTfaWarning = () => useSelector(isTfaWarningDueSelector)

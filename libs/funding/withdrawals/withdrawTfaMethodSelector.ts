import { createSelector } from 'reselect'
import { TfaId } from '@veltra/api/enumerations'
import {
  fundingTfaMethodSelector,
  hasFundingTfaForWithdrawsSelector,
  mainTfaMethodSelector,
} from '@veltra/user-account/tradingProtection'
import { requestSignInTfaOnWithdrawFeatureEnabledSelector } from './selectors'

/** By which second factor a withdrawal is confirmed, and whose it is; nothing where none is asked for. */
export const withdrawTfaMethodSelector = createSelector(
  [
    hasFundingTfaForWithdrawsSelector,
    fundingTfaMethodSelector,
    requestSignInTfaOnWithdrawFeatureEnabledSelector,
    mainTfaMethodSelector,
  ],
  (isNeeded, fundingMethod, isSignInRequested, mainMethod) => {
    if (isNeeded && fundingMethod) return [fundingMethod, TfaId.Funds] as const
    return isSignInRequested && mainMethod ? ([mainMethod, TfaId.Main] as const) : undefined
  },
)

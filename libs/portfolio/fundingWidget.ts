import { hasFundingWidgetSelector } from '@veltra/app-shared/flags/featureSelectors'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadAllDepositMethods } from '@veltra/funding/deposits/actions'
import { hasDepositMethodsSelector } from '@veltra/funding/deposits/selectors'
import { fundingStakingButtonsLoadingSelector } from './balances/variants'

/** Whether the user is offered no buttons for funding among the markets. Until that is known, they keep their room. */
export const isFundingWidgetHiddenSelector = (state: RootState) =>
  !isAuthenticatedSelector(state) ||
  !hasFundingWidgetSelector(state) ||
  (getLoading(state, loadAllDepositMethods).isDone && !hasDepositMethodsSelector(state))

export const isFundingWidgetLoading = (state: RootState) =>
  fundingStakingButtonsLoadingSelector(state) || !featureFlagsHaveLoadedSelector(state)

import { fundingWidgetExperimentSelector } from '@veltra/app-shared/flags/featureSelectors'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import {
  hasDepositMethodsSelector,
  isDepositMethodsLoadingSelector,
} from '@veltra/funding/deposits/selectors'
import { isVerificationStatusNotLoadedSelector } from '@veltra/onboarding/verification'
import { hasAccountFailedSelector } from '@veltra/user-account/identity'

const WITHOUT_WIDGET: readonly string[] = ['CONTROL', 'NOT_IN_EXPERIMENT']

/** Whether the user is offered no buttons for funding among the markets. */
export const isFundingWidgetHiddenSelector = (state: RootState) =>
  !isAuthenticatedSelector(state) ||
  WITHOUT_WIDGET.includes(fundingWidgetExperimentSelector(state)) ||
  (!isDepositMethodsLoadingSelector(state) && !hasDepositMethodsSelector(state))

export const isFundingWidgetLoading = (state: RootState) =>
  (isVerificationStatusNotLoadedSelector(state) && !hasAccountFailedSelector(state)) ||
  !featureFlagsHaveLoadedSelector(state)

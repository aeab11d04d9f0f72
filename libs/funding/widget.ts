import { fundingWidgetExperimentSelector } from '@veltra/app-shared/flags/featureSelectors'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState, Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'
import { isVerificationStatusNotLoadedSelector } from '@veltra/onboarding/verification'
import { loadAllDepositMethods } from './actions'

const WITHOUT_WIDGET: readonly string[] = ['CONTROL', 'NOT_IN_EXPERIMENT']

export const isDepositMethodsLoadingSelector = createLoadingSelector(loadAllDepositMethods)
export const hasDepositMethodsSelector: Selector<boolean> = toCome('The ways to deposit', () => true)

/** Whether the user is offered no buttons for funding among the markets. */
export const isFundingWidgetHiddenSelector = (state: RootState) =>
  !isAuthenticatedSelector(state) ||
  WITHOUT_WIDGET.includes(fundingWidgetExperimentSelector(state)) ||
  (!isDepositMethodsLoadingSelector(state) && !hasDepositMethodsSelector(state))

export const isFundingWidgetLoading = (state: RootState) =>
  isVerificationStatusNotLoadedSelector(state) || !featureFlagsHaveLoadedSelector(state)

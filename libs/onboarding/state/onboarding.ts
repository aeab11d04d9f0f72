import { combineReducers } from 'redux'
import type { PersistRecord } from '@veltra/framework/persist'
import { accountCreationReducer, type AccountCreationState } from './accountCreation'
import { kycFlowReducer, type KycFlowState } from './kycFlow'
import { persistedOnboardingReducer, type PersistedOnboardingState } from './persistedOnboarding'
import { tierTableReducer, type TierTableState } from './tierTable'
import { verificationReducer, type VerificationState } from './verification'

export interface OnboardingState {
  readonly account: AccountCreationState & PersistRecord
  readonly tierTable: TierTableState
  readonly verification: VerificationState
  readonly persistedOnboarding: PersistedOnboardingState & PersistRecord
  readonly kycFlow: KycFlowState & PersistRecord
}

declare module '@veltra/framework/state' {
  interface RootState {
    onboarding: OnboardingState
  }
}

export const onboardingReducer = combineReducers({
  account: accountCreationReducer,
  tierTable: tierTableReducer,
  verification: verificationReducer,
  persistedOnboarding: persistedOnboardingReducer,
  kycFlow: kycFlowReducer,
})

import { setAuthenticated } from '@veltra/authentication/authActions'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { isFlag, isOptional, isText } from '@veltra/framework/kinds'
import { persistReducer } from '@veltra/framework/persist'
import * as account from './accountActions'
import * as verification from './verificationActions'

/** What the next start has to know. */
export interface PersistedOnboardingState {
  readonly hasSentVerificationStatus: boolean
  /** When an account was opened here that still waits for its code. */
  readonly accountCreatedDate?: string
  /** The documents of the third tier are being reviewed. */
  readonly verificationPending?: boolean
  readonly verificationPendingDate?: string
  readonly reward_code?: string
  readonly targetVerificationTier?: verification.TargetTier
}

const INITIAL_STATE: PersistedOnboardingState = Object.freeze({ hasSentVerificationStatus: false })

const forgetTarget = ({ targetVerificationTier: _reached, ...rest }: PersistedOnboardingState) => rest
const endReview = ({ verificationPending: _over, ...rest }: PersistedOnboardingState) => rest

export const persistedOnboardingReducerFunction = createReducer(INITIAL_STATE, on => [
  on(account.setAccountCreatedDate, storePayload),
  on(account.setRewardCode, (state, { payload }) => ({ ...state, reward_code: payload.rewardCode })),
  on(account.resetPersistedOnboarding, () => INITIAL_STATE),
  // Nobody may be asked to activate an account that is in use.
  on(account.accountCreationSuccess, ({ accountCreatedDate: _activated, ...rest }) => rest),
  on(verification.setAccountVerificationPendingDate, storePayload),
  on(verification.setAccountVerificationPending, storePayload),
  on(verification.tier3VerificationSuccessful, endReview),
  on(verification.verificationTier3Failed, endReview),
  on(verification.setHasSentVerificationStatus, state => ({ ...state, hasSentVerificationStatus: true })),
  on(verification.setTargetVerificationTier, (state, { payload }) => ({
    ...state,
    targetVerificationTier: payload.tier,
  })),
  on(verification.verificationTier2Complete, forgetTarget),
  on(verification.verificationTier2ExpressFailed, forgetTarget),
  on(setAuthenticated, ({ verificationPendingDate: _date, targetVerificationTier: _tier, ...rest }) => rest),
])

export const persistedOnboardingReducer = persistReducer<PersistedOnboardingState>(
  {
    key: 'persistedOnboardingReducer',
    timeout: 0,
    kinds: {
      accountCreatedDate: isOptional(isText),
      verificationPending: isOptional(isFlag),
      verificationPendingDate: isOptional(isText),
      reward_code: isOptional(isText),
      targetVerificationTier: isOptional(isText),
    },
    whitelist: [
      'hasSentVerificationStatus',
      'accountCreatedDate',
      'verificationPending',
      'verificationPendingDate',
      'reward_code',
      'targetVerificationTier',
    ],
  },
  persistedOnboardingReducerFunction,
)

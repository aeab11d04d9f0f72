import { createAction } from '@veltra/framework/createAction'

// What a stranger tells to open an account.

export const setCountry = createAction('ONBOARDING/ACCOUNT/SET_COUNTRY', (countryCode: string) => ({
  countryCode,
}))
/** Empty for a country that has no regions to choose from. */
export const setRegion = createAction('ONBOARDING/ACCOUNT/SET_REGION', (regionCode: string) => ({
  regionCode,
}))
export const setUserName = createAction('ONBOARDING/ACCOUNT/SET_USER_NAME', (userName: string) => ({
  userName,
}))
/** Never log, store or report it. */
export const setPassword = createAction('ONBOARDING/ACCOUNT/SET_PASSWORD', (password: string) => ({
  password,
}))
export const setEmail = createAction('ONBOARDING/ACCOUNT/SET_EMAIL', (email: string) => ({ email }))
export const setAccountBaselRiskCode = createAction(
  'ONBOARDING/ACCOUNT/BASEL_RISK_CODE',
  (baselRiskCode: string | null) => ({ baselRiskCode }),
)
/** By whom the user was referred. Without a code nobody counts as referring them. */
export const setRewardCode = createAction('ONBOARDING/ACCOUNT/SET_REWARD_CODE', (rewardCode?: string) => ({
  rewardCode,
}))
export const setReferralPlan = createAction(
  'ONBOARDING/ACCOUNT/SET_REFERRAL_PLAN',
  (referralPlan: object | null) => ({ referralPlan }),
)

/** Why no account was opened, in the user's language. */
export interface CreateAccountError {
  readonly message: string
  /** What has to change. */
  readonly field?: 'USERNAME' | 'EMAIL' | 'PASSWORD'
  readonly alternativeUsernames?: readonly string[]
}

export const setError = createAction('ONBOARDING/ACCOUNT/SET_ERROR', (error: CreateAccountError) => ({
  error,
}))
export const clearError = createAction('ONBOARDING/ACCOUNT/CLEAR_ERROR')

/** Forgets what was typed. */
export const resetAccountCreation = createAction('ONBOARDING/ACCOUNT/RESET_ACCOUNT_CREATION')
export const resetPersistedOnboarding = createAction('ONBOARDING/ACCOUNT/RESET_PERSISTED_ONBOARDING')

/** The exchange has opened the account, and waits for the code that it has mailed. */
export const accountCreationSubmitted = createAction('ONBOARDING/ACCOUNT/CREATION_SUBMITTED')
/** Since when an account of this device waits for its code. Without a date none does. */
export const setAccountCreatedDate = createAction(
  'ONBOARDING/ACCOUNT/SET_ACCOUNT_CREATED_DATE',
  (accountCreatedDate?: string) => ({ accountCreatedDate }),
)

/** Carries a code and a password: never log, store or report it. */
export const verifyEmail = createAction(
  'ONBOARDING/ACCOUNT/VERIFY_EMAIL',
  (
    verificationCode: string,
    /** An e-mail address or a user name. */
    userIdentifier: string,
    password: string,
    /** They were typed to open this account, so the exchange knows them. */
    hasEmailAndPasswordCached: boolean,
    /** The session of the fraud-risk telemetry. */
    slid?: string,
  ) => ({ verificationCode, userIdentifier, password, hasEmailAndPasswordCached, slid }),
)
/** A key of the texts. */
export const setVerificationError = createAction(
  'ONBOARDING/ACCOUNT/VERIFY_EMAIL_ERROR',
  (errorKey?: string) => ({ errorKey }),
)
export const setVerificationLoading = createAction(
  'ONBOARDING/ACCOUNT/VERIFY_EMAIL_LOADING',
  (isLoading: boolean) => ({ isLoading }),
)
/** The code was right, which has signed the user in. */
export const accountCreationSuccess = createAction(
  'ONBOARDING/ACCOUNT/CREATION_SUCCESS',
  (csrfAuth: string, fdtId?: string) => ({ csrfAuth, fdtId }),
)

import { loginSuccess, setAuthenticated } from '@veltra/authentication/authActions'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { isOptional, isText } from '@veltra/framework/kinds'
import { persistReducer } from '@veltra/framework/persist'
import { tabStorageService } from '@veltra/framework/storage'
import * as actions from './accountActions'
import { cancelVerification } from './verificationActions'

export interface AccountCreationState {
  readonly country: string | null
  readonly region: string | null
  readonly userName: string | null
  /** Only here, and nowhere on the device. */
  readonly password: string | null
  readonly email: string | null
  /** The account that was opened here is in use: the next user who signs in is new. */
  readonly complete: boolean
  /** How the exchange rates the country; "red" stands for one that it can't serve. */
  readonly baselRiskCode: string | null
  readonly referralPlan: object | null
  readonly error: actions.CreateAccountError | null
  readonly emailVerification: {
    /** A key of the texts. */
    readonly error?: string
    readonly loading: boolean
    readonly success: boolean
  }
}

const INITIAL_STATE: AccountCreationState = Object.freeze({
  country: null,
  region: null,
  userName: null,
  password: null,
  email: null,
  complete: false,
  baselRiskCode: null,
  referralPlan: null,
  error: null,
  emailVerification: { loading: false, success: false },
})

const verify = (
  state: AccountCreationState,
  changes: Partial<AccountCreationState['emailVerification']>,
): AccountCreationState => ({ ...state, emailVerification: { ...state.emailVerification, ...changes } })

const forgetHome = (state: AccountCreationState): AccountCreationState => ({
  ...state,
  country: null,
  region: null,
})

const accountCreationReducerFunction = createReducer(INITIAL_STATE, on => [
  on(actions.setCountry, (state, { payload }) => ({ ...state, country: payload.countryCode })),
  on(actions.setRegion, (state, { payload }) => ({ ...state, region: payload.regionCode })),
  on(actions.setUserName, storePayload),
  on(actions.setPassword, storePayload),
  on(actions.setEmail, storePayload),
  on(actions.setAccountBaselRiskCode, storePayload),
  on(actions.setReferralPlan, storePayload),
  on(actions.setError, storePayload),
  on(actions.clearError, state => ({ ...state, error: null })),
  on(actions.resetAccountCreation, () => INITIAL_STATE),
  on(actions.setVerificationError, (state, { payload }) => verify(state, { error: payload.errorKey })),
  on(actions.setVerificationLoading, (state, { payload }) => verify(state, { loading: payload.isLoading })),
  on(actions.accountCreationSuccess, () => verify({ ...INITIAL_STATE, complete: true }, { success: true })),
  // A visitor's choice says nothing of who has an account and signs in: the exchange knows where they live.
  on(loginSuccess, forgetHome),
  // Who gives up doesn't move.
  on(cancelVerification, forgetHome),
  // An activation that runs while somebody else signs in is abandoned.
  on(setAuthenticated, state => verify(state, { loading: false })),
])

/** What was typed outlives a restart, or a reload of the page, until the account is open. The password doesn't. */
export const accountCreationReducer = persistReducer<AccountCreationState>(
  {
    key: 'accountCreationReducer',
    timeout: 0,
    storage: tabStorageService,
    whitelist: ['email', 'userName', 'country', 'region'],
    kinds: {
      email: isOptional(isText),
      userName: isOptional(isText),
      country: isOptional(isText),
      region: isOptional(isText),
    },
  },
  accountCreationReducerFunction,
)

import type { TfaId } from '@veltra/api/enumerations'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'
import type { AccountPreferences } from '@veltra/api/operations/preferences'
import type { TfaChallenge } from '@veltra/api/operations/secondFactorRecords'
import { loginSuccess, setAuthenticated } from '@veltra/authentication/authActions'
import { createReducer } from '@veltra/framework/createReducer'
import {
  setAccountAvailablePairs,
  setAccountPreferences,
  setAccountProfile,
  setAccountSettings,
  setTfaChallenge,
} from './actions'
import {
  marginEligibilityCases,
  NO_DECLARATION,
  type MarginEligibilityDeclaration,
} from './marginEligibility/cases'

export interface UserAccountState {
  readonly accountSettings?: AccountSettings
  readonly accountProfile?: AccountProfile
  readonly accountPreferences?: AccountPreferences
  /** The ids of the pairs that the account may trade. */
  readonly accountAvailablePairs?: readonly string[]
  /** The user signed in with credentials since the app was started. */
  readonly hasLoggedIn: boolean
  /** What passkeys have to sign, by what it is for. */
  readonly tfaChallenge: Readonly<Partial<Record<TfaId, TfaChallenge>>>
  readonly marginEligibilityDeclaration: MarginEligibilityDeclaration
}

declare module '@veltra/framework/state' {
  interface RootState {
    userAccount: UserAccountState
  }
}

const INITIAL_STATE: UserAccountState = Object.freeze({
  hasLoggedIn: false,
  tfaChallenge: {},
  marginEligibilityDeclaration: NO_DECLARATION,
})

export const userAccountReducer = createReducer(INITIAL_STATE, on => [
  on(setAccountSettings, (state, { payload }) => ({ ...state, accountSettings: payload })),
  on(setAccountProfile, (state, { payload }) => ({ ...state, accountProfile: payload })),
  on(setAccountPreferences, (state, { payload }) => ({
    ...state,
    accountPreferences: { ...state.accountPreferences, ...payload },
  })),
  on(setAccountAvailablePairs, (state, { payload }) => ({ ...state, accountAvailablePairs: payload.pairs })),
  on(setTfaChallenge, (state, { payload: { tfaId, challenge } }) => ({
    ...state,
    tfaChallenge: { ...state.tfaChallenge, [tfaId]: challenge },
  })),
  ...marginEligibilityCases,
  on(loginSuccess, state => ({ ...state, hasLoggedIn: true })),
  on(setAuthenticated, (state, { payload }) => (payload.authenticated ? state : INITIAL_STATE)),
])

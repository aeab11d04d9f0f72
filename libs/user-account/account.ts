import { omitBy } from 'es-toolkit/object'
import { isEqual, isPlainObject } from 'es-toolkit/predicate'
import type { TfaId } from '@veltra/api/enumerations'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'
import type { BaselRiskCode } from '@veltra/api/operations/baselRisk'
import type { AccountPreferences } from '@veltra/api/operations/preferences'
import type { TfaChallenge } from '@veltra/api/operations/secondFactorRecords'
import { loginSuccess, setAuthenticated } from '@veltra/authentication/authActions'
import { sessionStorageService } from '@veltra/authentication/sessionStorageService'
import { createReducer } from '@veltra/framework/createReducer'
import { isOptional, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import * as actions from './actions'
import { getUserHash } from './getUserHash'
import {
  marginEligibilityCases,
  NO_CERTIFICATION,
  NO_DECLARATION,
  type CanadaClientCertification,
  type MarginEligibilityDeclaration,
} from './marginEligibility/cases'
import { withoutPersonalData } from './storedAccount'

export interface UserAccountState {
  /** After a restart without what tells who the user is, until the exchange has answered. */
  readonly accountSettings?: AccountSettings
  /** The exchange has told them since this start. */
  readonly accountSettingsLoaded: boolean
  readonly lastAccountFetch?: Date
  readonly userHash?: string
  /** Stored like the settings. */
  readonly accountProfile?: AccountProfile
  readonly accountProfileLoaded: boolean
  readonly accountProfileUpdateError?: ApiErrorCode
  readonly accountPreferences?: AccountPreferences
  readonly accountPreferencesLoaded: boolean
  /** A preference stands here once for each write of it that is on its way. */
  readonly accountPreferencesBeingSaved: readonly actions.PreferenceKey[]
  /** The ids of the pairs that the account may trade. */
  readonly accountAvailablePairs?: readonly string[]
  /** The user signed in with credentials since the app was started. */
  readonly hasLoggedIn: boolean
  /** What passkeys have to sign, by what it is for. */
  readonly tfaChallenge: Readonly<Partial<Record<TfaId, TfaChallenge>>>
  /** How the exchange rates the region where the user lives. */
  readonly baselRiskCode?: BaselRiskCode
  readonly closureError?: string
  readonly marginEligibilityDeclaration: MarginEligibilityDeclaration
  readonly canadaClientCertification: CanadaClientCertification
}

declare module '@veltra/framework/state' {
  interface RootState {
    userAccount: UserAccountState & PersistRecord
  }
}

export const USER_ACCOUNT_REDUCER_KEY = 'userAccountReducer'

const INITIAL_STATE: UserAccountState = Object.freeze({
  accountSettingsLoaded: false,
  accountProfileLoaded: false,
  accountPreferencesLoaded: false,
  accountPreferencesBeingSaved: [],
  hasLoggedIn: false,
  tfaChallenge: {},
  marginEligibilityDeclaration: NO_DECLARATION,
  canadaClientCertification: NO_CERTIFICATION,
})

/** Preferences are read again after each change; those that stayed the same must not look new. */
const mergePreferences = (known: AccountPreferences = {}, news: AccountPreferences) => {
  const changes = Object.entries(news).filter(
    ([key, value]) => !isEqual(known[key as keyof AccountPreferences], value),
  )
  return { ...known, ...Object.fromEntries(changes) }
}

/** An answer may be older than a write that is on its way. The load after that write tells what holds. */
const withoutOutdated = (
  news: AccountPreferences,
  { accountPreferences, accountPreferencesBeingSaved }: UserAccountState,
): AccountPreferences =>
  omitBy(
    news,
    (_value, key) => accountPreferencesBeingSaved.includes(key) && accountPreferences?.[key] !== undefined,
  )

const keysOf = (preferences: AccountPreferences) => Object.keys(preferences) as actions.PreferenceKey[]

const withoutEach = <Item>(items: readonly Item[], removed: readonly Item[]) =>
  removed.reduce((rest, item) => {
    const index = rest.indexOf(item)
    return rest.filter((_, position) => position !== index)
  }, items)

const reducer = createReducer(INITIAL_STATE, on => [
  on(actions.setAccountSettings, (state, { payload }) => ({
    ...state,
    accountSettings: payload,
    accountSettingsLoaded: true,
    lastAccountFetch: payload && new Date(),
    userHash: payload && getUserHash(payload),
  })),
  on(actions.setAccountProfile, (state, { payload }) => ({
    ...state,
    accountProfile: payload,
    accountProfileLoaded: true,
    accountProfileUpdateError: undefined,
  })),
  on(actions.setAccountProfileUpdateError, (state, { payload }) => ({
    ...state,
    accountProfileUpdateError: payload.error,
  })),
  on(actions.setAccountPreferences, (state, { payload }) => ({
    ...state,
    accountPreferences: mergePreferences(state.accountPreferences, withoutOutdated(payload, state)),
    accountPreferencesLoaded: true,
  })),
  on(actions.keepAccountPreferences, (state, { payload }) => ({
    ...state,
    accountPreferences: mergePreferences(state.accountPreferences, payload),
  })),
  on(actions.updateAccountPreferences, (state, { payload }) => ({
    ...state,
    accountPreferencesBeingSaved: [
      ...state.accountPreferencesBeingSaved,
      ...keysOf(payload.accountPreferences),
    ],
  })),
  on(actions.updateAccountPreferencesSuccess, (state, { payload }) => ({
    ...state,
    accountPreferencesBeingSaved: withoutEach(
      state.accountPreferencesBeingSaved,
      keysOf(payload.accountPreferences),
    ),
  })),
  on(actions.setAccountAvailablePairs, (state, { payload }) => ({
    ...state,
    accountAvailablePairs: payload.pairs,
  })),
  on(actions.setAccountBaselRisk, (state, { payload }) => ({ ...state, baselRiskCode: payload.code })),
  on(actions.setClosureError, (state, { payload }) => ({ ...state, closureError: payload.error })),
  on(actions.setTfaChallenge, (state, { payload: { tfaId, challenge } }) => ({
    ...state,
    tfaChallenge: { ...state.tfaChallenge, [tfaId]: challenge },
  })),
  ...marginEligibilityCases,
  on(loginSuccess, state => ({ ...state, hasLoggedIn: true })),
  on(setAuthenticated, (state, { payload }) => (payload.authenticated ? state : INITIAL_STATE)),
])

/** Lies with the session, so that it can be read with the session alone, and ends with it. */
export const userAccountReducer = persistReducer<UserAccountState>(
  {
    key: USER_ACCOUNT_REDUCER_KEY,
    timeout: 0,
    storage: sessionStorageService,
    whitelist: ['accountSettings', 'accountProfile', 'userHash'],
    kinds: { accountSettings: isPlainObject, accountProfile: isPlainObject, userHash: isOptional(isText) },
    transforms: [withoutPersonalData],
  },
  reducer,
)

import { createSelector } from 'reselect'
import type { TfaId } from '@veltra/api/enumerations'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import { createMigrate, persistReducer, type PersistRecord } from '@veltra/framework/persist'
import { createCachedSelector } from '@veltra/framework/selectors'
import { signOut } from '@veltra/framework/signOut'
import type { RootState } from '@veltra/framework/state'
import { syncStorageService } from '@veltra/framework/storage'
import { loginSuccess } from './authActions'

export const authReducerName = 'zimAuth'

/** The message of the failure when the exchange can't be asked about the stored session. */
export const NO_ANSWER = 'no.answer'

/** Stores the session after a sign-in, encrypted when the user has made up a passcode. */
export const saveSession = createAction('AUTH/SAVE_SESSION', (passcode?: string) => ({ passcode }))

/** Restores the stored session; with a passcode when the user typed one. */
export const loadUserSession = createAction('AUTH/PASSCODE_SKIP_OR_SUBMIT', (passcode?: string) => ({
  passcode,
}))

/** Asks for the data that every screen of a signed-in user needs. */
export const loadRequiredAppStartData = createAction('AUTH/LOAD_REQUIRED_APP_START_DATA')

export const setShowPasscodeScreen = createAction(
  'zimAuth/setShowPasscodeScreen',
  (isShown: boolean) => isShown,
)
export const setRetryBiometrics = createAction('zimAuth/setRetryBiometrics', (isShown: boolean) => isShown)
export const setLoginError = createAction('zimAuth/setLoginError', (message: string | null) => message)
export const setInvalidPasscode = createAction('zimAuth/setInvalidPasscode')
export const setIsAuthLoading = createAction(
  'zimAuth/setIsAuthLoading',
  (isAuthLoading: boolean) => isAuthLoading,
)
export const setHasPasscode = createAction('zimAuth/setHasPasscode', (hasPasscode: boolean) => hasPasscode)

/** A second-factor code that was spent, and on what. The exchange takes each only once. */
export interface UsedTFACode {
  code: string
  action: TfaId
}

export const storeUsedTFACode = createAction('zimAuth/storeUsedTFACode', (used: UsedTFACode) => used)
export const removeUsedTFACode = createAction('zimAuth/removeUsedTFACode', (used: UsedTFACode) => used)

export interface ZimAuthState {
  /** The stored session is encrypted with the user's passcode. */
  readonly hasPasscode: boolean
  /** Whoever signed in last has neither made up a passcode nor gone on without one. */
  readonly isPasscodeOpen: boolean
  /** Wrong ones since the user was in, however often the app was started. */
  readonly passcodeTries: number
  readonly showPasscodeScreen: boolean
  readonly showBiometricsRetryScreen: boolean
  /** Why the stored session could not be read. */
  readonly loginError: string | null
  /** The sign-in state of this start is not settled yet; the navigation waits for it. */
  readonly isAuthLoading: boolean
  readonly usedTFACodes: readonly UsedTFACode[]
}

declare module '@veltra/framework/state' {
  interface RootState {
    zimAuth: ZimAuthState & PersistRecord
  }
}

export const initialState: ZimAuthState = Object.freeze({
  hasPasscode: false,
  isPasscodeOpen: false,
  passcodeTries: 0,
  showPasscodeScreen: false,
  loginError: null,
  isAuthLoading: true,
  showBiometricsRetryScreen: false,
  usedTFACodes: [],
})

const isSameCode = (one: UsedTFACode, other: UsedTFACode) =>
  one.code === other.code && one.action === other.action

const reducer = createReducer<ZimAuthState>(initialState, on => [
  on(setShowPasscodeScreen, (state, { payload }) => ({ ...state, showPasscodeScreen: payload })),
  on(setRetryBiometrics, (state, { payload }) => ({ ...state, showBiometricsRetryScreen: payload })),
  on(setLoginError, (state, { payload }) => ({ ...state, loginError: payload })),
  on(setInvalidPasscode, state => ({ ...state, passcodeTries: state.passcodeTries + 1 })),
  on(setIsAuthLoading, (state, { payload }) => ({ ...state, isAuthLoading: payload })),
  on(setHasPasscode, (state, { payload }) => ({
    ...state,
    hasPasscode: payload,
    isPasscodeOpen: state.isPasscodeOpen && !payload,
  })),
  // A new passcode counts only once it holds.
  on(saveSession, (state, { payload }) => ({
    ...state,
    isPasscodeOpen: state.isPasscodeOpen && !!payload.passcode,
  })),
  // The sign-in stores its session in the clear. Who closes the app before the question for a passcode has none.
  on(loginSuccess, state => ({
    ...state,
    hasPasscode: false,
    isPasscodeOpen: true,
    passcodeTries: 0,
    loginError: null,
  })),
  on(loadRequiredAppStartData, state => ({ ...state, passcodeTries: 0, loginError: null })),
  on(signOut, state => ({ ...state, usedTFACodes: initialState.usedTFACodes, loginError: null })),
  on(storeUsedTFACode, (state, { payload }) => ({
    ...state,
    usedTFACodes: [...state.usedTFACodes, payload],
  })),
  on(removeUsedTFACode, (state, { payload }) => ({
    ...state,
    usedTFACodes: state.usedTFACodes.filter(used => !isSameCode(used, payload)),
  })),
])

/** Earlier versions kept the lock in a record of its own, whose fields may be JSON texts themselves. */
export const readEarlierLock = (): { hasPasscode?: boolean } => {
  try {
    const record = JSON.parse(syncStorageService.getString('persist:LoginReducer') ?? 'null')
    return record?.hasPasscode === undefined ? {} : { hasPasscode: String(record.hasPasscode) === 'true' }
  } catch {
    return {}
  }
}

export const ZIM_AUTH_REDUCER_KEY = 'zimAuthReducer'

export const zimAuthReducer = persistReducer<ZimAuthState>(
  {
    key: ZIM_AUTH_REDUCER_KEY,
    whitelist: ['hasPasscode', 'isPasscodeOpen', 'passcodeTries'],
    version: 1,
    migrate: createMigrate({ 1: state => ({ ...state, ...readEarlierLock() }) as typeof state }),
  },
  reducer,
)

export const hasPasscodeSelector = ({ zimAuth }: RootState) => zimAuth.hasPasscode
export const isPasscodeOpenSelector = ({ zimAuth }: RootState) => zimAuth.isPasscodeOpen
export const passcodeTriesSelector = ({ zimAuth }: RootState) => zimAuth.passcodeTries
export const showPasscodeScreenSelector = ({ zimAuth }: RootState) => zimAuth.showPasscodeScreen
export const showBiometricsRetryScreenSelector = ({ zimAuth }: RootState) => zimAuth.showBiometricsRetryScreen
export const loginErrorSelector = ({ zimAuth }: RootState) => zimAuth.loginError
/** The user is signed in, but the exchange doesn't answer yet. The app is open as for visitors meanwhile. */
export const isAccountAwaitedSelector = ({ zimAuth }: RootState) => zimAuth.loginError === NO_ANSWER
export const isAuthLoadingSelector = ({ zimAuth }: RootState) => zimAuth.isAuthLoading
export const usedTFACodesSelector = ({ zimAuth }: RootState) => zimAuth.usedTFACodes

/** Stays the same list while the codes of this action do. */
export const usedTFACodesByActionSelector = createCachedSelector(
  ({ action }: { action: TfaId }) => action,
  ({ action }) =>
    createSelector([usedTFACodesSelector], (codes): readonly string[] => {
      const ofAction = codes.filter(used => used.action === action).map(({ code }) => code)
      return ofAction.length > 0 ? ofAction : EMPTY_ARRAY
    }),
)

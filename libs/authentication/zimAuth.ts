import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import type { RootState } from '@veltra/framework/state'

/** Restores the stored session; with a passcode when the user typed one. */
export const loadUserSession = createAction('AUTH/PASSCODE_SKIP_OR_SUBMIT', (passcode?: string) => ({
  passcode,
}))

export const setIsAuthLoading = createAction(
  'zimAuth/setIsAuthLoading',
  (isAuthLoading: boolean) => isAuthLoading,
)

/** The question for a passcode is settled for this run of the app: answered, skipped or not asked. */
export const setWasCreatePasscodeScreenShown = createAction(
  'APP/SET_CREATE_PASSCODE_SCREEN_VISIBLE',
  (wasCreatePasscodeScreenShown: boolean) => ({ wasCreatePasscodeScreenShown }),
)

interface ZimAuthState {
  readonly hasPasscode: boolean
  readonly showPasscodeScreen: boolean
  readonly showBiometricsRetryScreen: boolean
  readonly loginError: string | null
  /** The sign-in state of this start is not settled yet; the navigation waits for it. */
  readonly isAuthLoading: boolean
}

declare module '@veltra/framework/state' {
  interface RootState {
    zimAuth: ZimAuthState
  }
}

const INITIAL_STATE: ZimAuthState = Object.freeze({
  hasPasscode: false,
  showPasscodeScreen: false,
  showBiometricsRetryScreen: false,
  loginError: null,
  isAuthLoading: true,
})

export const zimAuthReducer = createReducer(INITIAL_STATE, on => [
  on(setIsAuthLoading, (state, { payload }) => ({ ...state, isAuthLoading: payload })),
])

export const hasPasscodeSelector = (state: RootState) => state.zimAuth.hasPasscode
export const showPasscodeScreenSelector = (state: RootState) => state.zimAuth.showPasscodeScreen
export const showBiometricsRetryScreenSelector = (state: RootState) => state.zimAuth.showBiometricsRetryScreen
export const loginErrorSelector = (state: RootState) => state.zimAuth.loginError
export const isAuthLoadingSelector = (state: RootState) => state.zimAuth.isAuthLoading

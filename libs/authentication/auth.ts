import { filter, type Observable } from 'rxjs'
import { createAction, type Action } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import { ofType } from '@veltra/framework/effects'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import type { RootState } from '@veltra/framework/state'

export const logout = createAction('AUTH/LOGOUT')
export const setAuthenticated = createAction(
  'AUTH/SET_AUTHENTICATED',
  (authenticated: boolean, fdtId?: string) => ({ authenticated, fdtId }),
)
export const setCsrfAuth = createAction('AUTH/SET_CSRF_AUTH', (csrfAuth: string) => ({ csrfAuth }))

/** The signal on which everything done for the user stops. */
export const filterSignOutAction = (action$: Observable<Action>) =>
  action$.pipe(
    ofType(setAuthenticated),
    filter(({ payload }) => !payload.authenticated),
  )

interface AuthState {
  readonly authenticated: boolean
  /** The signed-in state has been decided at least once. */
  readonly checkedAuth: boolean
  readonly csrfAuth?: string
  readonly fdtId?: string
  readonly sessionLastExtended?: number
}

declare module '@veltra/framework/state' {
  interface RootState {
    auth: AuthState & PersistRecord
  }
}

export const AUTH_REDUCER_KEY = 'authReducer'

const INITIAL_STATE: AuthState = Object.freeze({ authenticated: false, checkedAuth: false })

const reducer = createReducer(INITIAL_STATE, on => [
  on(setAuthenticated, (state, { payload }) =>
    payload.authenticated
      ? { ...state, authenticated: true, checkedAuth: true, fdtId: payload.fdtId ?? state.fdtId }
      : {
          ...state,
          authenticated: false,
          checkedAuth: true,
          csrfAuth: undefined,
          fdtId: undefined,
          sessionLastExtended: undefined,
        },
  ),
  on(setCsrfAuth, (state, { payload }) => ({ ...state, csrfAuth: payload.csrfAuth })),
])

export const authReducer = persistReducer<AuthState>(
  { key: AUTH_REDUCER_KEY, whitelist: ['fdtId', 'authenticated', 'sessionLastExtended'] },
  reducer,
)

export const authenticatedSelector = (state: RootState) => state.auth.authenticated
export const csrfAuthSelector = (state: RootState) => state.auth.csrfAuth
export const authRehydratedSelector = (state: RootState) => state.auth._persist?.rehydrated ?? false

/** The app-wide test of being signed in: authenticated, and able to send guarded requests. */
export const isAuthenticatedSelector = (state: RootState) =>
  authenticatedSelector(state) && !!csrfAuthSelector(state)

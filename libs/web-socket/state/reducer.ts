import { setAuthenticated } from '@veltra/authentication/auth'
import { createReducer } from '@veltra/framework/createReducer'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import {
  addWebSocketDebugMessage,
  clearErrors,
  clearWebSocketDebugMessages,
  setAuthToken,
  setEquitiesDataToken,
  setError,
  type LoggedMessage,
} from './actions'

export interface WebSocketState {
  /** By the action that failed. */
  errors: Readonly<Record<string, unknown>>
  /** Opens the private channels. */
  authToken: string | null
  /** Milliseconds since the epoch, as for the other token. */
  authTokenExpires: number | null
  /** Opens the market data that is not public, such as index prices. */
  equitiesDataToken: string | null
  equitiesDataTokenExpires: number | null
  /** What the feeds received and sent while the debug log was on, newest first. */
  messagesLogged: readonly LoggedMessage[]
}

declare module '@veltra/framework/state' {
  interface RootState {
    webSocket: WebSocketState & PersistRecord
  }
}

export const WEBSOCKET_REDUCER_KEY = 'webSocketReducer'

export const INITIAL_STATE: WebSocketState = Object.freeze({
  errors: Object.freeze({}),
  authToken: null,
  authTokenExpires: null,
  equitiesDataToken: null,
  equitiesDataTokenExpires: null,
  messagesLogged: Object.freeze([]),
})

const AUTH_TOKEN_LIFETIME_IN_MS = 15 * 60_000
const EQUITIES_DATA_TOKEN_LIFETIME_IN_MS = 14 * 3_600_000
const MOST_LOGGED_MESSAGES = 5000

const expiryOf = (token: string | null, lifetime: number) => (token ? Date.now() + lifetime : null)

const reducer = createReducer<WebSocketState>(INITIAL_STATE, on => [
  on(setAuthToken, (state, { payload: { authToken } }) => ({
    ...state,
    authToken,
    authTokenExpires: expiryOf(authToken, AUTH_TOKEN_LIFETIME_IN_MS),
  })),
  on(setEquitiesDataToken, (state, { payload: { equitiesDataToken } }) => ({
    ...state,
    equitiesDataToken,
    equitiesDataTokenExpires: expiryOf(equitiesDataToken, EQUITIES_DATA_TOKEN_LIFETIME_IN_MS),
  })),
  on(setError, (state, { payload: { action, error } }) => ({
    ...state,
    errors: { ...state.errors, [action]: error },
  })),
  on(clearErrors, state => ({ ...state, errors: INITIAL_STATE.errors })),
  on(addWebSocketDebugMessage, (state, { payload: { messages } }) => ({
    ...state,
    messagesLogged: [...messages].reverse().concat(state.messagesLogged).slice(0, MOST_LOGGED_MESSAGES),
  })),
  on(clearWebSocketDebugMessages, state => ({ ...state, messagesLogged: INITIAL_STATE.messagesLogged })),
  on(setAuthenticated, (state, { payload }) =>
    payload.authenticated ? state : { ...state, ...INITIAL_STATE },
  ),
])

/** Nothing of it is stored: a token opens the user's orders and balances to whoever can read the device's files. */
export const webSocketReducer = persistReducer<WebSocketState>(
  { key: WEBSOCKET_REDUCER_KEY, timeout: 0, whitelist: [] },
  reducer,
)

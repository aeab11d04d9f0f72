import { setAuthenticated } from '@veltra/authentication/auth'
import { createReducer } from '@veltra/framework/createReducer'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import { cachePurgingStorageService } from '@veltra/framework/storage'
import { setAuthToken, setEquitiesDataToken } from './actions'

/** The tokens that the feeds ask for, with the moments in milliseconds at which they expire. */
export interface WebSocketState {
  /** Opens the private channels. */
  authToken: string | null
  authTokenExpires: number | null
  /** Opens the market data that is not public, such as index prices. */
  equitiesDataToken: string | null
  equitiesDataTokenExpires: number | null
}

declare module '@veltra/framework/state' {
  interface RootState {
    webSocket: WebSocketState & PersistRecord
  }
}

export const WEBSOCKET_REDUCER_KEY = 'webSocketReducer'

export const INITIAL_STATE: WebSocketState = Object.freeze({
  authToken: null,
  authTokenExpires: null,
  equitiesDataToken: null,
  equitiesDataTokenExpires: null,
})

const AUTH_TOKEN_LIFETIME_IN_MS = 15 * 60_000
const EQUITIES_DATA_TOKEN_LIFETIME_IN_MS = 14 * 3_600_000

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
  on(setAuthenticated, (state, { payload }) =>
    payload.authenticated ? state : { ...state, ...INITIAL_STATE },
  ),
])

export const webSocketReducer = persistReducer<WebSocketState>(
  {
    key: WEBSOCKET_REDUCER_KEY,
    whitelist: ['authToken', 'authTokenExpires'],
    storage: cachePurgingStorageService,
  },
  reducer,
)

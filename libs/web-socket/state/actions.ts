import { createAction } from '@veltra/framework/createAction'
import type { WebSocketVersion } from '../WebSocketVersion'

/** A message of the debug log, without the tokens it had. */
export interface LoggedMessage {
  version: WebSocketVersion
  isIncoming: boolean
  message: object
}

/** Without a token the held one is dropped. */
export const setAuthToken = createAction('WEB_SOCKET/SET_AUTH_TOKEN', (authToken?: string | null) => ({
  authToken: authToken ?? null,
}))
export const setEquitiesDataToken = createAction(
  'WEB_SOCKET/SET_EQUITIES_DATA_TOKEN',
  (equitiesDataToken?: string | null) => ({ equitiesDataToken: equitiesDataToken ?? null }),
)

export const setError = createAction('WEB_SOCKET/SET_ERROR', (action: string, error: unknown) => ({
  action,
  error,
}))
export const clearErrors = createAction('WEB_SOCKET/CLEAR_ERRORS')

/** Takes the messages of a moment at once, oldest first: the feeds send hundreds a second. */
export const addWebSocketDebugMessage = createAction(
  'WEB_SOCKET/ADD_DEBUG_MESSAGE',
  (messages: readonly LoggedMessage[]) => ({ messages }),
)
export const clearWebSocketDebugMessages = createAction('WEB_SOCKET/CLEAR_DEBUG_MESSAGES')

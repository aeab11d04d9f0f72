import { CsrfContextId } from '../CsrfContextId'
import type { SessionType } from '../enumerations'
import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('sessions')

interface SignIn {
  username: string
  password: string
  device_name: string
  session_type: SessionType
  /** The second factor's code, and which of the user's methods it is of. */
  tfa?: string
  tfa_id?: string
  user_identifier?: string
}

/** The solution of a proof-of-work challenge. */
interface ProofOfWork {
  'x-pow': string
}

export const deleteAllSessions = operation('deleteAllSessions', 'DELETE /sessions', {
  query: shape<{ include_current?: boolean }>,
})
export const deleteSession = operation('deleteSession', 'DELETE /sessions/{id}')
export const getFuturesApiSession = operation('getFuturesApiSession', 'GET /session/futures')
/** The session of the fraud-risk telemetry; `expires` in Unix seconds. */
export const getSlid = operation('getSlid', 'GET /slid', {
  result: shape<{ slid: string; expires?: number }>,
})
export const getTradeWebSocketsToken = operation('getTradeWebSocketsToken', 'GET /session/trade-websocket', {
  result: shape<{ token: string }>,
})
export const initSession = operation('initSession', 'GET /session', {
  result: shape<{ challenge2?: unknown }>,
})
export const listSessions = operation('listSessions', 'GET /sessions')
export const login = operation('login', 'POST /session', {
  payload: shape<SignIn>,
  headers: shape<ProofOfWork>,
})
export const logout = operation('logout', 'DELETE /session', { headers: shape<ProofOfWork> })
export const sessionActivity = operation('sessionActivity', 'POST /session/activity', {
  csrf: CsrfContextId.SESSIONEXTEND,
})
export const sessionExpiration = operation('sessionExpiration', 'GET /session/expiration')

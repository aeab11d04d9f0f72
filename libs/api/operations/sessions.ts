import { CsrfContextId } from '../CsrfContextId'
import type { SessionType } from '../enumerations'
import type { ProofOfWork } from './accountRecords'
import { operationsOf, outlivesSession, shape } from './operationsOf'

const operation = operationsOf('sessions')
const signInOperation = operationsOf('sessions', outlivesSession)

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

/** Never log or store `key`. */
export interface FuturesSession {
  redirect_url?: string
  expires?: number | string
  key?: string
  iiban?: string
  profile_hash?: string
}

export const deleteAllSessions = signInOperation('deleteAllSessions', 'DELETE /sessions', {
  query: shape<{ include_current?: boolean }>,
})
export const deleteSession = operation('deleteSession', 'DELETE /sessions/{id}')
/** Signs the user in at the futures service; empty when they may not use it. */
export const getFuturesApiSession = operation('getFuturesApiSession', 'GET /session/futures', {
  result: shape<FuturesSession>,
})
/** The session of the fraud-risk telemetry; `expires` in Unix seconds. */
export const getSlid = signInOperation('getSlid', 'GET /slid', {
  result: shape<{ slid: string; expires?: number }>,
})
export const getSlidCacheKeys = getSlid.cacheKeys
export const getTradeWebSocketsToken = operation('getTradeWebSocketsToken', 'GET /session/trade-websocket', {
  result: shape<{ token: string }>,
})
/** Gives the proof-of-work challenge for what is asked of somebody who hasn't signed in. */
export const initSession = signInOperation('initSession', 'GET /session', {
  result: shape<{ challenge2?: string }>,
})
export const listSessions = operation('listSessions', 'GET /sessions')
export const login = signInOperation('login', 'POST /session', {
  payload: shape<SignIn>,
  headers: shape<ProofOfWork>,
})
export const logout = signInOperation('logout', 'DELETE /session', { headers: shape<ProofOfWork> })
/** Keeps the session from running out. */
export const sessionActivity = operation('sessionActivity', 'POST /session/activity', {
  csrf: CsrfContextId.SESSIONEXTEND,
})
export const sessionExpiration = operation('sessionExpiration', 'GET /session/expiration')

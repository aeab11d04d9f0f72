import { convertIAPIErrorToEAPIError } from './convertIAPIErrorToEAPIError'

const SESSION_BLOCKED = 'Risk:Session blocked'
export const CSRF_REFUSED = 'General:Invalid CSRF'

const SESSION_END: ReadonlySet<string | undefined> = new Set([
  'API:Invalid key',
  CSRF_REFUSED,
  'General:No session',
  'General:Invalid session',
  'Session:Invalid session',
  'Session:Session expired',
  'Session:No session',
  SESSION_BLOCKED,
])

const getMessage = (error: unknown) => (error as Partial<Error> | undefined)?.message

/** These take an error as `convertIAPIErrorToEAPIError` gives it. */
export const isSessionBlocked = (error: unknown) => getMessage(error) === SESSION_BLOCKED

export const isErrorFalsySession = (error: unknown) => SESSION_END.has(getMessage(error))

/**
 * Takes any error. The exchange refuses a token, or the value with which one is asked for. The session may well go on, and
 * nothing has changed.
 */
export const isCsrfRefused = (error: unknown) =>
  getMessage(convertIAPIErrorToEAPIError(error)) === CSRF_REFUSED

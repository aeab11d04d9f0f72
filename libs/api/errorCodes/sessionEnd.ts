const SESSION_BLOCKED = 'Risk:Session blocked'

const SESSION_END: ReadonlySet<string | undefined> = new Set([
  'API:Invalid key',
  'General:Invalid CSRF',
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

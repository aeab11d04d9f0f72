import { withTimeout } from 'es-toolkit/promise'
import { convertIAPIErrorToEAPIError, isErrorFalsySession } from '@veltra/api/errorCodes'
import { CSRF_AUTH_HEADER } from '@veltra/api/headers'
import { sessionExpiration } from '@veltra/api/operations/sessions'
import { SessionEnded } from '@veltra/framework/SessionEnded'

/** The message of the failure when the exchange can't be asked about the session. */
export const NO_ANSWER = 'no.answer'

/** Nothing but the logo is shown until then. */
const PATIENCE_IN_MS = 10_000

/** A session that has ended opens all the same: the next request then leads to the screen that says why it is over. */
export const fetchCsrfAuth = async (mark: string) => {
  try {
    const { response } = await withTimeout(() => sessionExpiration(), PATIENCE_IN_MS)
    return response.headers.get(CSRF_AUTH_HEADER)
  } catch (error) {
    if (isErrorFalsySession(convertIAPIErrorToEAPIError(error))) return mark
    throw error instanceof SessionEnded ? error : new Error(NO_ANSWER, { cause: error })
  }
}

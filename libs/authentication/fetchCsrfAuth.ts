import { retry } from 'es-toolkit/function'
import { withTimeout } from 'es-toolkit/promise'
import { convertIAPIErrorToEAPIError, isErrorFalsySession } from '@veltra/api/errorCodes'
import { CSRF_AUTH_HEADER } from '@veltra/api/headers'
import { sessionExpiration } from '@veltra/api/operations/sessions'
import { getRetryAfter } from '@veltra/api/retryAfter'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { NO_ANSWER } from './zimAuth'

/** Nothing but the logo is shown until then. */
const PATIENCE_IN_MS = 10_000

const isAnswer = (error: unknown) =>
  error instanceof SessionEnded || isErrorFalsySession(convertIAPIErrorToEAPIError(error))

/** The start doesn't wait for an exchange that wants to be left alone for a while. */
const wantsPause = (error: unknown) => getRetryAfter(error) > 0

/** One answer that gets lost must not open the app without the account. */
const ask = () =>
  retry(() => sessionExpiration(), {
    retries: 3,
    delay: attempts => 500 * (attempts + 1),
    shouldRetry: error => !isAnswer(error) && !wantsPause(error),
  })

let asking: ReturnType<typeof ask> | undefined

const forget = () => {
  asking = undefined
}

/**
 * An answer that comes later than anybody waits for it is that of the next who asks. So is a refusal, for as long as the
 * exchange wants to be left alone.
 */
const askOnce = () =>
  (asking ??= ask().then(
    answer => {
      forget()
      return answer
    },
    (error: unknown) => {
      setTimeout(forget, getRetryAfter(error))
      throw error
    },
  ))

/** A session that has ended opens all the same: the next request then leads to the screen that says why it is over. */
export const fetchCsrfAuth = async (mark: string) => {
  try {
    const { response } = await withTimeout(askOnce, PATIENCE_IN_MS)
    return response.headers.get(CSRF_AUTH_HEADER)
  } catch (error) {
    if (!isAnswer(error)) throw new Error(NO_ANSWER, { cause: error })
    if (error instanceof SessionEnded) throw error
    return mark
  }
}

import { delay, withTimeout } from 'es-toolkit/promise'
import { convertIAPIErrorToEAPIError, isErrorFalsySession } from '@veltra/api/errorCodes'
import { CSRF_AUTH_HEADER } from '@veltra/api/headers'
import { sessionExpiration } from '@veltra/api/operations/sessions'
import { getRetryAfter } from '@veltra/api/retryAfter'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { NO_ANSWER } from './zimAuth'

/**
 * For how long each try waits for its answer. One answer that gets lost must not open the app without the account, nor keep
 * it closed for long, while an exchange that is merely slow gets its time.
 */
const LONGEST_ANSWERS_IN_MS = [5000, 15_000, 60_000, 60_000]

const isAnswer = (error: unknown) =>
  error instanceof SessionEnded || isErrorFalsySession(convertIAPIErrorToEAPIError(error))

/** The start doesn't wait for an exchange that wants to be left alone for a while. */
const wantsPause = (error: unknown) => getRetryAfter(error) > 0

const ask = async (tries = 0): ReturnType<typeof sessionExpiration> => {
  try {
    return await withTimeout(() => sessionExpiration(), LONGEST_ANSWERS_IN_MS[tries] ?? 0)
  } catch (error) {
    if (isAnswer(error) || wantsPause(error) || tries + 1 === LONGEST_ANSWERS_IN_MS.length) throw error
    await delay(500 * (tries + 1))
    return ask(tries + 1)
  }
}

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

/**
 * A session that has ended opens all the same: the next request then leads to the screen that says why it is over.
 *
 * @param patience in milliseconds; without it the exchange gets all its time
 */
export const fetchCsrfAuth = async (mark: string, patience?: number) => {
  try {
    const { response } = await (patience ? withTimeout(askOnce, patience) : askOnce())
    return response.headers.get(CSRF_AUTH_HEADER)
  } catch (error) {
    if (!isAnswer(error)) throw new Error(NO_ANSWER, { cause: error })
    if (error instanceof SessionEnded) throw error
    return mark
  }
}

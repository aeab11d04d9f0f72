import { defer, firstValueFrom, retry, timer } from 'rxjs'
import { recordError } from '@veltra/app-shared/recordError'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import { runInSession, sessionChange$ } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'

interface Answer<Result> {
  result?: Result
  errors?: readonly unknown[]
}

const GUARD_IN_MS = 60_000
const MOST_RETRIES = 3
const NETWORK_FAILURE = 'Network request failed'
const backoff = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 1000, maxDelay: 8000 })

/** What trying again doesn't help. */
class FinalError extends Error {}

/**
 * A read whose answer is kept for the session, made at most once a minute. It never fails: what went wrong is recorded,
 * except for a lost connection.
 */
export const createCachedRead = <Result, Value>(
  path: string,
  request: () => Promise<Answer<Result>>,
  transform: (result: Result) => Value,
) => {
  let cache: Value | null = null
  let startedAt: number | undefined

  const attempt = async (checkSession: () => void) => {
    checkSession()
    const { result, errors = [] } = await request().catch(error => {
      throw error instanceof Error && error.message === NETWORK_FAILURE
        ? new FinalError(NETWORK_FAILURE)
        : error
    })
    checkSession()
    cache = result ? transform(result) : null
    if (!result || errors.length > 0) throw new FinalError(`${path} returned no data`)
  }

  const delay = (error: unknown, retryNumber: number) => {
    if (error instanceof FinalError || error instanceof SessionEnded) throw error
    return timer(backoff(retryNumber) * (0.75 + Math.random() / 2))
  }

  sessionChange$.subscribe(() => {
    cache = null
    startedAt = undefined
  })

  return {
    get: () => cache,
    async fetch() {
      if (startedAt !== undefined && Date.now() < startedAt + GUARD_IN_MS) return
      startedAt = Date.now()
      try {
        await runInSession(checkSession =>
          firstValueFrom(defer(() => attempt(checkSession)).pipe(retry({ count: MOST_RETRIES, delay }))),
        )
      } catch (error) {
        if (!(error instanceof Error) || error.message !== NETWORK_FAILURE) recordError(error)
      }
    },
  }
}

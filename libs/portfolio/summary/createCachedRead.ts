import { defer, firstValueFrom, retry, timer } from 'rxjs'
import { recordError } from '@veltra/app-shared/recordError'
import { createExponentialBackoffRetryTimer, respectPause } from '@veltra/framework/retryTimer'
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
  let last: { startedAt: number; isDone: Promise<boolean> } | undefined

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
    return timer(respectPause(backoff(retryNumber) * (0.75 + Math.random() / 2), error))
  }

  const read = async () => {
    try {
      await runInSession(checkSession =>
        firstValueFrom(defer(() => attempt(checkSession)).pipe(retry({ count: MOST_RETRIES, delay }))),
      )
    } catch (error) {
      if (error instanceof SessionEnded) return false
      if (!(error instanceof Error) || error.message !== NETWORK_FAILURE) recordError(error)
    }
    return true
  }

  sessionChange$.subscribe(() => {
    cache = null
    last = undefined
  })

  return {
    get: () => cache,
    /** Whether the read has come to an end, be it a good one; false when the session has ended before. */
    fetch() {
      if (!last || Date.now() >= last.startedAt + GUARD_IN_MS)
        last = { startedAt: Date.now(), isDone: read() }
      return last.isDone
    },
  }
}

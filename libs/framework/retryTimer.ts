interface BackoffOptions {
  base: number
  startingDelay: number
  maxDelay: number
}

/** Longer timers end at once. */
export const LONGEST_TIMER_IN_MS = 2 ** 31 - 1

let readPause = (_error: unknown) => 0

/** How long whoever has failed was told to wait stands in the answer, which the api package can read. */
export const setPauseReader = (read: typeof readPause) => {
  readPause = read
}

/** The delay before a retry, or as much more as the other side wants. */
export const respectPause = (delayInMs: number, error: unknown) =>
  Math.min(Math.max(delayInMs, readPause(error)), LONGEST_TIMER_IN_MS)

/** The delay before each retry, counted from 1: `startingDelay`, then `base` times the one before, up to `maxDelay`. */
export const createExponentialBackoffRetryTimer =
  ({ base, startingDelay, maxDelay }: BackoffOptions) =>
  (retryNumber: number) =>
    Math.min(maxDelay, startingDelay * base ** (retryNumber - 1))

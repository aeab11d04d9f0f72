interface BackoffOptions {
  base: number
  startingDelay: number
  maxDelay: number
}

/** The delay before each retry, counted from 1: `startingDelay`, then `base` times the one before, up to `maxDelay`. */
export const createExponentialBackoffRetryTimer =
  ({ base, startingDelay, maxDelay }: BackoffOptions) =>
  (retryNumber: number) =>
    Math.min(maxDelay, startingDelay * base ** (retryNumber - 1))

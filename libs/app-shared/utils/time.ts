import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'

/** Durations, all in milliseconds: `minutes(2)`. */
export const milliseconds = (count: number) => count
export const seconds = (count: number) => count * 1000
export const minutes = (count: number) => seconds(count * 60)
export const hours = (count: number) => minutes(count * 60)

/** Seconds since the epoch, with their fraction. */
export const nowUnix = () => Date.now() / 1000

/** "2024-05-01". */
export const getUtcDate = () => new Date().toISOString().slice(0, 10)

export const delay = (duration: number) => new Promise<void>(resolve => setTimeout(resolve, duration))

interface BackoffOptions {
  base: number
  /** Counts from 1. */
  retryCount: number
  startingDelay: number
  maxDelay: number
}

export const getExponentialBackoff = ({ retryCount, ...options }: BackoffOptions) =>
  createExponentialBackoffRetryTimer(options)(retryCount)

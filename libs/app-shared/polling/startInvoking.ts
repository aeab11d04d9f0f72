import { recordError } from '../recordError'
import { getPollingInterval } from './getPollingInterval'

/** The timer of each poller's next run. */
const timers = new Map<string, ReturnType<typeof setTimeout>>()

export const stopInvoking = (key: string) => {
  clearTimeout(timers.get(key))
  timers.delete(key)
}

/**
 * Runs the work again and again, the first time after one interval, each time an interval after the last run has ended.
 * A key names one poller: a new start ends the one before. Work that fails isn't run again.
 */
export const startInvoking = (key: string, work: () => unknown, interval?: number | null) => {
  const delay = interval ?? getPollingInterval()
  const schedule = () => {
    const timer = setTimeout(async () => {
      try {
        await work()
        // Somebody may have stopped the poller, or started another, while the work was going on.
        if (timers.get(key) === timer) schedule()
      } catch (error) {
        recordError(error)
      }
    }, delay)
    timers.set(key, timer)
  }
  stopInvoking(key)
  schedule()
  return { stop: () => stopInvoking(key) }
}

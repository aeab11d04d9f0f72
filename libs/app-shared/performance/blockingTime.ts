import { isMeasuring } from './settings'

/** Users notice when the app takes longer than that to react. */
const NOTICEABLE_IN_MS = 50
const WINDOW_IN_MS = 5_000

const canObserve = () =>
  isMeasuring &&
  typeof PerformanceObserver !== 'undefined' &&
  PerformanceObserver.supportedEntryTypes.includes('longtask')

let finish: (() => void) | undefined

/** Records for how much of the next seconds the app could not react. The next call ends the one before. */
export const startBlockingTime = (name: string) => {
  finish?.()
  if (!canObserve()) return

  const start = performance.now()
  let duration = 0
  const observer = new PerformanceObserver(list =>
    list.getEntries().forEach(task => (duration += Math.max(0, task.duration - NOTICEABLE_IN_MS))),
  )
  observer.observe({ type: 'longtask' })
  finish = () => {
    finish = undefined
    clearTimeout(timer)
    observer.disconnect()
    performance.measure(name, { start, duration })
  }
  const timer = setTimeout(finish, WINDOW_IN_MS)
}

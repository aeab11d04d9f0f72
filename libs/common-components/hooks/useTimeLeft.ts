import { intervalToDuration } from 'date-fns'
import { useEffect, useState } from 'react'
import { useDeltaInterval } from './useDeltaInterval'

const UNITS = { years: 0, months: 0, days: 0, hours: 0, minutes: 0, seconds: 0 }

/** Nothing is known without a timestamp, and nothing is left of one that has passed. */
export interface TimeLeft {
  readonly timestamp?: number
  readonly isExpired?: boolean
  /** Whole units from now to the timestamp. */
  readonly duration?: Readonly<typeof UNITS>
  readonly totalSeconds?: number
  readonly totalMinutes?: number
}

const calculateTimeLeft = (timestamp?: number): TimeLeft => {
  if (!timestamp) return {}
  const now = Date.now()
  const totalSeconds = (timestamp - now) / 1000
  if (totalSeconds <= 0) return { timestamp, isExpired: true }
  return {
    timestamp,
    isExpired: false,
    duration: { ...UNITS, ...intervalToDuration({ start: now, end: timestamp }) },
    totalSeconds,
    totalMinutes: totalSeconds / 60,
  }
}

/** The nearer the end, the more often it is worth a look. */
const getOptimizedInterval = (totalSeconds: number) =>
  totalSeconds <= 70 ? 1000 : totalSeconds <= 600 ? 10_000 : 60_000

/** Counts down to a moment, given in milliseconds since the epoch, and calls back once when it passes. */
export const useTimeLeft = ({
  timestamp,
  interval = 'optimized',
  onExpiry,
}: {
  timestamp?: number
  /** Between two looks at the clock, in milliseconds. */
  interval?: number | 'optimized'
  onExpiry?: () => void
}) => {
  const [initialState] = useState(() => calculateTimeLeft(timestamp))
  const { state, startTimer, updateState } = useDeltaInterval(
    initialState,
    (_initial, current) => {
      const next = calculateTimeLeft(timestamp)
      if (next.isExpired && current.isExpired === false) onExpiry?.()
      return next
    },
    ({ isExpired, totalSeconds = 0 }) => {
      if (isExpired !== false) return undefined
      return interval === 'optimized' ? getOptimizedInterval(totalSeconds) : interval
    },
  )

  useEffect(() => {
    if (!timestamp) return
    updateState()
    return startTimer()
  }, [timestamp, updateState, startTimer])

  return state
}

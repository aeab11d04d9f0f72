/*
 * Passes the unlock date through toDeviceTime to the countdown, and words what is left of it. The
 * countdown's result in turn sets the interval for its next looks at the clock.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { toDeviceTime } from '@veltra/api/exchangeTime'
import { formatDuration } from '@veltra/app-shared/formatting/formatDuration'
import { useTimeLeft } from './useTimeLeft'
import { useUnlockDate } from './useUnlockDate'

/** Counts down to the end of the lock against changes of the account's settings. */
export const useUnlockTimeLeft = (onExpiry?: () => void) => {
  const { i18n } = useTranslation()
  const { unlockDate } = useUnlockDate()
  const [interval, setInterval] = useState(1000)
  const timestamp = unlockDate ? toDeviceTime(unlockDate.getTime()) : undefined
  const { duration, isExpired } = useTimeLeft({ timestamp, interval, onExpiry })

  // Who reads of days doesn't see seconds pass.
  const isLastDay = !duration?.days
  const nextInterval = isLastDay ? 1000 : 60_000
  // Setting state during a render makes React render again at once, and the comparison keeps that
  // from looping. With 2 days left, 1000 becomes 60000; at 0 days, or without a duration, it
  // returns to 1000.
  if (nextInterval !== interval) setInterval(nextInterval)

  const formattedUnlockTimeLeft = duration
    ? formatDuration(duration, {
        maxPrecision: isLastDay ? 'seconds' : 'minutes',
        maxUnits: 2,
        useCeiling: false,
        language: i18n.resolvedLanguage,
      })
    : ''
  return { formattedUnlockTimeLeft, isExpired }
}

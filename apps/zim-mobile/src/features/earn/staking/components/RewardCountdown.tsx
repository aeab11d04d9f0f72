import { memo } from 'react'
import { toDeviceTime } from '@veltra/api/exchangeTime'
import { useTimeLeft } from '@veltra/common-components/hooks/useTimeLeft'
import { Text } from '@veltra/design/text'

const SECOND = 1000

/** "25:01:09" for a little more than a day; nothing is left of what has passed. */
export const millisecondsToHHMMSS = (milliseconds: number) => {
  const seconds = Math.max(0, Math.round(milliseconds / SECOND))
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
    .map(part => String(part).padStart(2, '0'))
    .join(':')
}

/** Counts down to the payout. */
export const RewardCountdown = memo(({ nextPayoutDateMs }: { nextPayoutDateMs: number }) => {
  const { totalSeconds = 0 } = useTimeLeft({ timestamp: toDeviceTime(nextPayoutDateMs), interval: SECOND })
  return (
    <Text type="heading1" tone="positive" textAlign="center" accessibilityRole="timer" aria-level={undefined}>
      {millisecondsToHHMMSS(totalSeconds * SECOND)}
    </Text>
  )
})

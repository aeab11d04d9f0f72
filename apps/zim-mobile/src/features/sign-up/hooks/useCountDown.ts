import { useEffect } from 'react'
import { useTimeLeft } from '@veltra/common-components/hooks/useTimeLeft'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

export interface CountDownOptions {
  expirationDate?: Date
  /** Called once, also when the moment has passed before. */
  onExpired?: () => void
}

const pad = (number: number) => String(number).padStart(2, '0')

/** "1:59:07" */
const toClock = (seconds: number) => {
  const hours = Math.floor(seconds / 3600)
  const minutes = Math.floor(seconds / 60) % 60
  return `${hours ? `${hours}:${pad(minutes)}` : minutes}:${pad(seconds % 60)}`
}

/** The time that is left until a moment, second by second. */
export const useCountDown = ({ expirationDate, onExpired }: CountDownOptions) => {
  const { isExpired: expired = false, totalSeconds = 0 } = useTimeLeft({
    timestamp: expirationDate?.getTime(),
    interval: 1000,
  })
  const callBack = useEffectEvent(() => onExpired?.())
  useEffect(() => {
    if (expired) callBack()
  }, [expired])
  return { countDownText: expirationDate ? toClock(Math.ceil(totalSeconds)) : '', expired }
}

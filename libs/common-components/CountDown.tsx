import { useEffect } from 'react'
import { Text, type TextProps } from '@veltra/design/text'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useTimeLeft } from './hooks/useTimeLeft'

export type CountDownProps = Omit<TextProps, 'children'> & {
  expirationTimestampInMs: number
  onExpired: () => void
}

const toClock = (seconds: number) => `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`

/** Minutes and seconds until a moment. Calls back once when it has come, or has passed before. */
export const CountDown = ({ expirationTimestampInMs, onExpired, ...props }: CountDownProps) => {
  const { isExpired, totalSeconds = 0 } = useTimeLeft({ timestamp: expirationTimestampInMs, interval: 1000 })
  const callBack = useEffectEvent(onExpired)
  useEffect(() => {
    if (isExpired) callBack()
  }, [isExpired])
  return <Text {...props}>{toClock(Math.ceil(totalSeconds))}</Text>
}

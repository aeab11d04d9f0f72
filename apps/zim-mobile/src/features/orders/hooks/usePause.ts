import { useState } from 'react'
import { useTimeLeft } from '@veltra/common-components/hooks/useTimeLeft'

/** Until who trades without confirmations may send the next order. */
const PAUSE_IN_MS = 4000

/** An order goes out without a prompt, so that nothing but a pause keeps a second press away. */
export const usePause = () => {
  const [end, setEnd] = useState<number>()
  const { totalSeconds = 0 } = useTimeLeft({ timestamp: end, interval: 1000 })
  return { secondsLeft: Math.ceil(totalSeconds), beginPause: () => setEnd(Date.now() + PAUSE_IN_MS) }
}

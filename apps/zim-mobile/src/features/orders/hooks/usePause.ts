import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useTimeLeft } from '@veltra/common-components/hooks/useTimeLeft'

/** Until who trades without confirmations may send the next order. */
const PAUSE_IN_MS = 4000

/** An order goes out without a prompt, so that nothing but a pause keeps a second press away. */
export const usePause = () => {
  const { t } = useTranslation()
  const [end, setEnd] = useState<number>()
  const { totalSeconds = 0 } = useTimeLeft({ timestamp: end, interval: 1000 })
  const secondsLeft = Math.ceil(totalSeconds)
  return {
    /** Stands on the button for as long as it lasts. */
    pauseText:
      secondsLeft > 0
        ? t('CreateTrade.waitFor', { timeLeft: String(secondsLeft), count: secondsLeft })
        : undefined,
    beginPause: () => setEnd(Date.now() + PAUSE_IN_MS),
  }
}

import { useEffect } from 'react'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useStepUpToken } from '../StepUpTokenProvider'
import type { StepUpToken } from './stepUpToken'

const used = new WeakSet<StepUpToken>()

export interface StepUpReturn {
  /** Asks the app to confirm who the user is, and to come back with `stepUpTokenParams`. */
  onPressOpenStepUp: () => void
  stepUpTokenParams?: StepUpToken
}

interface WithStepUp extends StepUpReturn {
  /** An account without second factors has nothing to confirm with. */
  isExempt?: boolean
  run: (stepUp?: StepUpToken) => void
}

/**
 * Gives the press that runs a change once the user has confirmed who they are. Who has to do so first needs no second press
 * afterwards. Each token goes on like this once, even on a screen that is mounted anew: two runs would make two passkeys.
 */
export const useWithStepUp = ({ isExempt, run, onPressOpenStepUp, stepUpTokenParams }: WithStepUp) => {
  const { getStepUpToken } = useStepUpToken()
  const goOn = useEffectEvent(run)
  useEffect(() => {
    if (!stepUpTokenParams || used.has(stepUpTokenParams)) return
    used.add(stepUpTokenParams)
    goOn(stepUpTokenParams)
  }, [stepUpTokenParams])

  return () => {
    if (isExempt) return run()
    const stepUp = getStepUpToken()
    if (stepUp) run(stepUp)
    else onPressOpenStepUp()
  }
}

import { useEffect, useEffectEvent } from 'react'
import type { StepUpToken } from './stepUpToken'

const used = new WeakSet<StepUpToken>()

/**
 * Goes on with what the user had begun before they had to confirm who they are. Each token does so once, even if the screen
 * is mounted anew: two runs would make two passkeys.
 */
export const useStepUpReturn = (
  stepUpTokenParams: StepUpToken | undefined,
  goOn: (stepUp: StepUpToken) => void,
) => {
  const run = useEffectEvent(goOn)
  useEffect(() => {
    if (!stepUpTokenParams || used.has(stepUpTokenParams)) return
    used.add(stepUpTokenParams)
    run(stepUpTokenParams)
  }, [stepUpTokenParams])
}

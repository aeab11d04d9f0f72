import { useEffect, type EffectCallback } from 'react'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Runs when the component first shows; what the effect returns runs when it goes. */
export const useEffectOnce = (effect: EffectCallback) => {
  const run = useEffectEvent(effect)
  useEffect(() => run(), [])
}

import { useEffect, useEffectEvent, type EffectCallback } from 'react'

/** Runs when the component first shows; what the effect returns runs when it goes. */
export const useEffectOnce = (effect: EffectCallback) => {
  const run = useEffectEvent(effect)
  useEffect(() => run(), [])
}

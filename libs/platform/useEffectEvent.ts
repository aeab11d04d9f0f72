import { useCallback, useInsertionEffect, useRef } from 'react'

/**
 * A function for effects that always sees the values of the last render, and never makes an effect run again.
 * React 19.2 has one too, but within `memo` and `forwardRef` that keeps the values of the first render.
 */
export const useEffectEvent = <Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
): ((...args: Args) => Result) => {
  const latest = useRef(callback)
  useInsertionEffect(() => {
    latest.current = callback
  })
  return useCallback((...args) => latest.current(...args), [])
}

import { useEffect, useState } from 'react'
import { useStore } from 'react-redux'
import type { RootState, Selector } from '@veltra/framework/state'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** A record of plain values as it is every so often. What changes in between draws nothing anew. */
export const useRegularSelector = <Value extends object>(select: Selector<Value>, everyMs: number) => {
  const { getState } = useStore<RootState>()
  const [value, setValue] = useState(() => select(getState()))
  const read = useEffectEvent(() => {
    const next = select(getState())
    if (JSON.stringify(next) !== JSON.stringify(value)) setValue(next)
  })
  useEffect(() => {
    const timer = setInterval(() => read(), everyMs)
    return () => clearInterval(timer)
  }, [everyMs])
  return value
}

import { useState } from 'react'
import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'

/** The value that held when the component first rendered, however the state changes afterwards. */
export const useSelectorSnapshot = <Result, Params extends unknown[]>(
  selector: (state: RootState, ...params: Params) => Result,
  ...params: Params
) => {
  const store = useStore<RootState>()
  const [value] = useState(() => selector(store.getState(), ...params))
  return value
}

import { useIsFocused } from '@react-navigation/native'
import { useState, useSyncExternalStore } from 'react'
import { useStore } from 'react-redux'
import type { RootState, Selector } from '@veltra/framework/state'

type IsEqual<Result> = (previous: Result, next: Result) => boolean

const createReader = <Result>({ getState }: { getState: () => RootState }) => {
  let last: { result: Result } | undefined

  return (selector: Selector<Result>, isEqual: IsEqual<Result>, isFocused: boolean) => {
    if (last && !isFocused) return last.result
    const result = selector(getState())
    if (!last || !isEqual(last.result, result)) last = { result }
    return last.result
  }
}

const subscribeToNothing = () => () => undefined

/** The selected value. While another screen is in front it stays as it was, and nothing is selected. */
export const useSelectorWhenFocused = <Result>(
  selector: Selector<Result>,
  isEqual: IsEqual<Result> = Object.is,
) => {
  const store = useStore<RootState>()
  const isFocused = useIsFocused()
  const [read] = useState(() => createReader<Result>(store))
  return useSyncExternalStore(isFocused ? store.subscribe : subscribeToNothing, () =>
    read(selector, isEqual, isFocused),
  )
}

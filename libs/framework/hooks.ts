import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState, useSyncExternalStore } from 'react'
import { useSelector } from 'react-redux'
import type { Observable } from 'rxjs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { getSession, subscribeToSession } from './session'
import type { ParameterizedSelector, RootState } from './state'

/** The selector's result for these parameters; the caller renders again only when that result changes. */
export const useParameterizedSelector = <Params, Result>(
  selector: ParameterizedSelector<Params, Result>,
  params: Params,
) => useSelector((state: RootState) => selector(state, params))

/** Another number for each session: a new user may be there before anything has been drawn without one. */
export const useSession = () => useSyncExternalStore(subscribeToSession, getSession)

interface FocusOptions<Value> {
  initialValue?: Value
  disabled?: boolean
  /** Without focus, too. */
  always?: boolean
}

/**
 * The latest value of a stream, subscribed only while the screen is focused. Without focus the last value stays, but not
 * beyond a sign-in or sign-out. The first one comes without it, too: a link may open a panel above a screen that is still
 * to fill. The stream is made anew when one of `dependencies` changes.
 */
export const useFocusObservable = <Value>(
  createStream: () => Observable<Value>,
  dependencies: readonly unknown[] = [],
  { initialValue, disabled = false, always = false }: FocusOptions<Value> = {},
): [Value | undefined] => {
  const session = useSession()
  const [latest, setLatest] = useState({ session, value: initialValue })
  const isMissing = latest.session === session && latest.value === initialValue
  const isFocused = useIsFocused()
  const isActive = (isFocused || always || isMissing) && !disabled
  const keep = (value: Value) =>
    setLatest(last => (last.session === session && Object.is(last.value, value) ? last : { session, value }))
  const subscribe = useEffectEvent(() => createStream().subscribe(keep))

  useEffect(() => {
    if (!isActive) return
    const subscription = subscribe()
    return () => subscription.unsubscribe()
    // The caller names what the stream depends on.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [isActive, session, ...dependencies])

  return [latest.session === session ? latest.value : initialValue]
}

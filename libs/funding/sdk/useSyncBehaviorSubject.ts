import { isEqual } from 'es-toolkit/predicate'
import { useCallback, useRef, useSyncExternalStore } from 'react'
import type { Unsubscribable } from 'rxjs'

/** What holds a value and tells of its changes, as a `BehaviorSubject` does. */
interface Holder<Value> {
  readonly value: Value
  subscribe: (onChange: () => void) => Unsubscribable
}

/** A part of what the subject holds. The caller renders again only when the content of that part changes. */
export const useSyncBehaviorSubject = <Value, Part = Value>(
  subject: Holder<Value>,
  select: (value: Value) => Part = value => value as unknown as Part,
): Part => {
  const last = useRef<{ part: Part }>(undefined)
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscription = subject.subscribe(onChange)
      return () => subscription.unsubscribe()
    },
    [subject],
  )
  return useSyncExternalStore(subscribe, () => {
    const part = select(subject.value)
    if (!last.current || !isEqual(last.current.part, part)) last.current = { part }
    return last.current.part
  })
}

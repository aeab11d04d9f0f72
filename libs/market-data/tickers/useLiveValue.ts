import { map, type Observable } from 'rxjs'
import { useFocusObservable } from '@veltra/framework/hooks'

interface LiveValue<Value> {
  /** What the value belongs to. */
  key: unknown
  createStream: () => Observable<Value>
  /** What is known before the stream delivers. */
  read: () => Value
  enabled: boolean
  /** Without focus, too. */
  always?: boolean
}

/**
 * The latest value of a stream while the screen is focused. A row that a list uses again for another market shows that
 * market's value from its first render on, never the old one's.
 */
export const useLiveValue = <Value>({
  key,
  createStream,
  read,
  enabled,
  always,
}: LiveValue<Value>): Value => {
  // Compiled, it would read what is known once and for all, and give a price from long ago when it is enabled again.
  'use no memo'
  const [latest] = useFocusObservable(() => createStream().pipe(map(value => ({ key, value }))), [key], {
    disabled: !enabled,
    always,
  })
  return latest && latest.key === key ? latest.value : read()
}

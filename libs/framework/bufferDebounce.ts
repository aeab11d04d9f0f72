import { debounceTime, defer, map, tap, type Observable, type SchedulerLike } from 'rxjs'

/** Collects values until none has come for this many milliseconds, and gives them as one list. */
export const bufferDebounce =
  <Value>(quietTime: number, scheduler?: SchedulerLike) =>
  (source$: Observable<Value>): Observable<readonly Value[]> =>
    defer(() => {
      let collected: Value[] = []
      return source$.pipe(
        tap(value => void collected.push(value)),
        debounceTime(quietTime, scheduler),
        map(() => {
          const values = collected
          collected = []
          return values
        }),
      )
    })

import { interval, Observable, share, type MonoTypeOperatorFunction } from 'rxjs'

/** As often as a price can be read. */
const BEAT_IN_MS = 250

/** One for all texts: written together, they cost the phone one layout. */
const beat$ = interval(BEAT_IN_MS).pipe(share())

/** Lets the first value through at once, and of all that follow the latest at each beat. */
export const calmly =
  <Value>(): MonoTypeOperatorFunction<Value | undefined> =>
  value$ =>
    new Observable(subscriber => {
      let shown: Value | undefined
      let next: Value | undefined
      let hasShown = false
      const show = () => {
        if (hasShown && next === shown) return
        hasShown = true
        shown = next
        subscriber.next(next)
      }
      subscriber.add(beat$.subscribe(() => hasShown && show()))
      subscriber.add(
        value$.subscribe({
          next: value => {
            next = value
            if (shown === undefined) show()
          },
          error: error => subscriber.error(error),
          complete: () => {
            show()
            subscriber.complete()
          },
        }),
      )
    })

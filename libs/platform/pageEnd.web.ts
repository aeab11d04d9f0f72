import { filter, fromEvent, share, type Observable } from 'rxjs'

/**
 * The page goes. Its requests end as if the connection were lost, and nobody sees what it makes of that. One event tells all
 * who listen, as such an end may come between two.
 */
export const pageEnd$: Observable<unknown> = fromEvent<PageTransitionEvent>(window, 'pagehide').pipe(
  filter(({ persisted }) => !persisted),
  share(),
)

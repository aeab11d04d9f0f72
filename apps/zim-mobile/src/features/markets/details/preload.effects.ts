import { catchError, defer, EMPTY, ignoreElements } from 'rxjs'
import type { Effect } from '@veltra/framework/effects'
import { whenIdle } from '@veltra/platform/whenIdle'

/** Has the code of the screen there before the first market is opened. Without a connection it comes then. */
export const preloadMarketDetails$: Effect = () =>
  defer(async () => {
    await whenIdle()
    await import('./screens/MarketDetails')
  }).pipe(
    ignoreElements(),
    catchError(() => EMPTY),
  )

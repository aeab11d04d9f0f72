import { distinctUntilChanged, filter, ignoreElements, map, tap } from 'rxjs'
import type { Effect } from '@veltra/framework/effects'
import { validEquitiesWebSocketDataTokenSelector } from '@veltra/web-socket/state/selectors'
import { tickersService } from './service'

/** Hands each new market data token to the tickers. */
export const tickersServiceEquityToken$: Effect = (_action$, state$) =>
  state$.pipe(
    map(validEquitiesWebSocketDataTokenSelector),
    distinctUntilChanged(),
    filter(token => token !== undefined),
    tap(token => tickersService.setEquityToken(token)),
    ignoreElements(),
  )

export const tickersEffects: readonly Effect[] = [tickersServiceEquityToken$]

import { catchError, EMPTY, filter, from, map, switchMap } from 'rxjs'
import { signalTickersInitialized } from '@veltra/api/apiSlice'
import { ofType, type Effect } from '@veltra/framework/effects'
import { setFuturesTickersReady } from '@veltra/futures/slice/actions'
import * as filters from '@veltra/market-data/homeFilters/actions'
import { tickersService } from '@veltra/market-data/tickers/service'

type Tickers = Pick<
  typeof tickersService,
  'fetchAndCacheTickersForPairs' | 'fetchFuturesTickers' | 'hasAllPairs'
>

/** Only markets in sight have live prices. Who sorts a list gets it by those of now for all others, too. */
export const createFreshOrderEffects = (tickers: Tickers): readonly Effect[] => [
  action$ =>
    action$.pipe(
      ofType(
        filters.setSpotMarginSortBy.type,
        filters.setSpotMarginSortByDirection.type,
        filters.setFavoritesSortBy.type,
        filters.setFavoritesSortByDirection.type,
      ),
      // Without new prices the list stays as it is.
      switchMap(() => from(tickers.fetchAndCacheTickersForPairs()).pipe(catchError(() => EMPTY))),
      filter(() => tickers.hasAllPairs),
      map(() => signalTickersInitialized()),
    ),
  action$ =>
    action$.pipe(
      ofType(filters.setFuturesSortBy.type, filters.setFuturesSortByDirection.type),
      switchMap(() => tickers.fetchFuturesTickers()),
      filter(Boolean),
      map(() => setFuturesTickersReady()),
    ),
]

export const freshOrderEffects = createFreshOrderEffects(tickersService)

import { catchError, EMPTY, filter, from, map, switchMap } from 'rxjs'
import { signalTickersInitialized, tickersHasBeenInitialized } from '@veltra/api/apiSlice'
import { ofType, type Effect } from '@veltra/framework/effects'
import { setFuturesTickersReady } from '@veltra/futures/slice/actions'
import * as filters from '@veltra/market-data/homeFilters/actions'
import { loadTickers } from '@veltra/market-data/tickers/actions'
import { tickersService } from '@veltra/market-data/tickers/service'

type Tickers = Pick<
  typeof tickersService,
  'fetchAndCacheTickersForPairs' | 'fetchFuturesTickers' | 'hasAllPairs'
>

/** Only markets in sight have live prices. Who sorts a list gets it by those of now for all others, too. */
export const createFreshOrderEffects = (tickers: Tickers): readonly Effect[] => [
  (action$, state$) =>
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
      // The first prices belong to the start, which also has balances valued by them.
      map(() => (tickersHasBeenInitialized(state$.value) ? signalTickersInitialized() : loadTickers())),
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

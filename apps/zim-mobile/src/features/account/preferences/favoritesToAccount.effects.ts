import {
  asyncScheduler,
  catchError,
  concat,
  concatMap,
  defer,
  EMPTY,
  first,
  from,
  ignoreElements,
  map,
  merge,
  mergeMap,
  of,
  startWith,
  switchMap,
  tap,
  timeout,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import type { getAccountPreferencesTyped } from '@veltra/api/operations/preferences'
import { setAssetPairsBookmark } from '@veltra/app-shared/appState/actions'
import { trackEvent } from '@veltra/app-shared/tracking'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createAction, type Action } from '@veltra/framework/createAction'
import {
  ofType,
  toActionStream,
  type Actions,
  type Effect,
  type StateStream,
} from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { assetPairsByNameSelector } from '@veltra/market-data/assets/selectors'
import {
  bookmarkedFuturesSelector,
  bookmarkedSpotMarginSelector,
} from '@veltra/market-data/assetsList/selectors'
import { updateAccountPreferences, updateAccountPreferencesSuccess } from '@veltra/user-account/actions'
import { toVenueFuture } from '@veltra/user-account/preferences/favoritePairs'
import { bufferDebounce } from './bufferDebounce'
import {
  calculateNextFavorites,
  FAVORITE_ACTIONS,
  mapFavoritesActionsIntoAssetPairsOperations,
  mapRemoteFavoritesPairsToName,
  revertLocalePairs,
  type DeviceFavorites,
  type FavoriteAction,
  type FavoriteOperations,
} from './favorites'
import { tellNotSaved } from './tellNotSaved'
import type { UnsavedFavorites } from './UnsavedFavorites'

const KEY = 'global.favorite_pairs'
const QUIET_TIME_IN_MS = 1000
const MAX_READ_TIME_IN_MS = 10_000

/** Goes back to what the account remembers. */
const favoritesNotSaved = createAction(
  'ACCOUNT_PREFERENCES/FAVORITES_NOT_SAVED',
  (favorites: DeviceFavorites) => favorites,
)

const revert = (state: RootState, operations: FavoriteOperations): DeviceFavorites => ({
  spot: revertLocalePairs(
    bookmarkedSpotMarginSelector(state),
    operations.spotAddedLocally,
    operations.spotRemovedLocally,
  ),
  futures: revertLocalePairs(
    bookmarkedFuturesSelector(state),
    operations.futuresAddedLocally.map(toVenueFuture),
    operations.futuresRemovedLocally.map(toVenueFuture),
  ),
})

const untilWritten = (action$: Observable<Action>) =>
  action$.pipe(
    ofType(updateAccountPreferencesSuccess),
    first(({ payload }) => KEY in payload.accountPreferences, undefined),
    ignoreElements(),
  )

interface Options {
  unsaved: UnsavedFavorites
  getPreferences: typeof getAccountPreferencesTyped
  /** Tells the news of the account that had to wait. */
  sync: (state: RootState) => Actions
  scheduler?: SchedulerLike
}

/** Adds the user's taps to the favourites of the account, which another device may have changed meanwhile. */
export const createFavoritesToAccount = ({
  unsaved,
  getPreferences,
  sync,
  scheduler = asyncScheduler,
}: Options): Effect => {
  const show = (favorites: DeviceFavorites) => setAssetPairsBookmark(unsaved.addTo(favorites))

  const save = (taps: readonly FavoriteAction[], action$: Observable<Action>, state$: StateStream) => {
    const operations = mapFavoritesActionsIntoAssetPairsOperations(taps)
    return from(getPreferences([KEY])).pipe(
      timeout({ each: MAX_READ_TIME_IN_MS, scheduler }),
      map(({ [KEY]: stored }) => ({
        before: mapRemoteFavoritesPairsToName(stored ?? {}),
        next: calculateNextFavorites(stored, operations, assetPairsByNameSelector(state$.value)),
      })),
      mergeMap(({ before, next }) => {
        const { spot, futures } = mapRemoteFavoritesPairsToName(next)
        trackEvent('Number of favorites', { number: spot.length + futures.length, spot, futures })
        return merge(
          untilWritten(action$),
          of(show({ spot, futures }), updateAccountPreferences({ [KEY]: next }, [favoritesNotSaved(before)])),
        )
      }),
      catchError(() => {
        tellNotSaved()
        return of(setAssetPairsBookmark(revert(state$.value, operations)))
      }),
    )
  }

  const saveInTurn = (taps: readonly FavoriteAction[], action$: Observable<Action>, state$: StateStream) =>
    defer(() => {
      unsaved.startSaving(taps)
      return concat(
        isAuthenticatedSelector(state$.value) ? save(taps, action$, state$) : EMPTY,
        defer(() => toActionStream(unsaved.stopSaving() ? sync(state$.value) : undefined)),
      )
    })

  const undo$: Effect = action$ =>
    action$.pipe(
      ofType(favoritesNotSaved),
      map(({ payload }) => {
        tellNotSaved()
        return show(payload)
      }),
    )

  const save$: Effect = (action$, state$) =>
    sessionChange$.pipe(
      tap(() => unsaved.forget()),
      startWith(undefined),
      // What one user has tapped is nothing to the next.
      switchMap(() =>
        action$.pipe(
          ofType(...FAVORITE_ACTIONS),
          tap(action => unsaved.add(action)),
          bufferDebounce(QUIET_TIME_IN_MS, scheduler),
          concatMap(taps => saveInTurn(taps, action$, state$)),
        ),
      ),
    )

  return (action$, state$) => merge(undo$(action$, state$), save$(action$, state$))
}

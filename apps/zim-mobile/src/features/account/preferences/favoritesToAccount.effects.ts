import { createSelector } from 'reselect'
import {
  asyncScheduler,
  catchError,
  concatMap,
  debounceTime,
  distinctUntilChanged,
  EMPTY,
  filter,
  first,
  from,
  ignoreElements,
  map,
  merge,
  mergeMap,
  of,
  skip,
  startWith,
  switchMap,
  tap,
  timeout,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import type { getAccountPreferencesTyped } from '@veltra/api/operations/preferences'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { setAssetPairsBookmark } from '@veltra/app-shared/appState/actions'
import { trackEvent } from '@veltra/app-shared/tracking'
import { authenticatedSelector, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { bufferDebounce } from '@veltra/framework/bufferDebounce'
import { createAction, type Action } from '@veltra/framework/createAction'
import { ofType, type Effect, type StateStream } from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { assetPairsByNameSelector } from '@veltra/market-data/assets/selectors'
import {
  bookmarkedFuturesSelector,
  bookmarkedSpotMarginSelector,
} from '@veltra/market-data/assetsList/selectors'
import {
  preferenceNotSaved,
  setAccountPreferences,
  updateAccountPreferences,
  updateAccountPreferencesSuccess,
} from '@veltra/user-account/actions'
import { toVenueFuture, type FavoritePairs } from '@veltra/user-account/preferences/favoritePairs'
import {
  addTaps,
  calculateNextFavorites,
  isSameFavorites,
  mapFavoritesActionsIntoAssetPairsOperations,
  mapRemoteFavoritesPairsToName,
  revertLocalePairs,
  type DeviceFavorites,
  type FavoriteOperations,
} from './favorites'
import {
  dropFavoriteTaps,
  FAVORITE_ACTIONS,
  keepFavoriteTap,
  pendingFavoriteTapsSelector,
  type FavoriteAction,
} from './favoriteTaps'

const KEY = 'global.favorite_pairs'
const QUIET_TIME_IN_MS = 1000
const MAX_READ_TIME_IN_MS = 10_000
/** The account may have a reason not to keep a market. */
const MAX_CHECKS = 3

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

const goBack = (taps: readonly FavoriteAction[], before: DeviceFavorites) => [
  dropFavoriteTaps(taps),
  favoritesNotSaved(before),
  preferenceNotSaved(),
]

/** Asked at every action. */
const areMarketsKnownSelector = createSelector(
  [assetPairsByNameSelector],
  pairs => Object.keys(pairs).length > 0,
)
const canSave = (state: RootState) => isAuthenticatedSelector(state) && areMarketsKnownSelector(state)

const show = (favorites: DeviceFavorites, state: RootState) =>
  setAssetPairsBookmark(addTaps(favorites, pendingFavoriteTapsSelector(state)))

/** Taps stay with the device until the account has been seen to know of them. Nobody keeps those of a visitor. */
const keepTaps$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(...FAVORITE_ACTIONS),
    filter(() => authenticatedSelector(state$.value)),
    map(keepFavoriteTap),
  )

const undo$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(favoritesNotSaved),
    map(({ payload }) => show(payload, state$.value)),
  )

interface Options {
  getPreferences: typeof getAccountPreferencesTyped
  scheduler?: SchedulerLike
}

/** Adds the user's taps to the favourites of the account, which another device may have changed meanwhile. */
export const createFavoritesToAccount = ({ getPreferences, scheduler = asyncScheduler }: Options): Effect => {
  const read = (taps: readonly FavoriteAction[], state$: StateStream) =>
    from(getPreferences([KEY])).pipe(
      timeout({ each: MAX_READ_TIME_IN_MS, scheduler }),
      map(({ [KEY]: stored }) => {
        const operations = mapFavoritesActionsIntoAssetPairsOperations(taps)
        const next = calculateNextFavorites(stored, operations, assetPairsByNameSelector(state$.value))
        return { before: mapRemoteFavoritesPairsToName(stored ?? {}), next }
      }),
    )

  const write = (
    taps: readonly FavoriteAction[],
    { before, next }: { before: DeviceFavorites; next: FavoritePairs },
    action$: Observable<Action>,
    state$: StateStream,
  ) => {
    const favorites = mapRemoteFavoritesPairsToName(next)
    const { spot, futures } = favorites
    trackEvent('Number of favorites', { number: spot.length + futures.length, spot, futures })
    return merge(
      untilWritten(action$),
      of(show(favorites, state$.value), updateAccountPreferences({ [KEY]: next }, goBack(taps, before))),
    )
  }

  const save = (taps: readonly FavoriteAction[], action$: Observable<Action>, state$: StateStream) =>
    read(taps, state$).pipe(
      mergeMap(favorites => write(taps, favorites, action$, state$)),
      catchError((error: unknown) => {
        const operations = mapFavoritesActionsIntoAssetPairsOperations(taps)
        return of(
          dropFavoriteTaps(taps),
          setAssetPairsBookmark(revert(state$.value, operations)),
          preferenceNotSaved(getApiErrorCode(error)),
        )
      }),
    )

  const saveInSession: Effect = (action$, state$) => {
    let checks = 0

    /** Saves what the account lacks after all. */
    const check = () => {
      const taps = pendingFavoriteTapsSelector(state$.value)
      if (taps.length === 0) return EMPTY
      return read(taps, state$).pipe(
        mergeMap(favorites => {
          const { before, next } = favorites
          if (isSameFavorites(before, mapRemoteFavoritesPairsToName(next))) return of(dropFavoriteTaps(taps))
          checks += 1
          return checks > MAX_CHECKS ? goBack(taps, before) : write(taps, favorites, action$, state$)
        }),
        // The next news of the account brings another check.
        catchError(() => EMPTY),
      )
    }

    const tapped$ = action$.pipe(
      ofType(...FAVORITE_ACTIONS),
      bufferDebounce(QUIET_TIME_IN_MS, scheduler),
      tap(() => (checks = 0)),
      map(taps => () => save(taps, action$, state$)),
    )
    const checked$ = merge(
      // A session changes before the state lets go of the last user.
      state$.pipe(skip(1), map(canSave), distinctUntilChanged()),
      // Two devices that save at the same moment overwrite each other, which shows only when the account tells of both.
      action$.pipe(
        ofType<typeof setAccountPreferences | typeof updateAccountPreferencesSuccess>(
          setAccountPreferences,
          updateAccountPreferencesSuccess,
        ),
        debounceTime(SETTLED_AFTER_MS, scheduler),
      ),
    ).pipe(map(() => check))
    return merge(tapped$, checked$).pipe(concatMap(run => (canSave(state$.value) ? run() : EMPTY)))
  }

  const saveAll$: Effect = (action$, state$) =>
    // What one user has tapped is nothing to the next.
    sessionChange$.pipe(
      startWith(undefined),
      switchMap(() => saveInSession(action$, state$)),
    )

  return (action$, state$) =>
    merge(keepTaps$(action$, state$), undo$(action$, state$), saveAll$(action$, state$))
}

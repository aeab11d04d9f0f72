import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import { hasFields, isListOf, isOneOf, isText, type Kind } from '@veltra/framework/kinds'
import { persistReducer } from '@veltra/framework/persist'
import type { RootState } from '@veltra/framework/state'
import {
  addAssetPairBookmark,
  addFutureToBookmarks,
  removeAssetPairBookmark,
  removeFutureFromBookmarks,
} from '@veltra/market-data/assetsList/actions'

export const FAVORITE_ACTIONS = [
  addAssetPairBookmark,
  removeAssetPairBookmark,
  addFutureToBookmarks,
  removeFutureFromBookmarks,
]
export type FavoriteAction = ReturnType<(typeof FAVORITE_ACTIONS)[number]>

export const marketOf = ({ payload }: FavoriteAction) =>
  typeof payload === 'string' ? payload : payload.assetPairId

export const keepFavoriteTap = createAction('FAVORITE_TAPS/KEEP', (tap: FavoriteAction) => tap)
export const dropFavoriteTaps = createAction('FAVORITE_TAPS/DROP', (taps: readonly FavoriteAction[]) => taps)

interface FavoriteTapsState {
  readonly pending: readonly FavoriteAction[]
}

declare module '@veltra/framework/state' {
  interface RootState {
    favoriteTaps: FavoriteTapsState
  }
}

const isTap: Kind<FavoriteAction> = tap =>
  hasFields({ type: isOneOf(...FAVORITE_ACTIONS.map(({ type }) => type)) })(tap) &&
  isText(marketOf(tap as FavoriteAction))

/**
 * The user's last tap on each star, until the account has been seen to know of it. The app may be closed before it is
 * saved.
 */
export const favoriteTapsReducer = persistReducer<FavoriteTapsState>(
  { key: 'favoriteTaps', whitelist: ['pending'], kinds: { pending: isListOf(isTap) } },
  createReducer<FavoriteTapsState>({ pending: [] }, on => [
    on(keepFavoriteTap, ({ pending }, { payload }) => ({
      pending: [...pending.filter(tap => marketOf(tap) !== marketOf(payload)), payload],
    })),
    on(dropFavoriteTaps, ({ pending }, { payload }) => ({
      pending: pending.filter(tap => !payload.includes(tap)),
    })),
  ]),
)

export const pendingFavoriteTapsSelector = ({ favoriteTaps }: RootState) => favoriteTaps.pending

import { createAction } from '@veltra/framework/createAction'
import type { TradeType } from '../tickers/Ticker'

export const INIT_ASSET_PAIRS_BOOKMARK = 'ASSETS_COLLECTION/INIT_ASSET_PAIRS_BOOKMARK'
export const SET_IS_PREPARING_MARKETS_SORT_ORDER = 'ASSETS_COLLECTION/SET_IS_PREPARING_MARKETS_SORT_ORDER'
export const UPDATE_SHARED_STORAGE = 'ASSETS_COLLECTION/UPDATE_SHARED_STORAGE'

/** A favourite market: a pair by its id ("XBTUSD"), a future by its symbol. */
export interface Bookmark {
  readonly symbol: string
  readonly type: TradeType
}

/** Where the user acted. */
export type BookmarkEventContext = 'Favourite button' | 'Panel'

export const addAssetPairBookmark = createAction(
  'ASSETS_COLLECTION/ADD_ASSET_PAIR_BOOKMARK',
  ({ assetPairId, eventContext }: { assetPairId: string; eventContext: BookmarkEventContext }) => ({
    assetPairId,
    eventContext,
  }),
)
export const removeAssetPairBookmark = createAction(
  'ASSETS_COLLECTION/REMOVE_ASSET_PAIR_BOOKMARK',
  (assetPairId: string, eventContext: BookmarkEventContext) => ({ assetPairId, eventContext }),
)
export const addFutureToBookmarks = createAction(
  'ASSETS_COLLECTION/ADD_FUTURE_BOOKMARKS',
  (symbol: string) => symbol,
)
export const removeFutureFromBookmarks = createAction(
  'ASSETS_COLLECTION/REMOVE_FUTURE_BOOKMARKS',
  (symbol: string) => symbol,
)
/** Stores the favourites in their order. */
export const storeBookmarksPairs = createAction(
  'ASSETS_COLLECTION/STORE_BOOKMARKS_PAIRS',
  (bookmarks: readonly Bookmark[]) => bookmarks,
)
/** Names the pairs that the user may see, in no particular order. */
export const setSpotMarginAssetPairs = createAction(
  'ASSETS_COLLECTION/SET_SPOT_MARGIN_ASSET_PAIRS',
  (assetPairIds: readonly string[]) => assetPairIds,
)
/** Stores the pairs of the market list in their order. */
export const storeSpotMarginAssetPairs = createAction(
  'ASSETS_COLLECTION/STORE_SPOT_MARGIN_ASSET_PAIRS',
  (assetPairIds: readonly string[]) => assetPairIds,
)
export const setIsPreparingMarketsSortOrder = createAction(
  SET_IS_PREPARING_MARKETS_SORT_ORDER,
  (flags: { isPreparingAssetPairsOrder?: boolean; isPreparingBookmarkedAssetPairsOrder?: boolean }) => flags,
)
export const initAssetPairsBookmark = createAction(INIT_ASSET_PAIRS_BOOKMARK)
/** Tells the home-screen widgets of the favourites. */
export const updateSharedStorage = createAction(UPDATE_SHARED_STORAGE)

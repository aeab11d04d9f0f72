/*
 * Works out the next list of favourites from the current list and an action, as a pure step that
 * storeBookmarkPairs$ runs before it sorts and stores the result. A full set replaces the old
 * list, while adding and removing edit it through the same filter.
 */
import { uniq } from 'es-toolkit/array'
import { setAssetPairsBookmark } from '@veltra/app-shared/appState/actions'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createReducer } from '@veltra/framework/createReducer'
import { TradeType } from '../tickers/Ticker'
import {
  addAssetPairBookmark,
  addFutureToBookmarks,
  removeAssetPairBookmark,
  removeFutureFromBookmarks,
  type Bookmark,
} from './actions'

/**
 * A symbol given twice keeps its first place: ['A', 'B', 'A'] gives rows for A and B.
 */
const toBookmarks = (symbols: readonly string[], type: TradeType): Bookmark[] =>
  uniq(symbols).map(symbol => ({ symbol, type }))

/**
 * Matches by symbol alone, whatever the type. Adding goes through here first, so a symbol can't be
 * doubled: adding B to [B, C] gives [C, B].
 */
const without = (bookmarks: readonly Bookmark[], removed: string) =>
  bookmarks.filter(({ symbol }) => symbol !== removed)

/** The favourites as an action leaves them; their order is decided afterwards. */
export const changeBookmarks = createReducer<readonly Bookmark[]>(EMPTY_ARRAY, on => [
  on(setAssetPairsBookmark, (_bookmarks, { payload: { spot, futures } }) => [
    ...toBookmarks(futures, TradeType.Futures),
    ...toBookmarks(spot, TradeType.Spot),
  ]),
  on(addAssetPairBookmark, (bookmarks, { payload: { assetPairId } }) => [
    ...without(bookmarks, assetPairId),
    { symbol: assetPairId, type: TradeType.Spot },
  ]),
  on(addFutureToBookmarks, (bookmarks, { payload }) => [
    ...without(bookmarks, payload),
    { symbol: payload, type: TradeType.Futures },
  ]),
  on(removeAssetPairBookmark, (bookmarks, { payload }) => without(bookmarks, payload.assetPairId)),
  on(removeFutureFromBookmarks, (bookmarks, { payload }) => without(bookmarks, payload)),
])

/*
 * Holds the two market lists in their display order, with a flag for each that says whether its
 * order is still being worked out. It doesn't sort: the effects send lists that are ready, and
 * storing one replaces the old list and lowers its flag in the same step. Only the favourites are
 * kept between sessions.
 */
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createReducer } from '@veltra/framework/createReducer'
import { hasFields, isListOf, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import type { RootState } from '@veltra/framework/state'
import {
  setIsPreparingMarketsSortOrder,
  storeBookmarksPairs,
  storeSpotMarginAssetPairs,
  type Bookmark,
} from './actions'

export interface AssetsListState {
  /** The favourites, in the order in which they show. */
  readonly bookmarkedSymbols: readonly Bookmark[]
  /** The ids of the spot and margin pairs, in the order in which they show. */
  readonly assetPairs: readonly string[]
  /**
   * True from the start, so that a list which hasn't come yet counts as being prepared and not as
   * empty.
   */
  readonly isPreparingAssetPairsOrder: boolean
  readonly isPreparingBookmarkedAssetPairsOrder: boolean
}

/**
 * Adds this slice to the shared type of the state, which lets the selectors below read assetsList
 * with its type.
 */
declare module '@veltra/framework/state' {
  interface RootState {
    assetsList: AssetsListState & PersistRecord
  }
}

const INITIAL_STATE: AssetsListState = Object.freeze({
  bookmarkedSymbols: EMPTY_ARRAY,
  assetPairs: EMPTY_ARRAY,
  isPreparingAssetPairsOrder: true,
  isPreparingBookmarkedAssetPairsOrder: false,
})

/**
 * In the first handler ?? and not || matters: a flag left out keeps its value, while an explicit
 * false still lowers it.
 */
const reducer = createReducer<AssetsListState>(INITIAL_STATE, on => [
  on(setIsPreparingMarketsSortOrder, (state, { payload }) => ({
    ...state,
    isPreparingAssetPairsOrder: payload.isPreparingAssetPairsOrder ?? state.isPreparingAssetPairsOrder,
    isPreparingBookmarkedAssetPairsOrder:
      payload.isPreparingBookmarkedAssetPairsOrder ?? state.isPreparingBookmarkedAssetPairsOrder,
  })),
  on(storeBookmarksPairs, (state, { payload }) => ({
    ...state,
    bookmarkedSymbols: payload,
    isPreparingBookmarkedAssetPairsOrder: false,
  })),
  on(storeSpotMarginAssetPairs, (state, { payload }) => ({
    ...state,
    assetPairs: payload,
    isPreparingAssetPairsOrder: false,
  })),
])

/**
 * The whitelist leaves out the pair ids and both flags, which begin each session from
 * INITIAL_STATE. The kinds describe a kept favourite as an object with a text symbol and a text
 * type; a new field in Bookmark has to be considered here too.
 */
export const assetsCollectionReducer = persistReducer<AssetsListState>(
  {
    key: 'AssetsList',
    whitelist: ['bookmarkedSymbols'],
    kinds: { bookmarkedSymbols: isListOf(hasFields({ symbol: isText, type: isText })) },
  },
  reducer,
)

export const bookmarkedSymbolsSelector = ({ assetsList }: RootState) => assetsList.bookmarkedSymbols
export const assetPairsSelector = ({ assetsList }: RootState) => assetsList.assetPairs
export const isPreparingAssetPairsOrderSelector = ({ assetsList }: RootState) =>
  assetsList.isPreparingAssetPairsOrder
export const isPreparingBookmarkedAssetPairsOrderSelector = ({ assetsList }: RootState) =>
  assetsList.isPreparingBookmarkedAssetPairsOrder

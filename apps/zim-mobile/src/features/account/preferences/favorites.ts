import { groupBy } from 'es-toolkit/array'
import { isEqual } from 'es-toolkit/predicate'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { readList } from '@veltra/api/readLists'
import { setAssetPairsBookmark } from '@veltra/app-shared/appState/actions'
import {
  addAssetPairBookmark,
  addFutureToBookmarks,
  removeAssetPairBookmark,
  removeFutureFromBookmarks,
  type Bookmark,
} from '@veltra/market-data/assetsList/actions'
import { changeBookmarks } from '@veltra/market-data/assetsList/changeBookmarks'
import type { TradeType } from '@veltra/market-data/tickers/Ticker'
import {
  getCommonPairName,
  getInverseCommonPairName,
  toCommonFuture,
  toVenueFuture,
  updatePairs,
  type FavoriteList,
  type FavoritePairs,
} from '@veltra/user-account/preferences/favoritePairs'
import { marketOf, type FavoriteAction } from './favoriteTaps'

/** The favourites as the device keeps them: pairs by the exchange's names, futures by their symbols. */
export interface DeviceFavorites {
  readonly spot: readonly string[]
  readonly futures: readonly string[]
}

const LISTS = {
  [addAssetPairBookmark.type]: 'spotAddedLocally',
  [removeAssetPairBookmark.type]: 'spotRemovedLocally',
  [addFutureToBookmarks.type]: 'futuresAddedLocally',
  [removeFutureFromBookmarks.type]: 'futuresRemovedLocally',
} as const

/** What taps come to: pairs by their names, futures under common ones. */
export type FavoriteOperations = Readonly<Record<(typeof LISTS)[FavoriteAction['type']], readonly string[]>>

/** For each market the last tap decides. An even number of them leaves all as it was. */
export const mapFavoritesActionsIntoAssetPairsOperations = (
  actions: readonly FavoriteAction[],
): FavoriteOperations => {
  const lasting = Object.values(groupBy(actions, marketOf)).filter(taps => taps.length % 2 === 1)
  const marketsOf = (list: keyof FavoriteOperations) =>
    lasting.filter(taps => LISTS[taps.at(-1)!.type] === list).map(taps => marketOf(taps[0]!))
  return {
    spotAddedLocally: marketsOf('spotAddedLocally'),
    spotRemovedLocally: marketsOf('spotRemovedLocally'),
    futuresAddedLocally: marketsOf('futuresAddedLocally').map(toCommonFuture),
    futuresRemovedLocally: marketsOf('futuresRemovedLocally').map(toCommonFuture),
  }
}

/** The favourites as these taps leave them. */
export const addTaps = (favorites: DeviceFavorites, taps: readonly FavoriteAction[]): DeviceFavorites => {
  if (taps.length === 0) return favorites
  const bookmarks = [setAssetPairsBookmark(favorites), ...taps].reduce<readonly Bookmark[]>(
    changeBookmarks,
    [],
  )
  const symbolsOf = (tradeType: TradeType) =>
    bookmarks.filter(({ type }) => type === tradeType).map(({ symbol }) => symbol)
  return { spot: symbolsOf('spot'), futures: symbolsOf('futures') }
}

export const isSameFavorites = (some: DeviceFavorites, others: DeviceFavorites) =>
  isEqual(new Set([...some.spot, ...some.futures]), new Set([...others.spot, ...others.futures]))

/** What the account remembers, for this device. A pair that it lists for spot and for margin comes twice. */
export const mapRemoteFavoritesPairsToName = (stored: FavoritePairs): DeviceFavorites => {
  const read = (list: FavoriteList) =>
    readList(stored[list], ['instrument'], `favorite_pairs.${list}`).map(({ instrument }) => instrument)
  return {
    spot: [...read('spot'), ...read('margin')].map(name => getInverseCommonPairName(name).replace('/', '')),
    futures: read('futures').map(toVenueFuture),
  }
}

type PairsByName = Readonly<
  Record<string, Pick<AssetPair, 'base_asset' | 'quote_asset' | 'websockets_name'> | undefined>
>

/** How the account names a pair; nothing for one that the exchange doesn't tell of. */
export const getInstrument = (name: string, pairs: PairsByName) => {
  const pair = pairs[name]
  return pair && getCommonPairName(pair.websockets_name ?? `${pair.base_asset}/${pair.quote_asset}`)
}

const getKnownInstrument = (name: string, pairs: PairsByName) => {
  const instrument = getInstrument(name, pairs)
  if (!instrument) throw new Error(`The exchange doesn't know the pair ${name}`)
  return instrument
}

/** What the account is to remember once the user's taps are added to what it remembers by now. */
export const calculateNextFavorites = (
  stored: FavoritePairs | undefined,
  operations: FavoriteOperations,
  pairs: PairsByName,
): Required<FavoritePairs> => {
  const { spotAddedLocally, spotRemovedLocally, futuresAddedLocally, futuresRemovedLocally } = operations
  const toInstrument = (name: string) => getKnownInstrument(name, pairs)
  const changes: [instruments: readonly string[], lists: readonly FavoriteList[], 'ADD' | 'REMOVE'][] = [
    [spotAddedLocally.map(toInstrument), ['spot'], 'ADD'],
    [spotRemovedLocally.map(toInstrument), ['margin', 'spot'], 'REMOVE'],
    [futuresAddedLocally, ['futures'], 'ADD'],
    [futuresRemovedLocally, ['futures'], 'REMOVE'],
  ]
  const next = changes.reduce(
    (favorites, [instruments, lists, operation]) =>
      instruments.reduce((list, instrument) => updatePairs(instrument, lists, operation, list), favorites),
    stored ?? {},
  )
  return { spot: next.spot ?? [], margin: next.margin ?? [], futures: next.futures ?? [] }
}

/** Undoes on the device what could not be saved. */
export const revertLocalePairs = (
  current: readonly string[],
  added: readonly string[],
  removed: readonly string[],
) => [...current, ...removed].filter(name => !added.includes(name))

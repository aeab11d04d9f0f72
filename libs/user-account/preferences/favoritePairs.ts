import { getCommonAssetName, getInverseCommonAssetName } from '@veltra/api/assetNames'
import type { AccountPreferences } from '@veltra/api/operations/preferences'

/** The favourites as the account keeps them: pairs under their common names ("BTC/USD"), futures by their symbols. */
export type FavoritePairs = NonNullable<AccountPreferences['global.favorite_pairs']>
export type FavoriteList = keyof FavoritePairs

type Rename = (code: string) => string

/** Names without a slash hold their codes at the ends. A code may also be part of a longer one, as in "WBTCUSD". */
const renameEnds = (name: string, codes: readonly string[], rename: Rename) => {
  const first = codes.find(code => name.startsWith(code)) ?? ''
  const rest = name.slice(first.length)
  const last = codes.find(code => rest.endsWith(code) && (!!first || rest.length > code.length + 1)) ?? ''
  return rename(first) + rest.slice(0, rest.length - last.length) + rename(last)
}

const createRename = (codes: readonly string[], rename: Rename) => (name: string) =>
  name.includes('/')
    ? name.split('/').map(rename).join('/')
    : name
        .split('_')
        .map(part => renameEnds(part, codes, rename))
        .join('_')

/** Gives a pair, or an asset, the codes under which users know the assets: "BTC/USD" for "XBT/USD". */
export const getCommonPairName = createRename(['XBT', 'XDG'], getCommonAssetName)
/** The way back to the exchange's codes: "XBTUSD" for "BTCUSD". */
export const getInverseCommonPairName = createRename(['BTC', 'DOGE'], getInverseCommonAssetName)

// The venue of the futures calls only Bitcoin by a code of its own.

export const toCommonFuture = (symbol: string) => symbol.replace(/(^|_)XBT/i, '$1BTC')
export const toVenueFuture = (instrument: string) => instrument.replace(/(^|_)BTC/i, '$1XBT')

export const extractAccountPreferencesValue = <Key extends keyof AccountPreferences>(
  preferences: AccountPreferences | undefined,
  key: Key,
): AccountPreferences[Key] => preferences?.[key]

/** Adds an instrument to the lists, or takes it out of them. */
export const updatePairs = (
  instrument: string,
  lists: readonly FavoriteList[],
  operation: 'ADD' | 'REMOVE',
  favorites: FavoritePairs = {},
): FavoritePairs => {
  const change = (list: FavoriteList) => {
    const others = (favorites[list] ?? []).filter(favorite => favorite.instrument !== instrument)
    return [list, operation === 'ADD' ? [...others, { instrument }] : others] as const
  }
  return { ...favorites, ...Object.fromEntries(lists.map(change)) }
}

/** What the account keeps for favourites that were chosen on this device. */
export const syncPairs = (
  spotInstruments: readonly string[],
  futuresSymbols: readonly string[],
  current?: FavoritePairs,
): FavoritePairs => ({
  ...current,
  spot: spotInstruments.map(instrument => ({ instrument })),
  futures: futuresSymbols.map(symbol => ({ instrument: toCommonFuture(symbol) })),
})

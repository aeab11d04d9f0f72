import type { Asset, AssetPair, MarketCap } from '@veltra/api/operations/marketRecords'
import { createAction } from '@veltra/framework/createAction'

const ONE_DAY_IN_MINUTES = 1440

type Values = Readonly<Record<string, unknown>>
/** By common asset name, such as "BTC". */
export type MarketCaps = Readonly<Record<string, MarketCap>>

export const loadAssets = createAction('ASSET/LOAD_ASSETS')
export const loadAssetsError = createAction('ASSET/LOAD_ASSETS_ERROR', (error: unknown) => ({ error }))
export const setAssets = createAction('ASSET/SET_ASSETS', (assets: readonly Asset[], assetClass: string) => ({
  assets,
  assetClass,
}))
export const setLocalCurrencyAssets = createAction('ASSET/SET_LOCAL_CURRENCY_ASSETS')
export const loadEquitiesAssets = createAction('ASSET/LOAD_EQUITIES_ASSETS')

export const loadPairs = createAction('ASSET/LOAD_PAIRS')
export const loadPairsError = createAction('ASSET/LOAD_PAIRS_ERROR', (error: unknown) => ({ error }))
export const setPairs = createAction(
  'ASSET/SET_PAIRS',
  (pairs: readonly AssetPair[], assetClass: string) => ({ pairs, assetClass }),
)
export const loadEquitiesPairs = createAction('ASSET/LOAD_EQUITIES_PAIRS')

export const loadGeorestrictedPairs = createAction('ASSET/LOAD_GEORESTRICTED_PAIRS')
export const loadGeorestrictedPairsError = createAction(
  'ASSET/LOAD_GEORESTRICTED_PAIRS_ERROR',
  (error: unknown) => ({ error }),
)
/** The pairs that the user's region may trade. */
export const setGeorestrictedPairNames = createAction(
  'ASSET/SET_GEORESTRICTED_PAIRS',
  (pairNames: readonly string[]) => ({ pairNames }),
)

export const setFundamentals = createAction('ASSET/SET_FUNDAMENTALS', (fundamentals: Values) => ({
  fundamentals,
}))
/** Asks the exchange only when what is held is older than this. */
export const loadAssetMarketCaps = createAction(
  'ASSET/LOAD_ASSET_MARKET_CAPS',
  (maxAgeInMins: number = ONE_DAY_IN_MINUTES) => ({ maxAgeInMins }),
)
export const setAssetMarketCaps = createAction(
  'ASSET/SET_ASSET_MARKET_CAPS',
  (fetchedAtTimestamp: number, marketCaps: MarketCaps, errors: readonly unknown[] = []) => ({
    fetchedAtTimestamp,
    marketCaps,
    errors,
  }),
)
export const loadVolumes = createAction('ASSET/LOAD_VOLUMES')
export const setVolumes = createAction('ASSET/SET_VOLUMES', (volumes: Values) => ({ volumes }))

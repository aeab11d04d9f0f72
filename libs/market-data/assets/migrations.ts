/*
 * Brings persisted asset state up to the current shape, one numbered step at a time. Step 1 splits
 * the flat lists by asset class, and step 2 relies on that grouping to colour the currencies.
 */
import { groupBy } from 'es-toolkit/array'
import type { PersistedState } from 'redux-persist'
import { AssetClass, type Asset, type AssetPair } from '@veltra/api/operations/marketRecords'
import { createMigrate } from '@veltra/framework/persist'
import { updateAssetsColorCode } from './colors'

interface StoredAssets {
  assets?: Asset[]
  pairs?: AssetPair[]
  assetsByAssetClass?: Record<string, Asset[]>
}

/** The first versions held one list of assets and one of pairs, whatever their class. */
const groupByClass = ({ assets = [], pairs = [], ...state }: StoredAssets) => ({
  ...state,
  assetsByAssetClass: groupBy(assets, asset => asset.asset_class),
  pairsByAssetClass: groupBy(pairs, pair => pair.base_asset_class),
  geoRestrictedPairsLoaded: false,
  volumes: {},
})

/**
 * Other classes keep their lists untouched. State without currencies gets an empty list for them.
 */
const colorCurrencies = (state: StoredAssets) => ({
  ...state,
  assetsByAssetClass: {
    ...state.assetsByAssetClass,
    [AssetClass.Currency]: updateAssetsColorCode(state.assetsByAssetClass?.[AssetClass.Currency] ?? []),
  },
})

type Migration = (state: PersistedState) => PersistedState

/**
 * Equals the highest step below; a new step needs both raised together.
 */
export const ASSETS_VERSION = 2

export const migrateAssets = createMigrate({
  1: groupByClass as unknown as Migration,
  2: colorCurrencies as unknown as Migration,
})

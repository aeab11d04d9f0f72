/*
 * Holds the markets' reference data and persists the part worth keeping between sessions. Set
 * actions store what the effects loaded; error actions only mark a start-up load as finished.
 * Asset and pair lists are kept per class and compared by value before being stored, so an
 * identical answer keeps the old references and memoised selectors don't recompute. Stored state
 * passes through the migrations, and the kinds describe the shape expected of it.
 */
import { isEqual, isPlainObject } from 'es-toolkit/predicate'
import { AssetClass, type Asset, type AssetPair } from '@veltra/api/operations/marketRecords'
import { createReducer } from '@veltra/framework/createReducer'
import {
  hasFields,
  isListOf,
  isNumber,
  isOptional,
  isRecordOf,
  isText,
  type Kind,
} from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import { cachePurgingStorageService } from '@veltra/framework/storage'
import * as actions from './actions'
import { withLocalCurrencies } from './localCurrencies'
import { ASSETS_VERSION, migrateAssets } from './migrations'

type ByAssetClass<Item> = Readonly<Record<string, readonly Item[]>>

export interface AssetsState {
  readonly assetsByAssetClass: ByAssetClass<Asset>
  readonly pairsByAssetClass: ByAssetClass<AssetPair>
  /** The three loads of the start-up: stored, or failed at least once. */
  readonly assetsLoaded: boolean
  readonly pairsLoaded: boolean
  readonly geoRestrictedPairsLoaded: boolean
  /**
   * Absent until a list of names has been stored; the selector then reads it as empty.
   */
  readonly pairNamesGeorestricted?: readonly string[]
  readonly fundamentals: Readonly<Record<string, unknown>>
  /**
   * Results that are undefined mean that nothing was ever stored, whereas an empty record counts
   * as loaded. The timestamp is in milliseconds and is persisted with the results, so their age is
   * still known after a restart.
   */
  readonly marketCaps: {
    readonly fetchedAtTimestamp?: number
    readonly results?: actions.MarketCaps
    readonly errors?: readonly unknown[]
  }
  /**
   * Not in the whitelist, so it starts empty in each session.
   */
  readonly volumes: Readonly<Record<string, unknown>>
}

declare module '@veltra/framework/state' {
  interface RootState {
    assets: AssetsState & PersistRecord
  }
}

export const ASSET_REDUCER_KEY = 'assetReducer'

const INITIAL_STATE: AssetsState = Object.freeze({
  assetsByAssetClass: {},
  pairsByAssetClass: {},
  assetsLoaded: false,
  pairsLoaded: false,
  geoRestrictedPairsLoaded: false,
  fundamentals: {},
  marketCaps: {},
  volumes: {},
})

/** A list that equals the held one changes nothing, so that nothing is computed again from it. */
const storeList = <Item>(lists: ByAssetClass<Item>, assetClass: string, list: readonly Item[]) =>
  isEqual(lists[assetClass], list) ? lists : { ...lists, [assetClass]: list }

/** The same state when the change changes nothing. */
const update = (state: AssetsState, change: Partial<AssetsState>): AssetsState => {
  // Fields are compared by identity. This works for the lists because storeList hands back the
  // very same object when the new list equals the held one; a fresh copy would count as a change.
  const isNew = Object.entries(change).some(([field, value]) => state[field as keyof AssetsState] !== value)
  return isNew ? { ...state, ...change } : state
}

/**
 * Only the currency class sets the loaded flags, so equities arriving first don't end the wait of
 * the start-up. Once true, a flag stays true. Fundamentals and volumes are merged key by key, so
 * entries missing from a new answer survive, while market caps are replaced as a whole.
 */
const reducer = createReducer<AssetsState>(INITIAL_STATE, on => [
  on(actions.setAssets, (state, { payload: { assets, assetClass } }) =>
    update(state, {
      assetsByAssetClass: storeList(state.assetsByAssetClass, assetClass, assets),
      assetsLoaded: state.assetsLoaded || assetClass === AssetClass.Currency,
    }),
  ),
  on(actions.setPairs, (state, { payload: { pairs, assetClass } }) =>
    update(state, {
      pairsByAssetClass: storeList(state.pairsByAssetClass, assetClass, pairs),
      pairsLoaded: state.pairsLoaded || assetClass === AssetClass.Currency,
    }),
  ),
  on(actions.setLocalCurrencyAssets, state => {
    // Dispatching this twice is harmless: with one of the local codes already listed, or without a
    // euro to copy, the list comes back as it was and the state keeps its identity.
    const currencies = withLocalCurrencies(state.assetsByAssetClass[AssetClass.Currency] ?? [])
    return update(state, {
      assetsByAssetClass: storeList(state.assetsByAssetClass, AssetClass.Currency, currencies),
    })
  }),
  on(actions.setGeorestrictedPairNames, (state, { payload }) => ({
    ...state,
    pairNamesGeorestricted: payload.pairNames,
    geoRestrictedPairsLoaded: true,
  })),
  on(actions.setFundamentals, (state, { payload }) => ({
    ...state,
    fundamentals: { ...state.fundamentals, ...payload.fundamentals },
  })),
  on(actions.setAssetMarketCaps, (state, { payload: { fetchedAtTimestamp, marketCaps, errors } }) => ({
    ...state,
    marketCaps: { fetchedAtTimestamp, results: marketCaps, errors },
  })),
  on(actions.setVolumes, (state, { payload }) => ({
    ...state,
    volumes: { ...state.volumes, ...payload.volumes },
  })),
  on(actions.loadAssetsError, state => update(state, { assetsLoaded: true })),
  on(actions.loadPairsError, state => update(state, { pairsLoaded: true })),
  on(actions.loadGeorestrictedPairsError, state => update(state, { geoRestrictedPairsLoaded: true })),
])

/**
 * Leverage and fees may be absent, but if present they must be lists of the right items. The other
 * three fields are required, since lookups by name, base and quote are built from them.
 */
const isPair = hasFields({
  name: isText,
  base_asset: isText,
  quote_asset: isText,
  leverage_buy: isOptional(isListOf(isNumber)),
  leverage_sell: isOptional(isListOf(isNumber)),
  fees: isOptional(isListOf(isPlainObject)),
})

/**
 * Results may be missing, as in the initial state, where marketCaps is an empty object.
 */
const isMarketCaps: Kind<unknown> = caps =>
  isPlainObject(caps) && (caps.results === undefined || isRecordOf(isPlainObject)(caps.results))

/**
 * The three loaded flags are left out of the whitelist, so each session waits for its own loads
 * even when stored lists are already there to show.
 */
export const assetsReducer = persistReducer<AssetsState>(
  {
    key: ASSET_REDUCER_KEY,
    timeout: 0,
    whitelist: [
      'assetsByAssetClass',
      'pairsByAssetClass',
      'pairNamesGeorestricted',
      'fundamentals',
      'marketCaps',
    ],
    kinds: {
      assetsByAssetClass: isRecordOf(isListOf(hasFields({ asset: isText, name: isText }))),
      pairsByAssetClass: isRecordOf(isListOf(isPair)),
      pairNamesGeorestricted: isOptional(isListOf(isText)),
      marketCaps: isMarketCaps,
    },
    version: ASSETS_VERSION,
    migrate: migrateAssets,
    storage: cachePurgingStorageService,
    throttle: 1000,
  },
  reducer,
)

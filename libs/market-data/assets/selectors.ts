import { keyBy } from 'es-toolkit/array'
import { createSelector } from 'reselect'
import { AssetClass, type Asset, type AssetPair } from '@veltra/api/operations/marketRecords'
import { createFeatureFlagSelector } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import type { RootState } from '@veltra/framework/state'
import './flags'

/** The currencies, crypto and fiat, in the exchange's order. */
export const assetsSelector = ({ assets }: RootState): readonly Asset[] =>
  assets.assetsByAssetClass[AssetClass.Currency] ?? EMPTY_ARRAY

const assetsByClassSelector = ({ assets }: RootState) => assets.assetsByAssetClass

export const assetsMapSelector = createSelector([assetsSelector], assets =>
  keyBy(assets, ({ asset }) => asset),
)

export const allAssetsMapSelector = createSelector([assetsByClassSelector], assetsByClass =>
  keyBy(Object.values(assetsByClass).flat(), ({ asset }) => asset),
)

/** False until the assets are there: whatever is counted by them would be nothing. */
export const areAssetsKnownSelector = (state: RootState) =>
  Object.keys(allAssetsMapSelector(state)).length > 0

export const assetSelector = (state: RootState, { assetName }: { assetName: string }): Asset | undefined =>
  assetsMapSelector(state)[assetName]

/** A map whose keys are the fiat currencies. */
export const GetFiatCurrencies = createSelector([assetsSelector], assets =>
  keyBy(
    assets.filter(({ virtual }) => !virtual),
    ({ asset }) => asset,
  ),
)

export const isFiatAssetSelector = (state: RootState, { assetName }: { assetName: string }) =>
  assetName in GetFiatCurrencies(state)

export const assetsWithCollateralValue = createSelector([assetsSelector], assets =>
  assets.filter(({ collateral_value }) => collateral_value !== undefined && collateral_value !== null),
)

/** Colours by asset id in lower case. */
export const assetColorsSelector = createSelector(
  [assetsSelector],
  (assets): Readonly<Record<string, string>> =>
    Object.fromEntries(
      assets.flatMap(({ asset, metadata }) =>
        metadata?.color_code ? [[asset.toLowerCase(), metadata.color_code]] : [],
      ),
    ),
)

/** What to print beside an amount. */
export const symbolForAsset = (asset?: Asset) => asset?.symbol || asset?.asset || ''

export const pairsSelector = ({ assets }: RootState): readonly AssetPair[] =>
  assets.pairsByAssetClass[AssetClass.Currency] ?? EMPTY_ARRAY

/** Pairs by base and then by quote. */
export const pairsMapSelector = createSelector([pairsSelector], pairs => {
  const byBase: Record<string, Record<string, AssetPair>> = {}
  for (const pair of pairs) (byBase[pair.base_asset] ??= {})[pair.quote_asset] = pair
  return byBase as Readonly<Record<string, Readonly<Record<string, AssetPair>>>>
})

/** Pairs by id: "XBTUSD". */
export const assetPairsByNameSelector = createSelector([pairsSelector], pairs =>
  keyBy(pairs, ({ name }) => name),
)

/** Pairs by both exchange codes: "XBT/USD". */
export const pairsWSMapSelector = createSelector([pairsSelector], pairs =>
  keyBy(pairs, ({ name, websockets_name = name }) => websockets_name),
)

export const pairSelector = (
  state: RootState,
  { base, quote }: { base: string; quote: string },
): AssetPair | undefined => pairsMapSelector(state)[base]?.[quote]

export const pairNamesGeorestrictedSelector = ({ assets }: RootState): readonly string[] =>
  assets.pairNamesGeorestricted ?? EMPTY_ARRAY

/** The assets and the pairs have each been stored, or have failed to load. */
export const isAllAssetsLoadedSelector = ({ assets }: RootState) => assets.assetsLoaded && assets.pairsLoaded

export const marketCapDataHasLoadedSelector = ({ assets }: RootState) =>
  assets.marketCaps.results !== undefined

export const localCurrencyEnabledSelector = createFeatureFlagSelector('localCurrencyEnabled')

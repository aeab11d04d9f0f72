import { orderBy } from 'es-toolkit/array'
import { createSelector } from 'reselect'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createCachedSelector } from '@veltra/framework/selectors'
import { assetPairsByNameSelector, pairsMapSelector } from '../assets/selectors'
import { assetPairsSelector } from '../assetsList/reducer'
import {
  assetPairsFuturesByAssetSelector,
  isFuturesFetchEnabledSelector,
  isFuturesTradingOfferedSelector,
} from '../futures'
import { convertedPriceFromProps, tickersFromProps } from '../parameters'
import { getSymbolFromParts, type TickerList } from '../tickers/tickerList'

interface AssetParams {
  assetId: string
}

/** The ids of an asset's pairs, in the order of the market list once that is known. */
export const GetAssetPairIdsOfAssetByAssetId = createCachedSelector(
  ({ assetId }: AssetParams) => assetId,
  ({ assetId }) =>
    createSelector([pairsMapSelector, assetPairsSelector], (pairs, listed) => {
      const names = Object.values(pairs[assetId] ?? {}).map(({ name }) => name)
      if (listed.length === 0) return names
      const ofAsset = new Set(names)
      return listed.filter(name => ofAsset.has(name))
    }),
)

/** The tickers of all markets of an asset, as the ticker hooks take them. */
export const tickerSymbolsOfPairsOfAssetSelector = createCachedSelector(
  ({ assetId }: AssetParams) => assetId,
  params =>
    createSelector(
      [
        state => GetAssetPairIdsOfAssetByAssetId(state, params),
        state => assetPairsFuturesByAssetSelector(state, params),
        assetPairsByNameSelector,
      ],
      (assetPairIds, futures, pairs): TickerList => [
        ...assetPairIds.flatMap(id => {
          const pair = pairs[id]
          return pair ? [[pair.base_asset, pair.quote_asset] as const] : []
        }),
        ...futures.map(symbol => [symbol] as const),
      ],
    ),
)

/**
 * The markets of an asset, those first in which most was traded: pairs by their ids, futures by their symbols. It looks
 * at `tickers` again only when that is another object, as the ticker hooks give it.
 */
export const GetAssetPairIdsOfAssetSortedByVolume = createSelector(
  [
    tickersFromProps,
    GetAssetPairIdsOfAssetByAssetId,
    (state, params) =>
      isFuturesTradingOfferedSelector(state) && isFuturesFetchEnabledSelector(state)
        ? assetPairsFuturesByAssetSelector(state, params)
        : EMPTY_ARRAY,
    assetPairsByNameSelector,
    convertedPriceFromProps,
  ],
  (tickers, assetPairIds, futures, pairs, convertedPrice) => {
    const markets = [...assetPairIds, ...futures].map(id => {
      const pair = pairs[id]
      const symbol = pair ? getSymbolFromParts([pair.base_asset, pair.quote_asset]) : id
      return { id, value: (Number(tickers[symbol]?.volume) || 0) * (convertedPrice ?? 0) }
    })
    return orderBy(markets, ['value'], ['desc']).map(({ id }) => id)
  },
)

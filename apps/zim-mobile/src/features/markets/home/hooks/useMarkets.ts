import { useSelector } from 'react-redux'
import { useLoadedRows } from '@veltra/common-components/list-state'
import { loadAssets, loadGeorestrictedPairs, loadPairs } from '@veltra/market-data/assets'
import { assetPairsIsEmptySelector, spotMarginAssetPairsSelector } from '@veltra/market-data/assetsList'
import { loadTickers } from '@veltra/market-data/tickers/actions'

const LOADS = [loadTickers(), loadAssets(), loadPairs(), loadGeorestrictedPairs()]

/** The rows of the market list. */
export const useMarkets = () => {
  const rows = useSelector(spotMarginAssetPairsSelector)
  const markets = useLoadedRows(rows, ...LOADS)
  // The user's filters may hide all markets that are there.
  return useSelector(assetPairsIsEmptySelector) ? markets : { ...markets, data: rows, isError: false }
}

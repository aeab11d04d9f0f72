import Fuse from 'fuse.js'
import { sortBy } from 'es-toolkit/array'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { FundableAsset } from './useCurrencySearchBalances'

/** About one wrong letter in five. */
const TOLERANCE = 0.2

/** Gives a search by names and codes that forgives a slip of the finger; the best match comes first. */
export const createAssetSearch = (assets: readonly FundableAsset[]) => {
  const index = new Fuse(
    assets.map(asset => ({ ...asset, display_ticker: getCommonAssetName(asset.symbol), asset })),
    {
      keys: [
        { name: 'name', weight: 0.6 },
        { name: 'alt', weight: 0.4 },
        { name: 'symbol', weight: 0.4 },
        { name: 'display_ticker', weight: 0.4 },
      ],
      findAllMatches: true,
      threshold: TOLERANCE,
    },
  )
  return (text: string): readonly FundableAsset[] =>
    text.trim() ? index.search(text.trim()).map(({ item }) => item.asset) : assets
}

const TIERS = [['USDT', 'USDC'], ['BTC', 'XBT'], ['ETH']]

const getPriority = (symbol: string, homeCurrency: string) => {
  if (symbol === homeCurrency) return -1
  const tier = TIERS.findIndex(symbols => symbols.includes(symbol))
  return tier < 0 ? TIERS.length : tier
}

/** Puts first what most users come for, and leaves the others in their order. */
export const putUsualFirst = (assets: readonly FundableAsset[], homeCurrency: string) =>
  sortBy(assets, [({ symbol }) => getPriority(symbol, homeCurrency)])

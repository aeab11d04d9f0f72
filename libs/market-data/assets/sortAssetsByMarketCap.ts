// Part of the package's interface; the app's own screens don't call it.

import { sortBy } from 'es-toolkit/array'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { Asset } from '@veltra/api/operations/marketRecords'
import type { MarketCaps } from './actions'

const LAST_RANK = 100_000

/** Fiat currencies first, then the largest. */
export const sortAssetsByMarketCap = (assets: readonly Asset[], marketCaps?: MarketCaps) => {
  if (!marketCaps) return assets
  const rankOf = ({ asset }: Asset) => marketCaps[getCommonAssetName(asset)]?.market_cap_rank ?? LAST_RANK
  const byRank = sortBy(assets, [rankOf])
  return [...byRank.filter(({ virtual }) => !virtual), ...byRank.filter(({ virtual }) => virtual)]
}

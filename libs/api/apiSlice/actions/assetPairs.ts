import { createAction } from '@veltra/framework/createAction'

export interface AssetPairInfo {
  /** The pair's symbol, such as "BTC/USD". */
  assetPair: string
  hasIndex: boolean
  status: string
}

export const storeAssetPairsInfo = createAction(
  'API/ASSET_PAIRS/STORE_INFO',
  (assetPairs: Record<string, AssetPairInfo>) => ({ assetPairs }),
)
/** The account's pairs have changed, so lists of all markets may need another order. */
export const sortAllMarketsOrder = createAction('ASSET_PAIRS/SORT_ALL_MARKETS_SORT_ORDER')

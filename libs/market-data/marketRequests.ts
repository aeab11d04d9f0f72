import { AssetClass } from '@veltra/api/operations/marketRecords'
import {
  getAssetInfo,
  getAssetVolumesWindow,
  getMarketCap,
  getPairs,
  getPairTickers,
} from '@veltra/api/operations/markets'
import { canBeSentAhead } from '@veltra/api/sendAhead'

/** What the first screen needs. */
export const START_REQUESTS = {
  tickers: { query: { preferred_asset_name: 'new' } },
  assets: { query: { asset_class: AssetClass.Currency } },
  pairs: { query: { base_asset_class: AssetClass.Currency } },
  georestrictedPairs: { query: { base_asset_class: AssetClass.Currency, geo_restrict: true } },
} as const

export const marketsClient = {
  getAssetInfo: canBeSentAhead(getAssetInfo),
  getPairs: canBeSentAhead(getPairs),
  getPairTickers: canBeSentAhead(getPairTickers),
  getAssetVolumesWindow,
  getMarketCap,
}

/** What was asked of another exchange says nothing about this one. */
export const forgetMarketsAhead = () => {
  marketsClient.getPairTickers.forgetAhead()
  marketsClient.getAssetInfo.forgetAhead()
  marketsClient.getPairs.forgetAhead()
}

/** Asks for the markets while the app is still starting; its effects find the answers there. */
export const requestMarketsAhead = () => {
  marketsClient.getPairTickers.sendAhead(START_REQUESTS.tickers)
  marketsClient.getAssetInfo.sendAhead(START_REQUESTS.assets)
  marketsClient.getPairs.sendAhead(START_REQUESTS.pairs)
  marketsClient.getPairs.sendAhead(START_REQUESTS.georestrictedPairs)
}

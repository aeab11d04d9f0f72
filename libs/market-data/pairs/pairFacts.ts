import { createSelector } from 'reselect'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { fidorBannerAllowlistSelector, MarginBlocklist } from '@veltra/app-shared/flags/featureSelectors'
import type { RootState } from '@veltra/framework/state'
import { accountProfileCountrySelector, userCountrySelector } from '@veltra/user-account/identity'
import { assetPairsByNameSelector } from '../assets/selectors'
import { DEFAULT_DECIMAL_PRECISION } from '../constants'
import { GetAssetPairIdsOfAssetByAssetId } from './pairsOfAsset'

interface PairParams {
  assetPairId: string
}

interface MarketParams {
  base: string
  quote: string
}

export const GetAssetPairFromAssetPairId = (
  state: RootState,
  { assetPairId }: PairParams,
): AssetPair | undefined => assetPairsByNameSelector(state)[assetPairId]

export const assetPairFromAssetPairId = GetAssetPairFromAssetPairId

/** Whether margin trading is offered in the user's country. */
export const CountryWithMarginSelector = createSelector(
  [userCountrySelector, MarginBlocklist],
  (country, blockedCountries) => !blockedCountries.includes(country),
)

/** Whether the bank has something to tell users of the country of the profile. */
export const isFidorBannerVisibleSelector = createSelector(
  [accountProfileCountrySelector, fidorBannerAllowlistSelector],
  (country = '', countries) => countries.includes(country),
)

/** The highest leverage of either side, or null when the pair has no margin. */
export const getMaxLeverageFromAssetPair = (pair?: AssetPair) => {
  const leverages = [...(pair?.leverage_buy ?? []), ...(pair?.leverage_sell ?? [])]
  return leverages.length > 0 ? Math.max(...leverages) : null
}

export const AssetPairLeverage = (state: RootState, params: PairParams) =>
  CountryWithMarginSelector(state)
    ? getMaxLeverageFromAssetPair(GetAssetPairFromAssetPairId(state, params))
    : null

export const HighestLeverageOfAsset = (state: RootState, { assetId }: { assetId: string }) => {
  if (!CountryWithMarginSelector(state)) return null
  const pairs = assetPairsByNameSelector(state)
  const leverages = GetAssetPairIdsOfAssetByAssetId(state, { assetId }).flatMap(
    name => getMaxLeverageFromAssetPair(pairs[name]) ?? [],
  )
  return leverages.length > 0 ? Math.max(...leverages) : null
}

/** Seconds since the epoch, or "-". */
export const AssetPairLaunchTime = (state: RootState, params: PairParams) =>
  GetAssetPairFromAssetPairId(state, params)?.launch_time || '-'

export const GetAssetPairPairDecimalsSelector = (state: RootState, params: PairParams) =>
  GetAssetPairFromAssetPairId(state, params)?.pair_decimals ?? DEFAULT_DECIMAL_PRECISION

/** What the feed has told about a market. It knows markets by the common names of their assets. */
const assetPairInfoSelector = ({ api }: RootState, { base, quote }: MarketParams) =>
  api.assetPairsInfo[`${getCommonAssetName(base)}/${getCommonAssetName(quote)}`]

export const assetPairHasIndexSelector = (state: RootState, market: MarketParams) =>
  assetPairInfoSelector(state, market)?.hasIndex ?? false

export const assetPairStatusSelector = (state: RootState, market: MarketParams) =>
  assetPairInfoSelector(state, market)?.status || 'online'

/*
 * Narrows the known pairs to those the user may see, and derives ids, assets and currency maps
 * from them. A list from the account replaces the regional one entirely; the two are never merged.
 * The base and quote maps build on the viewable pairs, whereas the market to open is chosen from
 * the allowed names directly.
 */
import { createSelector } from 'reselect'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { appQuotesSelector, quoteSelector } from '@veltra/app-shared/appShared/selectors'
import type { RootState } from '@veltra/framework/state'
import { accountAvailablePairsSelector } from '@veltra/user-account/selectors'
import {
  assetPairsByNameSelector,
  assetsMapSelector,
  GetFiatCurrencies,
  pairNamesGeorestrictedSelector,
} from '../assets/selectors'

/** The pairs of the account, or of the region while no account names any. */
const allowedPairNamesSelector = createSelector(
  [accountAvailablePairsSelector, pairNamesGeorestrictedSelector],
  (ofAccount, ofRegion) => (ofAccount.length > 0 ? ofAccount : ofRegion),
)

/** The pairs that the user may see, by id. */
export const GetViewableAssetPairs = createSelector(
  [allowedPairNamesSelector, assetPairsByNameSelector],
  (names, pairs): Readonly<Record<string, AssetPair>> =>
    Object.fromEntries(
      names.flatMap(name => {
        // An allowed name may have no record, and is then left out, so readers of the map needn't
        // check for undefined.
        const pair = pairs[name]
        return pair ? [[name, pair]] : []
      }),
    ),
)

export const viewableAssetPairIdsSelector = createSelector([GetViewableAssetPairs], pairs =>
  Object.keys(pairs),
)

export const viewableAssetIdsSelector = createSelector([GetViewableAssetPairs], pairs => [
  ...new Set(Object.values(pairs).map(({ base_asset }) => base_asset)),
])

/** A map from each of the codes to itself. */
const createCurrencySelector = (codesOf: (pair: AssetPair) => readonly string[]) =>
  createSelector([GetViewableAssetPairs], (pairs): Readonly<Record<string, string>> =>
    Object.fromEntries(
      Object.values(pairs)
        .flatMap(codesOf)
        .map(code => [code, code]),
    ),
  )

export const GetBaseCurrencies = createCurrencySelector(({ base_asset }) => [base_asset])
export const GetQuoteCurrencies = createCurrencySelector(({ quote_asset }) => [quote_asset])
export const GetAllCurrenciesSelector = createCurrencySelector(({ base_asset, quote_asset }) => [
  base_asset,
  quote_asset,
])

/**
 * Keys stay the exchange's codes and only the name is the common one: XBT becomes { name: 'BTC',
 * isFiat: false }. Fiat is decided by the keys of the second map, not its values.
 */
const withType = (codes: Readonly<Record<string, string>>, fiatCurrencies: object) =>
  Object.fromEntries(
    Object.keys(codes).map(code => [
      code,
      { name: getCommonAssetName(code), isFiat: code in fiatCurrencies },
    ]),
  )

export const GetBaseCurrenciesWithType = createSelector([GetBaseCurrencies, GetFiatCurrencies], withType)
export const GetQuoteCurrenciesWithType = createSelector([GetQuoteCurrencies, GetFiatCurrencies], withType)

/** The currencies in which the app shows values, as far as the exchange lists them. */
export const AppQuoteCurrencies = createSelector(
  [appQuotesSelector, assetsMapSelector],
  (quotes, assets): Readonly<Record<string, string>> =>
    Object.fromEntries(
      quotes.flatMap(quote => {
        const asset = assets[quote]
        return asset ? [[quote, asset.asset]] : []
      }),
    ),
)

/** The market to open for an asset: in the app's currency when there is one, else preferably in US dollars. */
export const baseAndQuoteFromAssetAndAppCurrencyOrFallbackSelector = createSelector(
  [
    (_state: RootState, { assetId }: { assetId: string }) => assetId,
    allowedPairNamesSelector,
    assetPairsByNameSelector,
    quoteSelector,
  ],
  (assetId, names, pairs, appQuote) => {
    // The returned base is the replaced id too, so it can differ from the asset asked for.
    const base = assetId === 'ETH2' ? 'ETH2.S' : assetId
    // This relies on ids being base and quote joined, and needs no pair record, unlike the search
    // below.
    if (names.includes(base + appQuote)) return { base, quote: appQuote }
    const ofBase = names.filter(name => pairs[name]?.base_asset === base)
    // With XBTEUR and XBTUSD allowed and GBP as the app's currency, XBTUSD wins although it comes
    // second. Without a dollar pair the first allowed one is taken, so the order of the names
    // matters.
    const name = ofBase.find(name => name.endsWith('USD')) ?? ofBase[0]
    // No pair for the base leaves the name undefined, and the result is null.
    const quote = name && pairs[name]?.quote_asset
    return quote ? { base, quote } : null
  },
)

import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { MIN_VISIBILITY_USD_PRICE } from '@veltra/portfolio/balances/selectors'
import { sortAssetBalances } from './sortAssetBalances'

export interface ListingOptions {
  conversionFunctions: Pick<ConversionFunctions, 'getConvertedPriceToAppCurrency' | 'getConvertedPriceToUsd'>
  /** Also those that are worth hardly anything. */
  showAllAssets: boolean
  getAssetName: (asset: string) => string
}

/** The balances that a list shows, the most valuable first. */
export const listByValue = <Balance extends { readonly assetId: string }>(
  held: readonly Balance[],
  getAmount: (balance: Balance) => number,
  { conversionFunctions, showAllAssets, getAssetName }: ListingOptions,
) => {
  const { getConvertedPriceToAppCurrency, getConvertedPriceToUsd } = conversionFunctions
  // A debt counts as much as what it takes away.
  const getWeight = (balance: Balance) =>
    Math.abs(getAmount(balance) * (getConvertedPriceToUsd(balance.assetId) ?? 0))
  const visible = held.filter(balance => getWeight(balance) >= MIN_VISIBILITY_USD_PRICE)
  const prices = Object.fromEntries(
    held.map(({ assetId }) => [assetId, getConvertedPriceToAppCurrency(assetId)]),
  )
  return {
    balances: (showAllAssets ? held : visible).toSorted((a, b) =>
      sortAssetBalances(a.assetId, b.assetId, getAmount(a), getAmount(b), getAssetName, prices),
    ),
    /** Some are worth hardly anything, whether they are listed or not. */
    hasSmallBalances: visible.length < held.length,
  }
}

import { getCommonAssetName } from '@veltra/api/assetNames'
import type { NumericValue } from '@veltra/app-shared/formatting/writeDecimal'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter, AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'

interface Market {
  /** Exchange codes. */
  base: string
  quote: string
  /** Of a future, whose prices are written in its own way. */
  priceDecimals?: number
}

/** How the amounts of a market are written. What is missing counts as nothing. */
export const useOrderFormats = ({ base, quote, priceDecimals }: Market) => {
  const prices = useParameterizedSelector(AssetPriceFormatter, { base, quote, numDecimals: priceDecimals })
  const baseAmounts = useAmountFormatter(base)
  const quoteAmounts = useParameterizedSelector(AssetFormatter, {
    assetId: quote,
    decimalPrecision: 'decimals',
  })
  return {
    baseName: getCommonAssetName(base),
    quoteName: getCommonAssetName(quote),
    formatPrice: (price?: NumericValue | null) => prices.format(price || 0),
    formatBase: (amount?: NumericValue | null) => baseAmounts.format(amount || 0),
    formatQuote: (amount?: NumericValue | null) => quoteAmounts.format(amount || 0),
  }
}

export type OrderFormats = ReturnType<typeof useOrderFormats>

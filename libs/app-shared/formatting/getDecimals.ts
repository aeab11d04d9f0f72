import { isYen } from '@veltra/api/assetNames'

interface DecimalSources {
  base: string
  quote?: string
  fiatCurrencies: Readonly<Record<string, unknown>>
  assets?: Readonly<Record<string, { display_decimals?: number | null }>>
  assetPairs?: Readonly<Record<string, { pair_decimals?: number | null }>>
}

const CRYPTO_DECIMALS = 8
const FIAT_DECIMALS = 2

/** How many decimals a price of the pair has or, without a quote, an amount of the asset. */
export const getDecimals = ({ base, quote, fiatCurrencies, assets, assetPairs }: DecimalSources) => {
  const source =
    quote && assetPairs ? assetPairs[base + quote]?.pair_decimals : assets?.[base]?.display_decimals
  // Some markets and assets come without.
  const decimals = source ?? -1
  if (decimals >= 0) return decimals
  if (!((quote ?? base) in fiatCurrencies)) return CRYPTO_DECIMALS
  return isYen(base) ? 0 : FIAT_DECIMALS
}

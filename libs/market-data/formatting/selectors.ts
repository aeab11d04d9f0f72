import { createSelector } from 'reselect'
import { BaseCurrencySymbols } from '@veltra/api/apiSlice/actions/tickers'
import { nonStakingAsset } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { getDecimals } from '@veltra/app-shared/formatting/getDecimals'
import { getNumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { joinKey, numberLocaleSelector } from '@veltra/app-shared/formatting/selectors'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { assetPairsByNameSelector, assetsMapSelector, GetFiatCurrencies } from '../assets/selectors'
import { DEFAULT_DECIMAL_PRECISION } from '../constants'

const CENTS = 2
const SHORT_DIGITS = 12

/** One unit of the last decimal. What is smaller would show as zero. */
const getSmallValueThreshold = (decimals: number) => (decimals >= 1 ? 10 ** -decimals : 0.1)

interface PriceProps {
  base: string
  quote: string
  ignoreCurrencySymbol?: boolean
  numDecimals?: number
  /** Among prices in other currencies. */
  isInList?: boolean
}

/** Writes prices of a pair. */
export const AssetPriceFormatter = createCachedSelector(
  ({ base, quote, numDecimals, ignoreCurrencySymbol, isInList }: PriceProps) =>
    joinKey(base, quote, numDecimals, ignoreCurrencySymbol ?? false, isInList),
  ({ base, quote, numDecimals, ignoreCurrencySymbol, isInList }) =>
    createSelector(
      [numberLocaleSelector, assetsMapSelector, assetPairsByNameSelector, GetFiatCurrencies],
      (locale, assets, assetPairs, fiatCurrencies) => {
        const baseCode = assets[base]?.asset ?? base
        const currency = assets[quote]?.asset ?? quote
        const sources = { base: baseCode, quote: currency, fiatCurrencies, assets, assetPairs }
        const decimals = Math.max(0, numDecimals ?? getDecimals(sources))
        return getNumberFormatter(
          locale,
          {
            currency,
            dollarSign: isInList ? BaseCurrencySymbols[currency] : undefined,
            minFractions: decimals,
            maxFractions: decimals,
            ignoreCurrencySymbol: ignoreCurrencySymbol || !(quote in fiatCurrencies),
            ignoreJpyOverride: true,
          },
          { smallValueThreshold: getSmallValueThreshold(decimals), yenSmallValueThreshold: 1 },
        )
      },
    ),
)

interface AmountProps {
  assetId: string
  /** The field of the asset record that tells the decimals. Without it money has its cents. */
  decimalPrecision?: 'decimals' | 'display_decimals' | 'funding_decimals'
  shouldPadDecimals?: boolean
  /** Small values get no more decimals than others. */
  shouldTruncate?: boolean
  numDecimals?: number
  /** There is little room. */
  isShort?: boolean
  /** For what isn't the user's to spend. What is must never seem to be more. */
  isRounded?: boolean
}

/** Writes amounts of an asset. */
export const AssetFormatter = createCachedSelector(
  ({
    assetId,
    decimalPrecision,
    shouldPadDecimals,
    numDecimals,
    shouldTruncate,
    isShort,
    isRounded,
  }: AmountProps) =>
    joinKey(assetId, decimalPrecision, shouldPadDecimals, numDecimals, shouldTruncate, isShort, isRounded),
  ({ assetId, decimalPrecision, shouldPadDecimals, numDecimals, shouldTruncate, isShort, isRounded }) =>
    createSelector(
      [numberLocaleSelector, assetsMapSelector, GetFiatCurrencies],
      (locale, assets, fiatCurrencies) => {
        const asset = assets[nonStakingAsset(assetId)]
        const isMoney = assetId in fiatCurrencies
        const cents = isMoney ? (asset?.display_decimals ?? CENTS) : undefined
        const chosen = numDecimals ?? (decimalPrecision && asset?.[decimalPrecision]) ?? cents
        const decimals = Math.max(0, chosen ?? DEFAULT_DECIMAL_PRECISION)
        // Exact money has its cents too, and further decimals only where there are any.
        const isExactMoney = numDecimals === undefined && decimalPrecision === 'decimals'
        const fewest = (isExactMoney && cents) || decimals
        const smallDecimals = shouldTruncate
          ? decimals
          : Math.max(asset?.decimals ?? DEFAULT_DECIMAL_PRECISION, DEFAULT_DECIMAL_PRECISION)
        return getNumberFormatter(
          locale,
          {
            currency: asset?.asset,
            minFractions: fewest,
            maxFractions: Math.max(fewest, decimals),
            padEndValue: shouldPadDecimals ? fewest : undefined,
            ignoreCurrencySymbol: !isMoney,
            mostDigits: isShort ? SHORT_DIGITS : undefined,
            cuts: !isRounded,
          },
          {
            smallValueThreshold: getSmallValueThreshold(decimals),
            yenSmallValueThreshold: 1,
            minSmallDecimals: cents ?? smallDecimals,
            maxSmallDecimals: smallDecimals,
          },
        )
      },
    ),
)

/** Writes amounts in the currency in which the user sees values. */
export const QuoteFormatter = (state: RootState, props: Omit<AmountProps, 'assetId'> = {}) =>
  AssetFormatter(state, { ...props, assetId: quoteSelector(state) })

import { Dimensions } from 'react-native'
import { createSelector } from 'reselect'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import {
  assetPairsByNameSelector,
  assetsMapSelector,
  GetFiatCurrencies,
} from '@veltra/market-data/assets/selectors'
import { DEFAULT_DECIMAL_PRECISION } from '@veltra/market-data/constants'
import { localeSelector, quoteSelector } from '../appShared/selectors'
import { nonStakingAsset } from '../assetNames'
import { getDecimals } from './getDecimals'
import { getNumberFormatter, PercentFormatter, summarizePrice } from './numberFormatter'

const WIDE_SCREEN = 400
export const isScreenWide = Dimensions.get('window').width >= WIDE_SCREEN

/** English in Spain writes numbers as Spanish does. */
export const numberLocaleSelector = (state: RootState) => {
  const locale = localeSelector(state)
  return locale === 'en-ES' ? 'es-ES' : locale
}

/** One unit of the last decimal. What is smaller would show as zero. */
const getSmallValueThreshold = (decimals: number) => (decimals >= 1 ? 10 ** -decimals : 0.1)

const joinKey = (...parts: unknown[]) => parts.join('_')

interface PriceProps {
  base: string
  quote: string
  ignoreCurrencySymbol?: boolean
  numDecimals?: number
}

/** Writes prices of a pair. */
export const AssetPriceFormatter = createCachedSelector(
  ({ base, quote, numDecimals, ignoreCurrencySymbol }: PriceProps) =>
    joinKey(base, quote, numDecimals, ignoreCurrencySymbol ?? false),
  ({ base, quote, numDecimals, ignoreCurrencySymbol }) =>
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
  /** The field of the asset record that tells the decimals. */
  decimalPrecision?: 'decimals' | 'display_decimals' | 'funding_decimals'
  shouldPadDecimals?: boolean
  /** Small values get no more decimals than others. */
  shouldTruncate?: boolean
  numDecimals?: number
}

/** Writes amounts of an asset. */
export const AssetFormatter = createCachedSelector(
  ({ assetId, decimalPrecision, shouldPadDecimals, numDecimals, shouldTruncate }: AmountProps) =>
    joinKey(assetId, decimalPrecision, shouldPadDecimals, numDecimals, shouldTruncate),
  ({ assetId, decimalPrecision, shouldPadDecimals, numDecimals, shouldTruncate }) =>
    createSelector(
      [numberLocaleSelector, assetsMapSelector, GetFiatCurrencies],
      (locale, assets, fiatCurrencies) => {
        const asset = assets[nonStakingAsset(assetId)]
        const precision = decimalPrecision && asset?.[decimalPrecision]
        const decimals = Math.max(0, numDecimals ?? precision ?? DEFAULT_DECIMAL_PRECISION)
        const smallDecimals = shouldTruncate
          ? decimals
          : Math.max(asset?.decimals ?? DEFAULT_DECIMAL_PRECISION, DEFAULT_DECIMAL_PRECISION)
        return getNumberFormatter(
          locale,
          {
            currency: asset?.asset,
            minFractions: decimals,
            maxFractions: decimals,
            padEndValue: shouldPadDecimals ? decimals : undefined,
            ignoreCurrencySymbol: !(assetId in fiatCurrencies),
          },
          {
            smallValueThreshold: getSmallValueThreshold(decimals),
            yenSmallValueThreshold: 1,
            minSmallDecimals: smallDecimals,
            maxSmallDecimals: smallDecimals,
          },
        )
      },
    ),
)

/** Writes amounts in the currency in which the user sees values. */
export const QuoteFormatter = (state: RootState, props: Omit<AmountProps, 'assetId'> = {}) =>
  AssetFormatter(state, { ...props, assetId: quoteSelector(state) })

/** Writes large amounts short: "1.2M". */
export const NumberSummarizer = createCachedSelector(
  ({ base }: { base: string }) => base,
  ({ base }) =>
    createSelector(
      [numberLocaleSelector],
      locale => (value: number) =>
        summarizePrice(value, locale, {
          asset: base,
          ignoreCurrencySymbol: true,
          maxFractions: 1,
          padEndValue: 1,
        }),
    ),
)

interface VolumeProps {
  base: string
  hideDecimals?: boolean
  numDecimals?: number
}

export const OrderBookVolume = createCachedSelector(
  ({ base, hideDecimals, numDecimals }: VolumeProps) => joinKey(base, hideDecimals, numDecimals),
  ({ hideDecimals, numDecimals }) =>
    createSelector([numberLocaleSelector], locale => {
      const decimals = numDecimals ?? (hideDecimals ? 0 : isScreenWide ? 5 : 3)
      return getNumberFormatter(locale, { minFractions: decimals, maxFractions: decimals })
    }),
)

/** Writes a fraction as a percentage. */
export const percentFormatterSelector = createCachedSelector(
  ({ numDecimals }: { numDecimals?: number }) => String(numDecimals),
  ({ numDecimals }) =>
    createSelector(
      [numberLocaleSelector],
      locale => new PercentFormatter(locale, { minFractions: numDecimals, maxFractions: numDecimals }),
    ),
)

export const numberFormatterSelector = createCachedSelector(
  ({ numDecimals, shouldPadDecimals }: { numDecimals?: number; shouldPadDecimals?: boolean }) =>
    joinKey(numDecimals, shouldPadDecimals),
  ({ numDecimals, shouldPadDecimals }) =>
    createSelector([numberLocaleSelector], locale =>
      getNumberFormatter(locale, {
        minFractions: numDecimals,
        maxFractions: numDecimals,
        padEndValue: shouldPadDecimals ? numDecimals : undefined,
      }),
    ),
)

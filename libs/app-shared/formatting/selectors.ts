import { Dimensions } from 'react-native'
import { createSelector } from 'reselect'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { localeSelector } from '../appShared/selectors'
import { getNumberFormatter, PercentFormatter, summarizePrice, toNumberLocale } from './numberFormatter'

const WIDE_SCREEN = 400
export const isScreenWide = Dimensions.get('window').width >= WIDE_SCREEN

export const numberLocaleSelector = (state: RootState) => toNumberLocale(localeSelector(state))

const MOST_DECIMALS = 10

/** Writes a number with all its decimals, for sentences that name its unit. */
export const numberWriterSelector = createSelector(
  [numberLocaleSelector],
  locale => getNumberFormatter(locale, { maxFractions: MOST_DECIMALS }).format,
)

/** Names a formatter by what it is made from. */
export const joinKey = (...parts: unknown[]) => parts.join('_')

/** Writes large amounts short: "1.2M". */
export const NumberSummarizer = createCachedSelector(
  ({ base }: { base: string }) => base,
  ({ base }) =>
    createSelector(
      [localeSelector],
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

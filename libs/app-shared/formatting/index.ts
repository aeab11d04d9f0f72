export { getDecimals } from './getDecimals'
export { useDecimalSeparator, useLocaleNumericInput } from './localeInput'
export {
  formatPercentage,
  getNumberFormatter,
  PercentFormatter,
  summarizePrice,
  type NumberFormatter,
} from './numberFormatter'
export {
  AssetFormatter,
  AssetPriceFormatter,
  numberFormatterSelector,
  NumberSummarizer,
  OrderBookVolume,
  percentFormatterSelector,
  QuoteFormatter,
} from './selectors'
export { useGetFormattedValueAndCommonName } from './useGetFormattedValueAndCommonName'

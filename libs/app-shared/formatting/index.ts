export { getDecimals } from './getDecimals'
export { useDecimalSeparator, useLocaleNumericInput } from './localeInput'
export {
  formatPercentage,
  getNumberFormatter,
  PercentFormatter,
  summarizePrice,
  withPercentSign,
  type NumberFormatter,
} from './numberFormatter'
export { numberToPrecisionString } from './numberToPrecisionString'
export {
  numberFormatterSelector,
  NumberSummarizer,
  OrderBookVolume,
  percentFormatterSelector,
} from './selectors'

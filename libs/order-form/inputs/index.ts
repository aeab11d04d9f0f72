export { toNumberValue, useLocaleNumberValueInput } from './useLocaleNumberValueInput'
export { useInlineErrors, type InlineErrors } from './useInlineErrors'
export { useMarketPrice } from './useMarketPrice'

export { LANDSCAPE_HEADER_HEIGHT } from '@veltra/common-components/landscapeHeader'
export { FUNDING_RATE_DECIMALS } from '@veltra/market-data/constants'

/** Of the charts, the order book and the recent trades, unless the chart is expanded. */
export const TOP_SECTION_HEIGHT = 256

/** The most rows of a group of orders or positions; a button leads to the others. */
export const MAX_ITEM_DISPLAY_COUNT = 5
/** Rows that stand for no record. */
export const LOADING = 'loading'
export const HAS_MORE = 'hasMore'
/** Keeps the heads of all groups equally high, with and without a menu. */
export const DROPDOWN_BUTTON_PLACEHOLDER_HEIGHT = 28

/** Lower prices are longer, so the recent trades then take a smaller font. */
export const SMALL_FONT_PRICE_THRESHOLD = 0.01
export const BASIS_DECIMALS = 5
export const FEE_DECIMALS = 4

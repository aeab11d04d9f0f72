/** Of the chart that fills a phone held sideways. */
export const LANDSCAPE_HEADER_HEIGHT = 48

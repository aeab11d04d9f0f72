import type { ChartType } from '@veltra/market-data/assetPairDetails'

/** What the chart page is told about the market, and how it should look. Texts of JSON stay texts. */
export type PageRecord = {
  symbol: string
  /** Minutes of a bar. */
  resolution: number
  apiURL: string
  locale: string
  headers: string
  resolvedSymbol: string
  chartType: ChartType
  colors: string
  htmlBackground: string
  decimalSeparator: string
  theme: 'light' | 'dark'
  isFutures: boolean
}

export type PageColors = Record<'background' | 'grid' | 'label' | 'line' | 'negative' | 'positive', string>

/** The part of a symbol's description that the page reads. */
export type PageSymbol = { full_name: string; timezone: string; pricescale: number }

/** What surrounds the page, whatever its market. */
export type PageSurroundings = {
  /** Where trades come from as they happen. */
  feeds: { spot?: string; futures?: string }
  texts: { failed: string; retry: string }
  /** In which it writes dates. */
  language: string
  /** Whether a drag up or down is the chart's, as nothing scrolls around it. */
  isAlone: boolean
}

export type PageOrder = {
  orderId: string
  price: number
  quantity: number
  side: string
  type: string
  sideColor: string
  bodyBackgroundColor: string
  bodyTextColor: string
}

import { getCommonAssetName } from '@veltra/api/assetNames'
import type { PageColors, PageRecord, PageSymbol } from './PageRecord'

/** The page's record, read. */
export type Market = Omit<PageRecord, 'headers' | 'resolvedSymbol' | 'colors'> & {
  headers: Record<string, string>
  colors: PageColors
  timeZone: string
  decimals: number
  /** Under which the feeds know the market. */
  feedSymbol: string
}

export const readMarket = ({ headers, resolvedSymbol, colors, ...record }: PageRecord): Market => {
  const { full_name, timezone, pricescale } = JSON.parse(resolvedSymbol) as PageSymbol
  return {
    ...record,
    headers: JSON.parse(headers) as Record<string, string>,
    colors: JSON.parse(colors) as PageColors,
    timeZone: timezone,
    decimals: Math.round(Math.log10(pricescale)),
    feedSymbol: full_name.split('/').map(getCommonAssetName).join('/'),
  }
}

import { partition } from 'es-toolkit/array'
import type { MarketRow } from '@veltra/market-data/assetsList/filterMarkets'
import { SEARCH_SANITIZE_REGEX, TOO_MANY_SPACES_REGEX } from '../constants'
import type { SearchRecord } from './searchIds'

const BASE_KEYS = ['base', 'baseAlt', 'baseFullName'] as const
const OTHER_KEYS = [
  'combined',
  'combinedSep',
  'combinedAlt',
  'combinedAltSep',
  'turned',
  'turnedSep',
  'quote',
  'quoteAlt',
  'quoteFullName',
  'futureName',
] as const
const SHORTEST_QUERY = 2

/** What remains of a text that was typed. */
export const cleanQuery = (text: string) =>
  text.replace(SEARCH_SANITIZE_REGEX, '').replace(TOO_MANY_SPACES_REGEX, ' ')

export const toMarketRow = ({ assetPairId, base, quote, tradeType }: SearchRecord): MarketRow => ({
  assetPairId,
  base,
  quote,
  tradeType,
})

/**
 * The markets of which a name begins with the query. Those found by what is traded come before those found by what is
 * paid with, or "USD" would lead to every market but that of USDC.
 */
export const searchMarkets = (records: readonly SearchRecord[], query: string): readonly SearchRecord[] => {
  // Keyboards put a space after a word that they complete.
  const start = query.trimEnd().toLowerCase()
  if (start.length < SHORTEST_QUERY) return []
  const isFoundBy = (keys: readonly (typeof BASE_KEYS | typeof OTHER_KEYS)[number][], record: SearchRecord) =>
    keys.some(key => record[key].toLowerCase().startsWith(start))
  const [byBase, others] = partition(records, record => isFoundBy(BASE_KEYS, record))
  return [...byBase, ...others.filter(record => isFoundBy(OTHER_KEYS, record))]
}

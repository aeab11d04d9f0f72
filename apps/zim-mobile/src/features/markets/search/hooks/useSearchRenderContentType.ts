export type SearchContentType = 'searchList' | 'emptyState' | 'popularMarkets' | 'recentSearches'

interface Lengths {
  dataLength: number
  inputSearchLength: number
  /** Of the query to which the data belongs: it follows the input a moment later. */
  searchLength: number
  recentSearchMarketsLength: number
  forcePopularMarkets: boolean
}

/** What the search shows. Results need two letters, in the field as well as in their query. */
export const useSearchRenderContentType = ({
  dataLength,
  inputSearchLength,
  searchLength,
  recentSearchMarketsLength,
  forcePopularMarkets,
}: Lengths): SearchContentType => {
  if (inputSearchLength > 1 && searchLength > 1) return dataLength === 0 ? 'emptyState' : 'searchList'
  return forcePopularMarkets || recentSearchMarketsLength === 0 ? 'popularMarkets' : 'recentSearches'
}

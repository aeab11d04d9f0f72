import { debounce } from 'es-toolkit/function'
import { useMemo, useState } from 'react'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useLocalPagination } from '@veltra/common-components/hooks/useLocalPagination'
import { useConst } from '@veltra/design/hooks'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAndroid } from '@veltra/platform/os'
import type { SearchRecord } from '../state/searchIds'
import { cleanQuery, searchMarkets, toMarketRow } from '../state/searchMarkets'

const PAGE_SIZE = 10
const QUERY_REST_IN_MS = 250
const CLOSE_REST_IN_MS = 100

/** What the user types, and the markets that it finds, page by page. The filter may only leave markets out. */
export const useMarketsSearch = (
  records: readonly SearchRecord[],
  filter?: (found: readonly SearchRecord[]) => readonly SearchRecord[],
) => {
  const { goBack } = useNavigation()
  const [inputSearch, setInputSearch] = useState('')
  const [search, setSearch] = useState('')
  const { page, setPage } = useLocalPagination('Search')

  const searchFor = useConst(() =>
    debounce((searchQuery: string) => {
      setSearch(searchQuery)
      trackEvent('Market Search Input', { searchQuery })
    }, QUERY_REST_IN_MS),
  )
  // Several presses before the screen has gone would close the one below too.
  const handleClose = useConst(() => (isAndroid ? debounce(goBack, CLOSE_REST_IN_MS) : goBack))
  const handleChangeText = (text: string) => {
    const query = cleanQuery(text)
    setInputSearch(query)
    searchFor(query)
  }

  const results = useMemo(() => {
    const found = searchMarkets(records, search)
    return (filter ? filter(found) : found).map(toMarketRow)
  }, [records, search, filter])
  const count = (page + 1) * PAGE_SIZE
  const data = useMemo(() => results.slice(0, count), [results, count])

  return {
    data,
    hasMore: results.length > count,
    setPage,
    inputSearch,
    search,
    handleChangeText,
    resetSearch: () => handleChangeText(''),
    handleClose,
  }
}
